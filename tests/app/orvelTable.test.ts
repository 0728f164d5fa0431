/*
 * Plays Orvel in the running app and compares what the table shows with what it ought to show. A
 * new app is started and the player brought to a table before each test, since g is shared by
 * everything. Some tests let the test operator deal and check with expectTruth. Others wait for
 * the own turn, cut the line and emit events by hand, so that the table hears just the records
 * written here. The wait comes first because those records build on the user, seat and snapshot
 * that a real hand has left in g.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { g } from '../../src/core/context';
import { TableBeanEvent } from '../../src/core/events';
import { games } from '../../src/core/games';
import { OrvelBeanEvent } from '../../src/games/orvel/OrvelBeanEvent';
import { framePacket, openFrame } from '../../src/protocol';
import { ErrorCode } from '../../src/protocol/errorCode';
import { OrvelProtocol } from '../../src/protocol/games/orvel';
import { OrvelGameStatus, OrvelPlayerStatus } from '../../src/protocol/games/orvelCodes';
import { Poker } from '../../src/table/cards/Poker';
import type { SeatedPlayers } from '../../src/table/TableDescription';
import { comeToBet, readTable, readTitles, waitForBet, watch } from '../harness/bettingPlayer';
import { expectTruth } from '../harness/expectTruth';
import { allOf } from '../harness/nodes';
import { startApp } from '../harness/startApp';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

let app: World;

beforeEach(async () => {
  app = await startApp();
  await toTable(app, 'orvel', { chips: 100_000_000 });
});

const account = () => app.operator.world.accounts.byUid(g.user.uid)!;
const read = () => ({ ...readTable(app), titles: readTitles(app) });

it.each(['RAISE', 'CALL', 'CHECK'] as const)(
  'who hears that his bet was refused by %s_FAIL decides anew',
  async (name) => {
    await waitForBet(app);
    const refusal = OrvelProtocol[`ORVEL_SVR_${name}_FAIL`];
    const body = refusal.write({ errorCode: ErrorCode.ERR_INVALID, errorMsg: '' });
    // A tap on btn_call can be answered by a call or by a check, so both are swapped for the
    // refusal under test. The head is kept except for command and gameId. Any other frame becomes
    // an empty list, so that no later news moves the table on before the buttons are looked at.
    app.host.retellFrame = (frame) => {
      const { head } = openFrame(frame)!;
      const isAnswer = [OrvelProtocol.ORVEL_BROADCAST_CALL, OrvelProtocol.ORVEL_BROADCAST_CHECK].some(
        ({ command }) => command === head.cmdCode,
      );
      return isAnswer ? [framePacket({ ...head, command: refusal.command, gameId: games.orvel.id }, body)] : [];
    };
    await app.tap('btn_call');
    // The buttons have to be back after the message, because a refused bet leaves the turn with
    // the player.
    await app.reads(g.lang.getContent('common.operationFail'), 1);
    expect(app.visible('btn_fold')).toBe(true);
  },
);

describe('a hand', { timeout: 180_000 }, () => {
  it('looks the same when the table is built from a snapshot, at every turn of several hands', async () => {
    for (let turn = 0; turn < 12; turn++) {
      await waitForBet(app);
      await expectTruth(app, read);
      expect(g.user.chips).toBe(account().chips);
      await app.tap('btn_call');
      // Gives the tap time to take effect before waitForBet looks for the next turn.
      await app.run(0.5);
    }
  });

  // Twelve breaks at these distances spread over 4.8, 20.4 and 37.2 seconds of play, so they fall
  // on different moments of dealing and betting.
  it.each([0.4, 1.7, 3.1])('goes on wherever the line breaks: %s s apart', async (seconds) => {
    await waitForBet(app);
    await app.tap('btn_call');
    for (let i = 0; i < 12; i++) {
      await app.run(seconds);
      g.eventCenter.emit(TableBeanEvent.RECONNECT_REQUEST);
      // A bet is answered whenever it is offered, so that the hand moves on between the breaks
      // instead of waiting for the player.
      if (app.visible('btn_fold')) await app.tap('btn_call');
    }
    await comeToBet(app);
    await expectTruth(app, read);
  });

  it('goes on without who folds, who may show his cards when it is over', async () => {
    await waitForBet(app);
    await app.tap('btn_fold');
    await expectTruth(app, read);
    await watch(app, () => app.visible('btn_showcard'));
    await app.run(0.6);
    await app.tap('btn_showcard');
    await app.run(1);
    // The offer has to go once it is taken, and the next hand must deal the player in again.
    expect(app.visible('btn_showcard')).toBe(false);
    expect(await waitForBet(app)).toBe(true);
    await expectTruth(app, read);
  });

  it('is decided by the cards when everything is bet', async () => {
    await waitForBet(app);
    // The first tap brings up the knob, the drag takes it to the highest bet, and the second tap
    // sends that bet.
    await app.tap('btn_raise');
    await app.run(0.3);
    await app.drag('knob', 0, 320);
    await app.tap('btn_raise');
    for (const name of ['COMPARE_HAND_CARD', 'DEAL_FLOP', 'DEAL_TURN', 'DEAL_RIVER'] as const) {
      const heard: object[] = [];
      // The list is also the owner under which the listener is registered. Each listener is added
      // only after the event before it was heard, so the names must stand in the order in which
      // the table tells them; an event that came too early would be missed and the watch would
      // wait in vain.
      g.eventCenter.on(OrvelBeanEvent[`EVT_BROADCAST_${name}`], (record) => heard.push(record), heard);
      await watch(app, () => heard.length > 0);
      await expectTruth(app, read);
    }
    // A text such as "+500" tells that the winnings are being paid. The purse is compared four
    // seconds later, when they have been counted in.
    await watch(app, () => app.texts().some((text) => /^\+\d/.test(text)));
    await app.run(4);
    expect(g.user.chips).toBe(account().chips);
  });

  it.each([3, 8, 30])('is right after %s s in the background', async (seconds) => {
    await waitForBet(app);
    await app.tap('btn_call');
    await app.lookAway(seconds);
    await comeToBet(app);
    await expectTruth(app, read);
  });
});

it('somebody whose chair nobody knows disturbs no table and no hand', async () => {
  await waitForBet(app);
  app.host.cut();
  const snapshot = g.orvelLoginResponse!;
  const [player] = snapshot.players;
  // A copy of a seated player with another uid and seat -1, which is no chair. He claims to have
  // called and to hold two cards, so a table that trusted him would try to lay out a hand.
  const stranger = { ...player!, uid: 9, seatId: -1, playStatus: OrvelPlayerStatus.CALL, preflopCardCount: 2 };
  const tableStatus = OrvelGameStatus.GAME_STATE_HAND_BET;
  g.orvelLoginResponse = { ...snapshot, tableStatus, players: [...snapshot.players, stranger] };
  g.eventCenter.emit(OrvelBeanEvent.EVT_SVR_LOGIN_SUCCESS, g.orvelLoginResponse);
  // The small blind and the banker are at -1 too, so the start of a hand must cope with blinds and
  // a dealer that have no place.
  const blinds = { smallBlindSeatId: -1, smallBlind: 5, bigBlindSeatId: player!.seatId, bigBlind: 10 };
  const start = { ...blinds, bankerSeatId: -1, potChips: 15, players: [stranger, player] };
  // The casts to never let a record carry just the fields that matter here.
  g.eventCenter.emit(OrvelBeanEvent.EVT_BROADCAST_GAME_START, start as never);
  await app.run(3);
  // Two players are told twice, in the snapshot and at the start, but only the one with a chair
  // gets a hand.
  expect(read().hands).toHaveLength(1);
});

it('the own turn is where the table says so, also when the pots of the last round are told after it', async () => {
  await waitForBet(app);
  app.host.cut();
  const snapshot = g.orvelLoginResponse!;
  const own = { ...snapshot.players[0]!, playStatus: OrvelPlayerStatus.WAIT_FOR_SPEAK };
  // The next chair round the table of seven: from seat 6 it is (6 + 1) % 7 = 0.
  const other = { ...own, uid: 9, seatId: (own.seatId + 1) % 7 };
  const players = [own, other];
  // The player may check but not call, which is why the buttons expected at the end offer "Cek"
  // and no call.
  const turn = { isBetting: 1, selfMinBet: 1000, selfMaxBet: 2000, selfCanCall: 0, selfCanCheck: 1 };
  const tableStatus = OrvelGameStatus.GAME_STATE_HAND_BET;
  g.eventCenter.emit(OrvelBeanEvent.EVT_SVR_LOGIN_SUCCESS, { ...snapshot, ...turn, players, tableStatus });
  const allIn = { ...other, betType: 2, betChips: 9000, seatChips: 1, potChips: 9000 };
  g.eventCenter.emit(OrvelBeanEvent.EVT_BROADCAST_RAISE, allIn as never);
  await app.run(0.5);
  // The all-in animation must be running when the second snapshot arrives; otherwise the test
  // would not show that the turn survives it.
  expect(app.visible('allin_anim')).toBe(true);
  g.eventCenter.emit(OrvelBeanEvent.EVT_SVR_LOGIN_SUCCESS, { ...snapshot, ...turn, players, tableStatus });
  // The pots come after the snapshot that gave the turn. They belong to the round before, so they
  // must not take the buttons away.
  g.eventCenter.emit(OrvelBeanEvent.EVT_BROADCAST_POT, { pots: [{ potChips: 9000 }] } as never);
  await app.run(1);
  expect(read().buttons).toEqual(['Naikkan', 'Balik', 'Cek']);
});

it.each(['EVT_BROADCAST_FOLD', 'EVT_BROADCAST_STAND_UP', 'EVT_BROADCAST_GAME_OVER'] as const)(
  'what the own hand makes of the middle shines until %s',
  { timeout: 180_000 },
  async (end) => {
    // True as soon as one card in the layer has its highlight switched on.
    const hasMarks = () => allOf(app.find('card_layer'), Poker).some(({ node }) => node.get('hightLight').active);
    await waitForBet(app);
    app.host.cut();
    // maxCards names cards as hexadecimal text, "1e" for 0x1e. The three cards of the flop are all
    // among the five, so there is something in the middle to mark.
    const flop = { flopCards: [0x1e, 0x2e, 0x3e], isAllinShowdown: 0, cardType: 30, maxCards: '1e,2e,3e,1c,1b' };
    g.eventCenter.emit(OrvelBeanEvent.EVT_BROADCAST_DEAL_FLOP, flop as never);
    await app.run(4);
    // Without this check the last one would also pass if nothing had ever been marked.
    expect(hasMarks()).toBe(true);
    const { uid, seatId } = g.user;
    // One record serves the three events: uid and seatId say who folds or stands up, players and
    // pots how the hand ended.
    const allFolded = { players: [{ uid, isFold: 0, maxCards: [] }], pots: [{ winners: [{ uid, winChips: 9 }] }] };
    g.eventCenter.emit(OrvelBeanEvent[end], { uid, seatId, ...allFolded } as never);
    await app.run(2);
    expect(hasMarks()).toBe(false);
  },
);

describe('the end of a hand', { timeout: 180_000 }, () => {
  const STRAIGHT_FLUSH = [0x29, 0x28, 0x27, 0x26, 0x25];
  // Shares a pot evenly among its winners, so pot(100, 1, 2) gives each of them 50 and pot(100, 1)
  // gives the one winner 100.
  const pot = (potChips: number, ...uids: number[]) => ({
    potChips,
    winners: uids.map((uid) => ({ uid, winChips: potChips / uids.length })),
  });

  // The numbers are the winners' uids, one pot each, and 0 stands for the player himself. The
  // second case thus makes seven pots, the first of them his own; the third makes two for uid 1.
  it.each([
    ['without pots', []],
    ['with more pots than places', Array.from({ length: 7 }, (_, i) => i)],
    ['with a winner whom nobody knows', [1, 1]],
  ])('%s leaves a bare table, however big the own hand was', async (_name, winners) => {
    await waitForBet(app);
    app.host.cut();
    const pots = winners.map((uid) => pot(100, uid || g.user.uid));
    const own = { uid: g.user.uid, isFold: 0, isShowdown: 1, deltaChips: 9, seatChips: 5, userChips: 4 };
    const players = [{ ...own, maxCards: STRAIGHT_FLUSH, cardType: 80 }];
    g.eventCenter.emit(OrvelBeanEvent.EVT_BROADCAST_POT, { pots } as never);
    g.eventCenter.emit(OrvelBeanEvent.EVT_BROADCAST_GAME_OVER, { players, pots } as never);
    // Longer for more pots, as they are paid one after another: 9 seconds without pots, 17 with
    // two and 37 with seven.
    await app.run(9 + 4 * pots.length);
    expect(read()).toMatchObject({ hands: [], chips: [], total: [], buttons: [] });
    expect(app.visible('window_cover')).toBe(false);
    expect(g.ui.window.getIsInside()).toBe(true);
    // Whatever was held back while the pots were paid must be in the purse by now.
    expect(app.text('quick_pay_node/user_label')).toBe(g.func.formatBigInt(g.user.chips));
  });

  it('names no hand that nobody had to see', async () => {
    await waitForBet(app);
    app.host.cut();
    const { sitDownPlayers = [] } = g.orvelLoginResponse as SeatedPlayers;
    const { uid } = sitDownPlayers.find((player) => player.uid !== g.user.uid)!;
    // The cards and their type are told although isShowdown is 0, so the table knows the hand and
    // still has to keep it to itself.
    const hand = { isFold: 0, isShowdown: 0, maxCards: STRAIGHT_FLUSH, cardType: 80 };
    const players = [{ uid, deltaChips: 100, ...hand }];
    g.eventCenter.emit(OrvelBeanEvent.EVT_BROADCAST_POT, { pots: [{ potChips: 100 }] } as never);
    g.eventCenter.emit(OrvelBeanEvent.EVT_BROADCAST_GAME_OVER, { players, pots: [pot(100, uid)] } as never);
    // The win has to be on the screen first, because that is when the name of a hand would appear
    // with it.
    await app.reads('+100', 5);
    expect([app.texts().join(), app.visible('big_cardtype_anim')]).toEqual([
      expect.not.stringContaining('Flush'),
      false,
    ]);
  });

  it('shows chips that arrive meanwhile at once, and those won when the pots are there', async () => {
    await waitForBet(app);
    const { chips, uid } = g.user;
    const purse = () => app.text('quick_pay_node/user_label');
    const show = (amount: number) => g.func.formatBigInt(amount);
    const won = 3_000_000;
    const players = [{ uid, isFold: 0, deltaChips: won, maxCards: [] }];
    // The line stays up here, unlike in the tests above, because the gift of chips below has to
    // reach the app from the operator.
    g.eventCenter.emit(OrvelBeanEvent.EVT_BROADCAST_POT, { pots: [{ potChips: won }] } as never);
    g.eventCenter.emit(OrvelBeanEvent.EVT_BROADCAST_GAME_OVER, { players, pots: [pot(won, uid)] } as never);
    // The label holds the winnings back from g.user.chips until the pots arrive. With 10,000,000
    // chips it shows 7,000,000 now, 57,000,000 after the gift and 60,000,000 at the end.
    expect(purse()).toBe(show(chips - won));
    app.operator.world.accounts.addChips(uid, 50_000_000);
    await app.run(0.3);
    expect(g.user.chips).toBe(chips + 50_000_000);
    expect(purse()).toBe(show(chips + 50_000_000 - won));
    await app.until(() => purse() === show(chips + 50_000_000));
  });
});
