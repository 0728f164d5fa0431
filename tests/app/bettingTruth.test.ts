/*
 * Checks that a betting table shows and charges what the server has decided, also when news come
 * late, all at once or while cards are flying. Tests play on to a certain moment, and many then
 * cut the line and emit broadcasts on g.eventCenter themselves. The cut comes before the invented
 * records so that the real game can't mix its own in between. The helpers work on the shared
 * variable app, which has to hold a fresh World before any of them is called.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type { TableGame } from '../../server/tables/TableGame';
import { g } from '../../src/core/context';
import { type EventName, TableBeanEvent } from '../../src/core/events';
import { KorrinBeanEvent } from '../../src/games/korrin/KorrinBeanEvent';
import { OrvelBeanEvent } from '../../src/games/orvel/OrvelBeanEvent';
import type { SeatedPlayers } from '../../src/table/TableDescription';
import { ownTiles, readTable, readTitles, stayIn, waitForBet, watch } from '../harness/bettingPlayer';
import { expectTruth } from '../harness/expectTruth';
import { startApp } from '../harness/startApp';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

const EVENTS = { korrin: KorrinBeanEvent, orvel: OrvelBeanEvent };

let app: World;

/**
 * The server's own table, whose seats hold the chips that count when a raise is judged.
 */
const tableAt = (game: 'korrin' | 'orvel') => (app.operator.world.tables.game(game) as TableGame).tableOf(g.user.uid);
const account = () => app.operator.world.accounts.byUid(g.user.uid)!;
const callButton = () => app.text('control_panel/btn_call');
/**
 * Holds only while he sits, so a test that makes him stand reads it beforehand.
 */
const own = () => ({ uid: g.user.uid, seatId: g.user.seatId! });
const others = (game: 'korrin' | 'orvel') => {
  const { sitDownPlayers = [] } = g[`${game}LoginResponse`] as SeatedPlayers;
  return sitDownPlayers.filter(({ uid }) => uid !== g.user.uid);
};

/**
 * Only an event that comes after the call is noticed. The handler also serves as the owner of its
 * registration, where other calls in these tests pass app.
 */
async function waitFor(event: EventName): Promise<void> {
  let isHeard = false;
  const hear = () => {
    isHeard = true;
  };
  g.eventCenter.on(event, hear, hear);
  await watch(app, () => isHeard);
}

/**
 * Returns at a turn of his own where calling costs something, which shows in a button text that
 * begins with Ikut. At other turns he taps the same button to stay in the hand and waits for the
 * next one.
 */
async function waitForPrice(): Promise<void> {
  while (!(await waitForBet(app)) || !callButton().startsWith('Ikut')) {
    if (app.visible('btn_call')) await app.tap('btn_call');
    await app.run(0.5);
  }
}

describe.each(['korrin', 'orvel'] as const)('at %s', { timeout: 180_000 }, (game) => {
  beforeEach(async () => {
    app = await startApp();
    await toTable(app, game, { chips: 100_000_000 });
  });

  it('a call costs what stands on its button, also after a refused raise', async () => {
    await waitForPrice();
    const price = callButton();
    // The first tap brings up the knob, and the second, further down, sends the raise.
    await app.tap('btn_raise');
    await app.drag('knob', 0, 320);
    // The account is set one chip below what his seat holds, so a raise of everything on the seat
    // can't be paid and is refused.
    const left = tableAt(game)!.members.get(g.user.uid)!.seat!.chips - 1;
    app.operator.world.accounts.addChips(g.user.uid, left - account().chips, { silent: true });
    await app.tap('btn_raise');
    await app.appears('btn_call');
    expect(callButton()).toBe(price);
    await app.tap('btn_call');
    await app.run(0.5);
    // The account held left before the call, so the difference is what the server really took.
    // Formatted like the button, it has to give the same text.
    expect(`Ikut ${g.func.formatBigInt(left - account().chips, 1)}`).toBe(price);
  });

  it('a call costs as much when whoever has raised leaves', async () => {
    await waitForPrice();
    const price = callButton();
    app.host.cut();
    // Everybody else folds, whoever raised among them, so the price can't be worked out from the
    // players who remain.
    for (const { uid, seatId } of others(game))
      g.eventCenter.emit(EVENTS[game].EVT_BROADCAST_FOLD, { uid, seatId } as never);
    expect(callButton()).toBe(price);
  });

  it('the own time runs from the moment he was asked, however late the cards lie there', async () => {
    await waitFor(EVENTS[game].EVT_BROADCAST_GAME_START);
    app.host.cut();
    // The bar shows up more than 1000 ms after this moment because the cards are still being
    // dealt. It has to end speakTime seconds after the question all the same, not after its own
    // appearance; toBeCloseTo with 0 digits allows less than half a second of difference.
    const askedAt = app.clock.now();
    const turn = { ...own(), minBet: 1, maxBet: 2, canCall: 0, canCheck: 1 };
    g.eventCenter.emit(EVENTS[game].EVT_BROADCAST_SPEAK, turn as never);
    await app.appears('progress_sp');
    expect(app.clock.now() - askedAt).toBeGreaterThan(1000);
    await app.until(() => !app.visible('progress_sp'), 20);
    expect((app.clock.now() - askedAt) / 1000).toBeCloseTo(g[`${game}LoginResponse`]!.speakTime, 0);
  });

  it('who leaves while the cards fly holds up nobody', async () => {
    const { EVT_BROADCAST_GAME_START, EVT_BROADCAST_STAND_UP, EVT_BROADCAST_SPEAK } = EVENTS[game];
    let start = {};
    // Registered before the wait, so the record of this very start is at hand when it is emitted
    // again with another banker.
    g.eventCenter.on(EVT_BROADCAST_GAME_START, (record: object) => (start = record), app);
    await waitFor(EVT_BROADCAST_GAME_START);
    app.host.cut();
    // the own player is dealt first
    g.eventCenter.emit(EVT_BROADCAST_GAME_START, { ...start, bankerSeatId: g.user.seatId } as never);
    await app.appears(game === 'korrin' ? 'DominoCard' : 'Poker');
    // The others get up once the first card is there, with theirs still to come. The own turn must
    // not wait for cards to people who have left.
    for (const other of others(game)) g.eventCenter.emit(EVT_BROADCAST_STAND_UP, { ...other, reason: 1 } as never);
    const turn = { ...own(), minBet: 1, maxBet: 2, canCall: 0, canCheck: 1 };
    g.eventCenter.emit(EVT_BROADCAST_SPEAK, turn as never);
    await app.appears('btn_fold', 3);
  });

  it('who sits down again while the pots are paid has on his seat what he has brought', async () => {
    await waitForBet(app);
    app.host.cut();
    const { uid, seatId } = own();
    const pots = [
      { potChips: 5_000_000, winners: [{ uid, winChips: 5_000_000 }], winPlayerCounts: [{ uid, winChips: 5_000_000 }] },
    ];
    const players = [{ uid, seatId, deltaChips: 4_000_000, isFold: 0, maxCards: [] }];
    g.eventCenter.emit(EVENTS[game].EVT_BROADCAST_POT, { pot: 5_000_000, pots } as never);
    g.eventCenter.emit(EVENTS[game].EVT_BROADCAST_GAME_OVER, { players, pots } as never);
    g.eventCenter.emit(EVENTS[game].EVT_BROADCAST_STAND_UP, { uid, seatId, reason: 1 } as never);
    // He is back with 2,000,000 before the 5,000,000 of the pot have reached him. The "+5M" is
    // still shown, but the seat has to read 2M and not 7M.
    const player = { uid, seatId, userName: 'Budi', gender: 'm', giftId: 0, seatChips: 2_000_000 };
    g.eventCenter.emit(EVENTS[game].EVT_BROADCAST_SIT_DOWN, player as never);
    await app.reads('+5M');
    await app.run(1);
    expect(readTable(app).seats).toContainEqual(expect.stringContaining(`${g.user.name},2M`));
  });

  it('who stood up just before he looked again finds no chair under him when the line breaks', async () => {
    await waitForBet(app);
    await app.tap('btn_fold');
    await app.run(1);
    app.host.hide();
    await app.run(8, () => {});
    // The wish goes out while the app is still hidden, and the line breaks soon after it is shown.
    // Once connected again, he must be found standing and not be put back on his old seat.
    g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_STAND_UP);
    app.host.show();
    await app.run(1);
    app.host.cut();
    await app.run(0.3);
    app.host.restore();
    await app.run(6);
    expect(g.socketBean.isConnected()).toBe(true);
    expect(g.isSelfSit).toBe(false);
  });
});

describe('late news', { timeout: 180_000 }, () => {
  beforeEach(async () => {
    app = await startApp();
    await toTable(app, 'orvel', { chips: 100_000_000 });
  });

  it('that comes all at once leaves the new bets before the seats, and what was done over the heads', async () => {
    await waitForBet(app);
    app.host.cut();
    // Pot and call are emitted without a pause. The 700,000 must not be swept into the pot of
    // 200,000 that is being gathered; two piles remain, which together make the 900,000 of
    // potChips.
    const bet = { ...own(), seatChips: 3_000_000, betChips: 700_000, potChips: 900_000 };
    g.eventCenter.emit(OrvelBeanEvent.EVT_BROADCAST_POT, { pots: [{ potChips: 200_000 }] } as never);
    g.eventCenter.emit(OrvelBeanEvent.EVT_BROADCAST_CALL, bet as never);
    await app.run(4);
    expect(
      readTable(app)
        .chips.map((chips) => chips.split(' ')[0])
        .sort(),
    ).toEqual(['200000', '700000']);
    expect(readTitles(app)).toContain('Ikut');
  });

  it('who wants to stand up when all his chips are in sits until the cards have decided', async () => {
    await waitForBet(app);
    await app.tap('btn_raise');
    await app.drag('knob', 0, 320);
    await app.tap('btn_raise');
    await app.run(1);
    g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_STAND_UP);
    await app.run(0.5);
    expect(g.isSelfSit).toBe(true);
    // The wish to stand up has to outlast a short break of the line too, and is fulfilled by the
    // time the next hand starts.
    app.host.cut();
    await app.run(0.3);
    app.host.restore();
    await waitFor(OrvelBeanEvent.EVT_BROADCAST_GAME_START);
    expect(g.isSelfSit).toBe(false);
  });
});

it('at Korrin the fourth tile joins the others, also when all of them come at once', { timeout: 180_000 }, async () => {
  app = await startApp();
  await toTable(app, 'korrin', { chips: 100_000_000 });
  await waitForBet(app);
  app.host.cut();
  const cards = [0x01, 0x12, 0x23, 0x34];
  const dealt = { ...own(), seatChips: 1_000_000, isSelf: 1, cardType: 0, taemA: 4, taemB: 0 };
  const start = { bankerSeatId: 0, blind: 100, players: [{ ...dealt, cards: cards.slice(0, 3) }], arrangeGroup: [] };
  g.eventCenter.emit(KorrinBeanEvent.EVT_BROADCAST_GAME_START, start as never);
  // The last tile comes twice, alone as oneCard and within the full list, while the first three
  // may still be flying. It has to lie there once, in fourth place.
  const fourth = { players: [{ ...dealt, oneCard: 0x34, cards }], arrangeGroup: [] };
  g.eventCenter.emit(KorrinBeanEvent.EVT_BROADCAST_DEAL, fourth as never);
  await app.run(4);
  expect(ownTiles(app).map(({ value }) => value)).toEqual(cards);
});

it('at Korrin who comes back after the last bets has nothing to choose ahead', { timeout: 180_000 }, async () => {
  app = await startApp();
  await toTable(app, 'korrin', { chips: 100_000_000 });
  let isLastRound = false;
  let isOver = false;
  g.eventCenter.on(KorrinBeanEvent.EVT_BROADCAST_DEAL, () => (isLastRound = true), app);
  // Takes over isLastRound, so a pot gathered before the fourth tile is dealt doesn't end the
  // loop, and one after it does.
  g.eventCenter.on(KorrinBeanEvent.EVT_BROADCAST_POT, () => (isOver = isLastRound), app);
  while (!isOver) {
    if (app.visible('btn_call')) await app.tap('btn_call');
    await app.run(0.1);
  }
  await expectTruth(app, () => readTable(app).buttons);
});

it('at Korrin everybody sees the own tiles as the server has them in the end', { timeout: 180_000 }, async () => {
  app = await startApp();
  await toTable(app, 'korrin', { chips: 100_000_000 });
  await stayIn(app);
  app.host.cut();
  // Reversed so that the result differs from what lies on the table; in the same order the test
  // would pass even if the result were ignored.
  const cards = ownTiles(app)
    .map(({ value }) => value)
    .reverse();
  const result = { ...own(), showCards: 1, cards, cardType: 1, taemA: 1, taemB: 2 };
  g.eventCenter.emit(KorrinBeanEvent.EVT_BROADCAST_GAME_OVER, { pot: 0, players: [result], pots: [] } as never);
  await app.run(1.2);
  expect(ownTiles(app).map(({ value }) => value)).toEqual(cards);
});
