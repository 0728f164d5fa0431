/*
 * Plays short stretches of a hand through the state transitions and checks what the questions
 * about bets, turns and titles then answer. Each transition returns a new state, so a test can
 * keep an earlier one and go on from it twice or compare with it. Seat numbers double as uids, and
 * hands start in the betting stage, without which willBeAsked is false.
 */
import { expect, test } from 'vitest';
import {
  afterBet,
  afterFold,
  afterLeave,
  afterRound,
  afterSpeak,
  afterWin,
  bettor,
  type HandState,
  isPlaying,
  titleOf,
  toCall,
  willBeAsked,
} from './HandState';

/** Seat by seat what lies before it and what is left on it. */
const hand = (...stacks: readonly [bet: number, seatChips: number][]): HandState => ({
  players: stacks.map(([bet, seatChips], seatId) => ({ uid: seatId, seatId, bet, seatChips })),
  bankerSeatId: 0,
  total: 0,
  stage: 'bets',
});
const turn = (uid: number, change = {}) => ({
  ...{ uid, seatId: uid, minBet: 2000, maxBet: 9000, canCall: 1, canCheck: 0 },
  ...change,
});

/**
 * The bettor must be the very object in this state's players, as willBeAsked leaves him out by
 * identity.
 */
const askedBy = (state: HandState, uid: number) => willBeAsked(state, bettor(state, uid)!);

test.each([
  ['folds', afterFold],
  ['leaves', afterLeave],
])('who has raised and %s while somebody else is on turn changes nothing of what that one was offered', (_, go) => {
  const raised = afterSpeak(hand([250, 9000], [500, 0], [3000, 9000]), turn(0), 5);
  const left = go(raised, 2);
  expect(left.turn).toEqual(raised.turn);
  // The 3000 of the one who went must still be matched: 3000 - 250 = 2750. Only his seat chips
  // stop counting.
  expect([toCall(left, bettor(left, 0)!), askedBy(left, 0)]).toEqual([2750, true]);
});

test('whose bet was refused has the rest of his time, whoever speaks next all of it', () => {
  const asked = afterSpeak(hand([0, 9000], [0, 9000]), turn(0), 1000);
  // No bet came between, so the turn is still his and keeps its 1000.
  expect(afterSpeak(asked, turn(0), 4000).turn?.askedAt).toBe(1000);
  const called = afterBet(asked, { uid: 0, action: 'call', bet: 100, seatChips: 8900, total: 100 });
  expect(called.turn).toBeUndefined();
  expect(afterSpeak(called, turn(1), 4000).turn?.askedAt).toBe(4000);
});

test('who has left and sits again has nothing to do with the hand', () => {
  const left = afterLeave(hand([100, 500], [100, 900], [100, 900]), 0);
  expect([isPlaying(left, 0), bettor(left, 0)]).toEqual([false, undefined]);
  // He stays listed with his 500; the winner, given no seatChips, gets 900 + 300.
  expect(afterWin(left, { uid: 1, winChips: 300 }).players.map(({ seatChips }) => seatChips)).toEqual([500, 1200, 900]);
});

// Seat 0 is the one asked about. In the third case the other reaches 100 + 400 = 500, which
// doesn't exceed his own bet.
test.each<[string, [number, number][], boolean]>([
  [
    'somebody can still raise',
    [
      [100, 900],
      [100, 900],
    ],
    true,
  ],
  [
    'he is all in',
    [
      [1000, 0],
      [100, 900],
    ],
    false,
  ],
  [
    'he has bet what the richest other can match',
    [
      [500, 900],
      [100, 400],
    ],
    false,
  ],
  [
    'all others are all in, and he has to match them',
    [
      [0, 900],
      [500, 0],
    ],
    true,
  ],
  [
    'all others are all in, and he has matched them',
    [
      [500, 400],
      [500, 0],
    ],
    false,
  ],
])('who chooses ahead: %s', (_name, stacks, isAsked) => {
  expect(askedBy(hand(...stacks), 0)).toBe(isAsked);
});

test('what somebody did stands over his head until the pots are collected; all in and folded stay', () => {
  const bet = afterBet(hand([0, 500], [0, 900], [0, 900]), {
    uid: 0,
    action: 'raise',
    bet: 500,
    seatChips: 0,
    total: 500,
  });
  const called = afterBet(bet, { uid: 1, action: 'call', bet: 500, seatChips: 400, total: 1000 });
  const folded = afterFold(called, 2);
  expect(folded.players.map(titleOf)).toEqual(['allin', 'call', 'fold']);
  // Only the call goes with the cleared action: all in follows from empty seat chips, folded from
  // isOut.
  expect(afterRound(folded).players.map(titleOf)).toEqual(['allin', 'name', 'fold']);
});
