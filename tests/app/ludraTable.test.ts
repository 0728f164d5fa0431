import { beforeEach, describe, expect, it } from 'vitest';
import type { LudraTable } from '../../server/tables/ludra/LudraTable';
import type { TableGame } from '../../server/tables/TableGame';
import { g } from '../../src/core/context';
import { director, Sprite } from '../../src/engine';
import { LudraBeanEvent } from '../../src/games/ludra/LudraBeanEvent';
import { expectTruth } from '../harness/expectTruth';
import { loseLine } from '../harness/loseLine';
import { layTile, readLudra, tilesBelow, waitForTurn } from '../harness/ludraPlayer';
import { startApp } from '../harness/startApp';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

let app: World;

beforeEach(async () => {
  app = await startApp();
  await toTable(app, 'ludra', { chips: 100_000_000 });
});

const account = () => app.operator.world.accounts.byUid(g.user.uid)!;
const look = () => readLudra(app);

async function playHand(): Promise<void> {
  while (await waitForTurn(app)) await layTile(app);
}

describe('a hand', () => {
  it('is played to its end, paid and followed by the next', async () => {
    await playHand();
    await app.appears('TotalAnim', 10);
    expect(g.user.chips).toBe(account().chips);
    g.ui.window.removeAllWindow();
    expect(await waitForTurn(app)).toBe(true);
    expect(tilesBelow(app, 'handCards')).toHaveLength(7);
  });

  it('looks the same when the table is built from a snapshot', async () => {
    for (let turn = 0; turn < 3; turn++) {
      await waitForTurn(app);
      await expectTruth(app, look);
      await layTile(app);
    }
  });

  it('goes on after the line broke', async () => {
    await waitForTurn(app);
    await loseLine(app);
    await expectTruth(app, look);
    expect(look().hand).not.toEqual([]);
  });

  it.each([3, 8, 20])('is right after %s s in the background', async (seconds) => {
    await waitForTurn(app);
    await layTile(app);
    await app.lookAway(seconds);
    await app.run(1);
    if (app.visible('trust_btn')) await app.tap('trust_btn');
    await expectTruth(app, look);
  });

  it('costs nobody his chair who glances away from its result', async () => {
    await playHand();
    await app.appears('TotalAnim', 10);
    await app.lookAway(1.5);
    await app.run(1);
    expect(g.isSelfSit).toBe(true);
  });

  it('lies there at once for who looked away while it was dealt', async () => {
    await app.appears('start_anim_node', 30);
    await app.lookAway(1);
    await app.run(0.1);
    expect(app.visible('start_anim_node')).toBe(false);
    await expectTruth(app, look);
    expect(look()).toMatchObject({ banker: expect.any(Array), hand: { length: 7 } });
  });

  it('tells the numbers a neighbour had no tile for also to who looked away for a moment', async () => {
    await waitForTurn(app);
    const own = g.ludraLoginResponse!.player!;
    const payer = g.ludraLoginResponse!.sitDownPlayers!.find(({ uid }) => uid !== own.uid)!;
    const { uid, seatId } = payer;
    const chips = { seatChips: 5, userChips: 5, seatChipsWin: 9, userChipsWin: 9, deltaChips: -4 };
    const pass = { uid, seatId, uidWin: own.uid, seatIdWin: own.seatId, ...chips };
    app.host.hide();
    g.eventCenter.emit(LudraBeanEvent.EVT_BROADCAST_PASS, { ...pass, passCount: 0, passCardCounts: 1, cardTaem: [3] });
    app.host.show();
    const [first] = app.find(`seat${seatId}/LudraPassCardCount`).children;
    expect(first!.component(Sprite).picturePath).toMatch(/_3$/);
  });

  it('is played by the server for who does nothing', async () => {
    await waitForTurn(app);
    await app.appears('trust_bg', 30);
    const { length } = tilesBelow(app, 'handCards');
    await app.tap('trust_btn');
    await app.until(() => !app.visible('trust_bg'));
    expect(length).toBeLessThan(7);
  });
});

describe('at the table', () => {
  it('shows on his turn what he holds, however late he hears what was laid for him', async () => {
    await waitForTurn(app);
    await app.appears('trust_bg', 30);
    const table = (app.operator.world.tables.game('zq') as TableGame).tableOf(g.user.uid) as LudraTable;
    const { player } = table['participants'].find(({ seat }) => seat.account === account())!;
    const isAsked = () => table['speaker']?.player === player;
    await app.until(isAsked, 30);
    const { length } = player.tiles;
    app.host.line = 'dead';
    await app.until(() => isAsked() && player.tiles.length < length, 30);
    app.host.restore();
    await app.run(0.1);
    expect(tilesBelow(app, 'handCards').map(({ value }) => value)).toEqual(player.tiles);
  });

  it('a player stands up, looks on and sits down again', async () => {
    await playHand();
    await app.appears('TotalAnim', 10);
    g.ui.window.removeAllWindow();
    await app.tap('room_menu_btn');
    await app.tap('btn_stand');
    await app.until(() => !g.isSelfSit);
    await app.run(1);
    await app.tap('free');
    await app.until(() => g.isSelfSit === true);
  });

  it('who is on turn hears why he can’t stand up, and the menu stays open', async () => {
    await waitForTurn(app);
    await app.tap('room_menu_btn');
    await app.run(0.4);
    await app.tap('btn_stand');
    await app.reads(g.lang.getContent('table.isYourTurn'));
    await app.run(0.5);
    expect([g.isSelfSit, app.visible('room_menu')]).toEqual([true, true]);
  });

  async function askToGoAfterHand(): Promise<void> {
    await waitForTurn(app);
    await layTile(app);
    await app.until(() => g.ui.window.getIsInside());
    await app.tap('room_menu_btn');
    await app.tap('btn_return');
    await app.tap(app.saying(g.lang.getContent('table.returnCheckTips')));
  }

  it('who wants to go after the hand is in the lobby, also when he didn’t see it end', async () => {
    await askToGoAfterHand();
    await app.lookAway(200);
    await app.until(() => director.sceneName === 'Lobby', 10);
  });

  it('who then asks for another table instead stays there', async () => {
    await askToGoAfterHand();
    g.ui.window.removeAllWindow();
    await playHand();
    await app.run(4);
    const { tid } = g.ludraLoginResponse!;
    await app.tap('room_menu_btn');
    await app.tap('btn_switch');
    await app.run(3);
    expect(director.sceneName).toBe('LudraGame');
    expect(g.ludraLoginResponse!.tid).not.toBe(tid);
  });

  it('the menu leads to another table and to the lobby', async () => {
    await playHand();
    await app.appears('TotalAnim', 10);
    g.ui.window.removeAllWindow();
    const { tid } = g.ludraLoginResponse!;
    await app.tap('room_menu_btn');
    await app.tap('btn_switch');
    await app.until(() => g.ludraLoginResponse !== undefined && g.ludraLoginResponse.tid !== tid);
    expect(await waitForTurn(app)).toBe(true);
    await playHand();
    await app.appears('TotalAnim', 10);
    g.ui.window.removeAllWindow();
    await app.tap('room_menu_btn');
    await app.tap('btn_return');
    await app.until(() => director.sceneName === 'Lobby');
    expect(g.ludraLoginResponse).toBeUndefined();
  });
});
