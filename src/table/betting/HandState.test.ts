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

test('who leaves takes the price of a call with him, also from a turn that is running', () => {
  const raised = afterSpeak(hand([250, 9000], [500, 9000], [3000, 9000]), turn(0), 5);
  expect(toCall(raised, 0)).toBe(2750);
  const cheaper = afterFold(raised, 2);
  expect(toCall(cheaper, 0)).toBe(250);
  expect(cheaper.turn).toMatchObject({ canCall: 1, canCheck: 0, askedAt: 5 });
  const free = afterFold(cheaper, 1);
  expect(toCall(free, 0)).toBe(0);
});

test('nobody can bet more than those who are left can match', () => {
  const rich = afterSpeak(hand([0, 9000], [0, 3000], [500, 50_000]), turn(0), 5);
  expect(afterFold(rich, 2).turn).toMatchObject({ minBet: 2000, maxBet: 3000, canCall: 0, canCheck: 1 });
});

test.each([
  ['who had folded', { minBet: 9000, maxBet: 9000 }],
  ['who alone could have matched a raise', { minBet: 1000, maxBet: 9000 }],
])('when somebody leaves %s, only a call is left against who is all in', (_, offer) => {
  const asked = afterSpeak(hand([0, 9000], [500, 0], [500, 9000]), turn(0, offer), 5);
  expect(afterLeave(asked, 2).turn).toMatchObject({ minBet: 9000, maxBet: 9000, canCall: 1 });
});

test('whose bet was refused has the rest of his time, whoever speaks next all of it', () => {
  const asked = afterSpeak(hand([0, 9000], [0, 9000]), turn(0), 1000);
  expect(afterSpeak(asked, turn(0), 4000).turn?.askedAt).toBe(1000);
  const called = afterBet(asked, { uid: 0, action: 'call', bet: 100, seatChips: 8900, total: 100 });
  expect(called.turn).toBeUndefined();
  expect(afterSpeak(called, turn(1), 4000).turn?.askedAt).toBe(4000);
});

test('who has left and sits again has nothing to do with the hand', () => {
  const left = afterLeave(hand([100, 500], [100, 900], [100, 900]), 0);
  expect([isPlaying(left, 0), bettor(left, 0), willBeAsked(left, 0)]).toEqual([false, undefined, false]);
  expect(afterWin(left, 1, 300).players.map(({ seatChips }) => seatChips)).toEqual([500, 1200, 900]);
});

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
  expect(willBeAsked(hand(...stacks), 0)).toBe(isAsked);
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
  expect(afterRound(folded).players.map(titleOf)).toEqual(['allin', 'name', 'fold']);
});
