/*
 * Plays hands of Korrin through the running app, with the operator's world in the same process,
 * and compares what the screen shows with what the server holds. Before each test a new app starts
 * and brings a player with 100 million chips to a table, so no hand carries over. Some tests let
 * the server play on and wait for its bets. Others cut the line first and then emit the table's
 * broadcasts themselves, so that nothing from the real hand mixes with their made-up numbers.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type { KorrinTable } from '../../server/tables/korrin/KorrinTable';
import type { TableGame } from '../../server/tables/TableGame';
import { g } from '../../src/core/context';
import { LobbyBeanEvent, TableBeanEvent } from '../../src/core/events';
import { director, type Node } from '../../src/engine';
import { KorrinBeanEvent } from '../../src/games/korrin/KorrinBeanEvent';
import { TableSeat } from '../../src/table/seats/TableSeat';
import { comeToBet, ownTiles, readTable, stayIn, waitForBet, watch } from '../harness/bettingPlayer';
import { expectTruth } from '../harness/expectTruth';
import { loseLine } from '../harness/loseLine';
import { startApp } from '../harness/startApp';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

let app: World;

beforeEach(async () => {
  app = await startApp();
  await toTable(app, 'korrin', { chips: 100_000_000 });
});

const account = () => app.operator.world.accounts.byUid(g.user.uid)!;

const look = () => readTable(app);

/**
 * A seat without a player gives an empty array, which `flatMap` drops. The pot tests thus get a
 * plain list of uids, with no gaps for free chairs or other children of the layer.
 */
const uidAt = (seat: Node) => seat.getComponent<TableSeat>(TableSeat)?.player?.uid ?? [];

describe('a hand', { timeout: 180_000 }, () => {
  it('is bet, arranged, shown and paid, and the next one follows', async () => {
    await stayIn(app);
    const before = ownTiles(app).map(({ value }) => value);
    await app.tap(ownTiles(app)[0]!.node);
    await app.run(0.2);
    // The values are compared in their order, so it is enough that the tap makes two tiles change
    // places.
    expect(ownTiles(app).map(({ value }) => value)).not.toEqual(before);
    await app.tap('ConfirmBtn');
    // A gain on the screen starts with a plus and a digit, such as "+500"; it marks the moment
    // when the hand is being paid.
    await watch(app, () => app.texts().some((text) => /^\+\d/.test(text)));
    await app.run(3);
    expect(g.user.chips).toBe(account().chips);
    expect(await waitForBet(app)).toBe(true);
    await app.until(() => ownTiles(app).length === 4);
  });

  it('looks the same when the table is built from a snapshot', async () => {
    // A false answer from `waitForBet` ends the loop. The screen is compared at each of his bets
    // before he calls, and once more after the last one, so the stages between the bets are
    // covered as well.
    while (await waitForBet(app)) {
      await expectTruth(app, look);
      await app.tap('btn_call');
      await app.run(0.5);
    }
    await expectTruth(app, look);
  });

  it('goes on without who folds, also after a look from afar', async () => {
    await waitForBet(app);
    await app.tap('btn_fold');
    await expectTruth(app, look);
    expect(look().buttons).toEqual([]);
    // Who has folded has no buttons left, but the hand at the first place must still be there to
    // read.
    expect(look().hands[0]).toBeDefined();
    expect(await waitForBet(app)).toBe(true);
  });

  it('takes a raise from the slider', async () => {
    await waitForBet(app);
    const chips = account().chips;
    // The first tap opens the slider and the second one sends the raise. The knob isn't moved in
    // between, so the amount is the one the slider starts with.
    await app.tap('btn_raise');
    await app.run(0.3);
    await app.tap('btn_raise');
    await app.run(1);
    // What he paid is measured at the operator's account, not on the screen: a raise that was
    // merely drawn would leave this at 0.
    const paid = chips - account().chips;
    expect(paid).toBeGreaterThan(0);
    expect(g.user.chips).toBe(account().chips);
  });

  it('goes on after the line broke', async () => {
    await waitForBet(app);
    await loseLine(app);
    await expectTruth(app, look);
    expect(look().buttons).toContain('Balik');
  });

  it.each([3, 8, 30])('is right after %s s in the background', async (seconds) => {
    await waitForBet(app);
    await app.tap('btn_call');
    await app.lookAway(seconds);
    await app.run(1);
    // After a longer absence the server may be playing for him. The button that ends this shows up
    // only in that case, hence the check before the tap.
    if (app.visible('trust_btn')) await app.tap('trust_btn');
    await comeToBet(app);
    await expectTruth(app, look);
  });

  it('is played by the server for who lets his time run out', async () => {
    await waitForBet(app);
    await watch(app, () => app.visible('trust_bg'));
    await app.tap('trust_btn');
    await app.until(() => !app.visible('trust_bg'));
    expect(await waitForBet(app)).toBe(true);
  });

  it('leaves him only the next turn when the server has played this one', async () => {
    await waitForBet(app);
    // With the line cut, the server can't answer or move the turn on, so the check below is the
    // last thing the client hears about this round.
    app.host.cut();
    const { seatChips, userChips } = g.korrinLoginResponse!.players[0]!;
    const check = {
      uid: g.user.uid,
      seatId: g.user.seatId!,
      seatChips,
      userChips,
      betType: 0,
      betChips: 0,
      potChips: 0,
    };
    // The broadcast names his own seat although he hasn't tapped anything. The client has to take
    // that as his turn being over and offer the choices for the next one in place of the buttons
    // for betting.
    g.eventCenter.emit(KorrinBeanEvent.EVT_BROADCAST_RAISE, check);
    await app.run(0.5);
    expect(readTable(app).buttons).toEqual(['Cek', 'Cek / Balik', 'Ikut semua']);
  });
});

it('the own tiles count as they lie there, also when a tap crosses what the server tells anew', async () => {
  await waitForBet(app);
  // The slow line keeps the answer to the request under way while the tile is tapped, so the new
  // state arrives after the player has already rearranged his tiles.
  app.host.latency = 200;
  g.eventCenter.emit(KorrinBeanEvent.EVT_CLI_REQUEST_HOME_FORE);
  await app.tap(ownTiles(app)[0]!.node);
  await app.run(1);
  const seen = ownTiles(app).flatMap(({ value, node }) => (node.active ? value : []));
  const table = (app.operator.world.tables.game('korrin') as TableGame).tableOf(g.user.uid) as KorrinTable;
  // A second snapshot, sent once things are quiet, shows whether the server has taken over the
  // arrangement: if it still held the old one, the tiles would jump back here.
  table.sendSnapshot(table.members.get(g.user.uid)!);
  await app.run(1);
  expect(ownTiles(app).flatMap(({ value, node }) => (node.active ? value : []))).toEqual(seen);
});

it('nothing is shown any more to who is on his way to the lobby', { timeout: 180_000 }, async () => {
  await waitForBet(app);
  app.host.latency = 0;
  // Folding and leaving go out one right after the other, so whatever the table still says about
  // the fold meets a scene that is on its way out.
  g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_FOLD, undefined);
  g.eventCenter.emit(LobbyBeanEvent.EVT_QUIT_TO_LOBBY, undefined);
  await app.until(() => director.sceneName === 'Lobby');
});

describe('the end of a hand', { timeout: 180_000 }, () => {
  // Splits a pot evenly: `pot(500, one, other)` gives 250 to either winner.
  const pot = (potChips: number, ...winners: number[]) => ({
    potChips,
    winPlayerCounts: winners.map((uid) => ({ uid, winChips: potChips / winners.length })),
  });

  it.each([
    ['without pots', () => []],
    ['with a shared pot', (one: number, other: number) => [pot(500, one, other)]],
    ['with more pots than places', (one: number) => Array.from({ length: 7 }, () => pot(100, one))],
    ['with a winner whom nobody knows', () => [pot(500, 1), pot(300, 1)]],
  ])('%s leaves a bare table', async (_name, potsFor) => {
    await waitForBet(app);
    app.host.cut();
    const pots = potsFor(
      g.user.uid,
      app
        .find('seat_layer')
        .children.flatMap(uidAt)
        .find((uid) => uid !== g.user.uid)!,
    );
    const total = pots.reduce((sum, { potChips }) => sum + potChips, 0);
    g.eventCenter.emit(KorrinBeanEvent.EVT_BROADCAST_POT, { pot: total, pots } as never);
    g.eventCenter.emit(KorrinBeanEvent.EVT_BROADCAST_GAME_OVER, { pot: total, players: [], pots } as never);
    // The table is cleared 3 s after the end plus 2.5 s for each pot. With two pots that makes 8
    // s: at 7.7 s the hands must still lie there, at 8.2 s they must be gone. Without pots the two
    // looks fall at 2.7 s and 3.2 s.
    await app.run(3 + 2.5 * pots.length - 0.3);
    expect(readTable(app).hands).not.toEqual([]);
    await app.run(0.5);
    expect(readTable(app)).toMatchObject({ hands: [], chips: [], total: [] });
  });
});

it('the pot and what a winner has then are what the table says', async () => {
  await waitForBet(app);
  app.host.cut();
  const { uid, seatId } = g.user;
  const pots = [{ potChips: 500, winPlayerCounts: [{ uid, winChips: 500 }] }];
  // The total of 900,000 deliberately differs from the 500 in the list of pots, so the label can
  // be right only if it takes the number told and doesn't add up the pots.
  g.eventCenter.emit(KorrinBeanEvent.EVT_BROADCAST_POT, { pot: 900_000, pots } as never);
  expect(look().total).toEqual(['Total pot: 900K']);
  // Here, too, the numbers don't fit together: a gain of 500, a `deltaChips` of 1 and 777,000 at
  // the seat. The seat must show the last as it was told.
  const players = [{ uid, seatId, seatChips: 777_000, deltaChips: 1 }];
  g.eventCenter.emit(KorrinBeanEvent.EVT_BROADCAST_GAME_OVER, { pot: 500, players, pots } as never);
  await app.reads('+500', 5);
  expect(look().seats).toContainEqual(expect.stringContaining('777,000'));
});

it.each([
  ['all together are worth something', 1, ['3', '4']],
  ['it is told alone', 0, [expect.any(String), '?']],
])('the fourth tile joins the own three, which are not told again, when %s', async (_name, groupCount, values) => {
  await waitForBet(app);
  app.host.cut();
  const { uid, seatId } = g.user;
  const tiles = ownTiles(app).flatMap(({ value, node }) => (node.active ? value : []));
  const arrangement = { cards: [...tiles, 0x66], cardType: 1, taemA: 3, taemB: 4 };
  const players = [{ uid, seatId, cardCount: 0, isSelf: 1, oneCard: 0x66 }];
  // A count of 1 keeps the arrangement and 0 leaves an empty list. With it the two values read 3
  // and 4, from `taemA` and `taemB`; without it the second one stays a question mark.
  const arrangeGroup = [arrangement].slice(0, groupCount);
  g.eventCenter.emit(KorrinBeanEvent.EVT_BROADCAST_DEAL, { players, arrangeGroup } as never);
  await app.run(2);
  // The three tiles he had keep their places and the new one is added at the end, though the
  // broadcast gives a `cardCount` of 0 for him.
  expect(ownTiles(app).map(({ value }) => value)).toEqual(arrangement.cards);
  expect(look().values).toEqual(values);
});

it('who stands up has nothing to arrange any more', async () => {
  await stayIn(app);
  await app.appears('ConfirmBtn');
  g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_STAND_UP);
  await app.until(() => !g.isSelfSit);
  await app.run(1);
  expect(app.visible('ConfirmBtn')).toBe(false);
});

it('who is done with his tiles says so once, however slow the line', async () => {
  await stayIn(app);
  await app.appears('ConfirmBtn');
  let times = 0;
  // Counts the requests themselves, since the button's disappearance alone wouldn't show whether
  // the second tap had sent another one.
  g.eventCenter.on(KorrinBeanEvent.EVT_CLI_REQUEST_CONFIRM_ARRANGE_CARD, () => times++, app);
  // The second tap falls well before an answer can arrive, so it is the client that has to hold it
  // back.
  app.host.latency = 700;
  await app.tap('ConfirmBtn');
  await app.tap('ConfirmBtn');
  await app.run(1.5);
  expect([times, app.visible('ConfirmBtn')]).toEqual([1, false]);
});

it('who arranges his tiles while the line is broken is done with them as he sees them', async () => {
  await stayIn(app);
  await app.appears('ConfirmBtn');
  const tiles = () => ownTiles(app).map(({ value }) => value);
  const table = (app.operator.world.tables.game('korrin') as TableGame).tableOf(g.user.uid) as KorrinTable;
  const { player } = table['round']!.playing(g.user.uid)!;
  // The tap below reaches the screen but not the server, whose arrangement in `player.laid`
  // therefore stays behind. The check that the two differ makes sure that there is something to
  // carry over.
  app.host.cut();
  await app.run(0.3);
  await app.tap(ownTiles(app)[0]!.node);
  await app.run(0.2);
  const seen = tiles();
  expect(seen).not.toEqual(player.laid.cards);
  app.host.latency = 300;
  app.host.restore();
  await app.until(() => g.socketBean.hasGameLink);
  // Leaves time for the state that comes with the new link. It still has the old arrangement and
  // mustn't replace the one on the screen before he confirms it.
  await app.run(1);
  await app.tap('ConfirmBtn');
  await app.run(2);
  expect([tiles(), player.laid.cards]).toEqual([seen, seen]);
});
