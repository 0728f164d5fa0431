/*
 * Plays hands at a table for two and checks which packets go out, when, and what they hold. A new
 * table is set up in `at` before each test; the helpers send a bet for whoever has the turn, and
 * the tests move the clock by hand. Times are seconds since the last GAME_START, so they follow
 * from the display times in `OrvelRound`. What `at` hears is what `members[0]` receives, which
 * matters wherever cards are compared.
 */
import { beforeEach, expect, test } from 'vitest';
import { ErrorCode } from '../../../src/protocol/errorCode';
import { OrvelProtocol as P } from '../../../src/protocol/games/orvel';
import { OrvelGameStatus, OrvelPlayerStatus } from '../../../src/protocol/games/orvelCodes';
import { TableForTwo } from '../../testing/TableForTwo';
import { GRACE } from '../betting/BettingRound';
import { SPEAK_TIME } from './OrvelRound';
import { OrvelTable } from './OrvelTable';

let at: TableForTwo<OrvelTable>;

beforeEach(() => {
  at = new TableForTwo('orvel', P, P.ORVEL_BROADCAST_SPEAK, (world, options) => new OrvelTable(world, options));
});

const check = () => at.say(P.ORVEL_CLI_CHECK, {});
const call = () => at.say(P.ORVEL_CLI_CALL, {});
const raise = (betChips: number) => at.say(P.ORVEL_CLI_RAISE, { betChips });
const timeline = () => at.since(P.ORVEL_BROADCAST_GAME_START);

test('a hand takes the time that the clients need to show it', () => {
  at.advance(1.2);
  call();
  check();
  // The blinds and the call have to be collected (1.7) before the flop is shown (2.5). On the
  // later streets both players check, so it is 0.6 plus 1.6 for a single card: 1.2 + 4.2 = 5.4,
  // then 7.6 and 9.8.
  for (const shown of [1.7 + 2.5, 0.6 + 1.6, 0.6 + 1.6]) {
    at.advance(shown);
    check();
    check();
  }
  // 0.6 without bets and 2 for the open hands lead to GAME_OVER at 12.4. One pot after a showdown
  // is shown for 1.2 + 5.2 = 6.4, so the next hand starts at 18.8.
  at.advance(0.6 + 2 + 6.4);
  expect(timeline()).toEqual([
    [0, 'GAME_START'],
    [1.2, 'SPEAK'],
    [1.2, 'CALL'],
    [1.2, 'SPEAK'],
    [1.2, 'CHECK'],
    [1.2, 'POT'],
    [1.2, 'DEAL_FLOP'],
    [5.4, 'SPEAK'],
    [5.4, 'CHECK'],
    [5.4, 'SPEAK'],
    [5.4, 'CHECK'],
    [5.4, 'POT'],
    [5.4, 'DEAL_TURN'],
    [7.6, 'SPEAK'],
    [7.6, 'CHECK'],
    [7.6, 'SPEAK'],
    [7.6, 'CHECK'],
    [7.6, 'POT'],
    [7.6, 'DEAL_RIVER'],
    [9.8, 'SPEAK'],
    [9.8, 'CHECK'],
    [9.8, 'SPEAK'],
    [9.8, 'CHECK'],
    [9.8, 'POT'],
    [9.8, 'COMPARE_HAND_CARD'],
    [12.4, 'GAME_OVER'],
    [18.8, 'GAME_START'],
  ]);
});

test('with all chips in the hands open first, and who goes then still gets what he wins', () => {
  at.advance(1.2);
  // The largest bet allowed leaves no chips at the seat, and that is what turns a raise into bet
  // type 2.
  raise(at.last(P.ORVEL_BROADCAST_SPEAK).maxBet);
  expect(at.last(P.ORVEL_BROADCAST_RAISE)).toMatchObject({ betType: 2, seatChips: 0 });
  call();
  const leaver = at.members[1]!;
  // Read after the call, when his bet has already left the purse. From here on it may grow only by
  // what he wins.
  const { chips } = leaver.account;
  at.advance(2.3);
  at.table.leave(leaver, ErrorCode.LOGOUT_NORMAL);
  at.table.sendSnapshot(at.members[0]!);
  // The hands are open, so the snapshot has two cards for both players, not just for the one who
  // asks.
  expect(at.last(P.EVT_SVR_LOGIN_SUCC).players.map((player) => player.cards?.length)).toEqual([2, 2]);

  // From 3.5 this reaches 12.7, just past GAME_OVER. With hands open each street takes 0.5 longer:
  // the flop 2.5 + 0.5, the turn and the river 1.6 + 0.5 each.
  at.advance(9.2);
  expect(timeline().slice(6)).toEqual([
    [1.2, 'COMPARE_HAND_CARD'],
    [3.5, 'LOGIN_SUCC'],
    [4.9, 'DEAL_FLOP'],
    [7.9, 'DEAL_TURN'],
    [10, 'DEAL_RIVER'],
    [12.1, 'GAME_OVER'],
  ]);
  expect(at.last(P.ORVEL_BROADCAST_DEAL_RIVER).players).toHaveLength(2);
  const { players, pots } = at.last(P.ORVEL_BROADCAST_GAME_OVER);
  expect(players.map((player) => [player.isFold, player.maxCards.length])).toEqual([
    [0, 5],
    [0, 5],
  ]);
  // If he lost, no pot names him as a winner and his purse has to be unchanged.
  const won = pots.flatMap((pot) => pot.winners).find((winner) => winner.uid === leaver.uid)?.winChips ?? 0;
  expect(leaver.account.chips).toBe(chips + won);
});

test('a refused bet asks the speaker again; nobody else can do anything', () => {
  at.advance(1.2);
  const before = at.heard.length;
  const other = at.members.find((member) => member !== at.speaker)!;
  // SHOW_CARD is ignored as well, since no finished hand is there to be shown while a new one
  // runs.
  for (const packet of [P.ORVEL_CLI_CHECK, P.ORVEL_CLI_CALL, P.ORVEL_CLI_FOLD, P.ORVEL_CLI_SHOW_CARD]) {
    at.table.receive(other, packet.command, new Uint8Array());
  }
  // These bytes give no raise record, so the round is never asked and not even a new SPEAK goes
  // out.
  at.table.receive(at.speaker, P.ORVEL_CLI_RAISE.command, Uint8Array.of(2, 0));
  expect(at.heard).toHaveLength(before);

  // The first speaker still has to match the big blind, so he can't check. With the three raises
  // below that makes four refusals, and a SPEAK for each.
  check();
  for (const chips of [1, at.room.bigBlind, 1e9]) raise(chips);
  expect(timeline().slice(-4)).toEqual(Array(4).fill([1.2, 'SPEAK']));
});

test('who comes back on his turn finds his cards, his buttons and the time that is left', () => {
  at.advance(1.2);
  // Only the speaker's snapshot has buttons and a running clock, so the turn is passed on if the
  // other one starts.
  if (at.speaker !== at.members[0]) call();
  const [me] = at.members;
  const { minBet, maxBet, canCall, canCheck } = at.last(P.ORVEL_BROADCAST_SPEAK);
  at.advance(6);
  at.table.sendSnapshot(me);
  const snapshot = at.last(P.EVT_SVR_LOGIN_SUCC);
  // 6 of the 15 seconds are gone, so 9 are left. `pots` is empty because the blinds still lie
  // before the seats and haven't been collected.
  expect(snapshot).toMatchObject({
    ...{ tableStatus: OrvelGameStatus.GAME_STATE_HAND_BET, leftTime: SPEAK_TIME - 6, isBetting: 1, pots: [] },
    ...{ selfMinBet: minBet, selfMaxBet: maxBet, selfCanCall: canCall, selfCanCheck: canCheck },
    selfCards: at.last(P.ORVEL_BROADCAST_GAME_START).cards,
  });
  const [own, other] = [...snapshot.players].sort((a) => (a.uid === me.uid ? -1 : 1));
  expect(own!.playStatus).toBe(OrvelPlayerStatus.SPEAKING);
  expect(other).not.toHaveProperty('cards');
  // The account counts the chips at the seat too; the snapshot merely splits the sum in two.
  expect(own!.seatChips + own!.userChips).toBe(me.account.chips);
});

test('who lets three turns pass is sent away after the hand, and his buttons work until then', () => {
  const sleeper = at.members[0]!;
  // The small steps stop at each SPEAK. The other player calls to keep things going, and only
  // turns that the sleeper lets pass are counted, over as many hands as it takes.
  for (let turns = 0; turns < 3; ) {
    at.advance(0.1);
    if (at.heard.at(-1)?.command !== P.ORVEL_BROADCAST_SPEAK.command) continue;
    if (at.speaker !== sleeper) call();
    else {
      at.advance(SPEAK_TIME);
      // Missed turns don't shorten the next one: he still has the turn when the full time is up,
      // and loses it only after the grace.
      expect(at.speaker).toBe(sleeper);
      at.advance(GRACE);
      turns++;
    }
  }
  while (!at.table.seated.every(({ account }) => account !== sleeper.account)) at.advance(1);
  expect(at.last(P.EVT_BROADCAST_LOGOUT_SUCC)).toMatchObject({ uid: sleeper.uid, reason: ErrorCode.LOGOUT_TIMEOUT_OP });
});

test('who comes back again and again gets no more time by it', () => {
  at.advance(1.2);
  const { speaker } = at;
  // Four returns, 3 seconds apart, use up 12 of the 15 seconds. If a return started the clock
  // anew, the fold expected below would not have come yet.
  for (let i = 0; i < 4; i++) {
    at.advance(SPEAK_TIME / 5);
    at.table.welcomeBack(speaker);
  }
  at.advance(SPEAK_TIME / 5 + GRACE);
  expect(at.last(P.ORVEL_BROADCAST_FOLD).uid).toBe(speaker.uid);
});

test('who gets lost is waited for once, and stays in the hand as long as that costs nothing', () => {
  const [me, lost] = at.members;
  at.advance(1.2);
  // Whoever starts, these three lines finish the first bets with both players still in. The waits
  // measured below are then those on the flop, the turn and the river.
  if (at.speaker !== me) call();
  if (at.speaker === me) call();
  if (at.speaker === lost) check();
  // turns that he let pass while he was there don't count
  lost!.seat!.missedTurns = 1;
  at.table.lose(lost);
  const waits: number[] = [];
  while (at.heard.at(-1)!.command !== P.ORVEL_BROADCAST_GAME_OVER.command) {
    at.advance(0.1);
    const { length } = at.heard;
    if (at.heard.at(-1)!.command !== P.ORVEL_BROADCAST_SPEAK.command) continue;
    if (at.speaker === me) check();
    else {
      let waited = 0;
      // Half-second steps until anything new is heard, so a wait is measured to the next half
      // second.
      for (; at.heard.length === length; waited += 0.5) at.advance(0.5);
      waits.push(waited);
    }
  }
  // The full time is granted once; after that a lost player holds up the table for one second a
  // turn. He has nothing to pay on these streets, so he isn't folded.
  expect(waits).toEqual([SPEAK_TIME + GRACE, 1, 1]);
  expect(at.last(P.ORVEL_BROADCAST_GAME_OVER).players.map(({ isFold }) => isFold)).toEqual([0, 0]);
});

test('after a hand its players can show what they held, once', () => {
  at.advance(1.2);
  at.say(P.ORVEL_CLI_FOLD, {});
  const { cards } = at.last(P.ORVEL_BROADCAST_GAME_START);
  // The cards named here don't matter: the table never reads this packet's body and shows what the
  // player was really dealt.
  const shown = { playId: '', uid: 0, seatId: 1, cards: [{ card: 0x4e, cardNumber: 1 }] };
  at.say(P.ORVEL_CLI_SHOW_CARD, shown, at.members[0]!);
  at.say(P.ORVEL_CLI_SHOW_CARD, shown, at.members[0]!);
  expect(timeline().filter(([, name]) => name === 'SHOW_CARD')).toHaveLength(1);
  expect(at.last(P.ORVEL_BROADCAST_SHOW_CARD)).toMatchObject({
    uid: at.members[0]!.uid,
    cards: cards!.map((card, i) => ({ card, cardNumber: i + 1 })),
  });
});

test.each([
  ['is filled up from his purse', true],
  ['stays empty if he wants it so', false],
])('a seat that lost its chips %s', (_name, refillsSeat) => {
  const [me] = at.members;
  me.refillsSeat = refillsSeat;
  at.advance(1.2);
  at.say(P.ORVEL_CLI_FOLD, {});
  // Emptied by hand during the pause after the fold, before the table looks for seats to fill up.
  me.seat!.chips = 0;
  // Long enough for the pause after a fold: 1.7 + 1.2 + 2.7 = 5.6 seconds with one pot.
  at.advance(8);
  expect(me.seat === undefined).toBe(!refillsSeat);
  const fills = at.heard.filter(({ command }) => command === P.ORVEL_BROADCAST_BUY_IN_CHIPS.command);
  expect(fills).toHaveLength(Number(refillsSeat));
  if (refillsSeat) expect(at.last(P.ORVEL_BROADCAST_BUY_IN_CHIPS).buyInChips).toBe(100 * at.room.bigBlind);
});
