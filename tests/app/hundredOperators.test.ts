/*
 * Checks that the tables of korrinHundred and diceHundred bear records that come in another order,
 * with other fields or with people left out. Before each test the player sits down, bets on one
 * region and has his line cut; from then on the tests emit the records themselves through tell.
 * The spies on sounds and windows show what the table made of them. Amounts are measured from
 * before, which is read after the bet has been taken.
 */
import { beforeEach, describe, expect, it, type MockInstance, vi } from 'vitest';
import { HundredTable } from '../../server/tables/hundred/HundredTable';
import { g } from '../../src/core/context';
import { TableBeanEvent } from '../../src/core/events';
import { games } from '../../src/core/games';
import { nowOwns } from '../../src/core/user/holdings';
import { director } from '../../src/engine';
import { diceHundredEvents } from '../../src/hundred/dice/DiceHundredBeanEvent';
import { korrinHundredEvents } from '../../src/hundred/korrin/KorrinHundredBeanEvent';
import { ErrorCode } from '../../src/protocol/errorCode';
import { HundredStatus } from '../../src/protocol/games/korrinHundred';
import { betOn, regionsOf } from '../harness/hundredPlayer';
import { startApp } from '../harness/startApp';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

let app: World;

// who has no chair isn't listed by every server
const { prototype } = HundredTable;
const showPeople = prototype['showPeople'];
// The wrapper calls the original with the same this and takes the receiver out of his own list. It
// stays on the prototype, so it holds for each table of this file.
prototype['showPeople'] = function (receiver) {
  return showPeople.call(this, receiver).filter(({ uid }) => uid !== receiver.uid);
};

describe.each(['korrinHundred', 'diceHundred'] as const)('%s with an operator of another kind', (game) => {
  // Both games name their events by the same keys, so tell takes a key and the game picks the
  // event behind it.
  const names = { korrinHundred: korrinHundredEvents, diceHundred: diceHundredEvents }[game];
  const tell = (name: keyof typeof names, record: object) => g.eventCenter.emit(names[name], record as never);
  let play: MockInstance<typeof g.audio.playSound>;
  let show: MockInstance<typeof g.ui.showWindow>;
  let before: number;

  /** The own player has won 2M with a bet of 3M, and the jackpot holds 700M in the end. */
  const tellResult = (paid = 5e6) => {
    // The bet is already off when before is read, so 5M paid is the 3M bet coming back plus the 2M
    // won.
    const own = { uid: g.user.uid, winChips: 2e6, userChips: before + paid };
    const { regionId } = regionsOf(app)[1]!;
    // In diceHundred the pot comes in a record of its own and the result leaves potChips
    // undefined. 790M less the 90M jackpot gives the same 700M that korrinHundred is told
    // directly.
    if (game === 'diceHundred') tell('EVT_DICE_BROADCAST_GAME_POT_FEE' as never, { pots: [], potchips: 790e6 });
    const potChips = game === 'diceHundred' ? undefined : 700e6;
    const region = { regionId, odds: 0, winChips: 2e6, potFee: 0, players: [own] };
    nowOwns({ chips: own.userChips });
    tell('EVT_BROADCAST_GAME_OVER', { dices: [1, 2, 3], potChips, regions: [region], players: [own] });
  };
  // Nothing here calls nowOwns, so when the jackpot is told last, the own chips have to rise from
  // 5M to 30M above before by this record alone.
  const tellJackpot = (paid = 30e6) => {
    const own = { uid: g.user.uid, winChips: 25e6, userChips: before + paid };
    tell('EVT_BROADCAST_POT', { potChips: 90e6, pots: [own] });
  };
  // Lists the chipCount of the windows asked for since the spy was set, in their order.
  const amounts = () => show.mock.calls.map(([, params]) => (params as { chipCount: number }).chipCount);

  beforeEach(async () => {
    app = await startApp();
    await toTable(app, game, { chips: 100_000_000 });
    await betOn(app, 1);
    app.host.cut();
    before = g.user.chips;
    play = vi.spyOn(g.audio, 'playSound');
    show = vi.spyOn(g.ui, 'showWindow');
  });

  // The two records carry running totals, not shares: whichever comes last says 30M, made of 5M
  // for the round and 25M for the jackpot. The last column is the time between them. In each case
  // the result's window must come first and the chips may be counted just once.
  it.each([
    ['before the result', () => tellJackpot(), () => tellResult(), 0],
    ['before the result, and paid before it', () => tellJackpot(25e6), () => tellResult(30e6), 0],
    ['after it', () => tellResult(), () => tellJackpot(), 1],
    ['when all else has been paid', () => tellResult(), () => tellJackpot(), 12],
  ])('pays a jackpot that is told %s', async (_, first, then, pause) => {
    first();
    await app.run(pause);
    then();
    expect(g.user.chips).toBe(before + 30e6);
    await app.run(20);
    expect(amounts()).toEqual([2e6, 25e6]);
    expect(app.text('lobby_bottom_userchips')).toBe(g.func.formatBigInt(before + 30e6));
    expect(app.text('pot_btn/potChipLabel')).toBe('700,000,000');
  });

  it('opens a jackpot for the crowd alone, once and after the result, also for who came between two rounds', async () => {
    const bursts = () => play.mock.calls.filter(([key]) => key === 'KORRIN_HUNDRED_POT').length;
    tell('EVT_SVR_LOGIN_SUCCESS', { ...g.dataBean.getLoginResponse(), tableStatus: HundredStatus.WAITING });
    // The own player is listed but wins nothing, so this jackpot is the crowd's. Its sound has to
    // wait until the result is told.
    tell('EVT_BROADCAST_POT', { potChips: 90e6, pots: [{ uid: g.user.uid, winChips: 0, userChips: before }] });
    await app.run(1);
    expect(bursts()).toBe(0);
    tellResult();
    await app.run(20);
    expect(bursts()).toBe(1);
  });

  it('lets him speak where its snapshot doesn’t list him', async () => {
    g.eventCenter.emit(TableBeanEvent.EVT_BROADCAST_USER_CHAT, { uid: g.user.uid, message: 'Halo semua' } as never);
    await app.reads('Halo semua');
  });

  it('shows a round that is like the last one, and no jackpot that nobody gets', async () => {
    // Both passes send the same amounts, so a table that drops a result because it equals the last
    // one would show a single window.
    for (const _ of [1, 2]) {
      tell('EVT_BROADCAST_POT', { potChips: 0, pots: [] });
      tellResult();
      await app.run(15);
      tell('EVT_BROADCAST_GAME_START', { players: [] });
    }
    expect(amounts()).toEqual([2e6, 2e6]);
    expect(play).not.toHaveBeenCalledWith('KORRIN_HUNDRED_POT');
  });

  it.each([
    [ErrorCode.ERR_INNER, games[game].scene],
    [ErrorCode.ERR_NOT_FOUND, 'Lobby'],
  ])('who is refused a fresh picture of it for reason %i is at %s', async (errorCode, scene) => {
    // With the line back, the refusal is emitted by hand. ERR_INNER leaves the player at the
    // table, while ERR_NOT_FOUND takes him to the Lobby.
    app.host.restore();
    await app.run(3);
    tell('EVT_SVR_HOME_FORE_FAIL', { errorCode });
    await app.run(3);
    expect(director.sceneName).toBe(scene);
  });
});
