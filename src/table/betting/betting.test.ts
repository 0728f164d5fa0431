import { expect, test } from 'vitest';
import { buyInAt, firstPosition, lessBuyIn, moreBuyIn, restingPosition } from './buyIn';
import { chipStack } from './chipStack';
import { potPlaces } from './potPlaces';
import { positionOf, quickRaises, raiseAt } from './raises';
import { autoAction, callCaption, raiseButton } from './turnChoices';

test.each([
  [99, [50, 20, 20, 5, 2, 2]],
  [1_234_567, [1_000_000, 200_000, 20_000, 10_000, 2000, 2000]],
  [3, [2, 1]],
  [0, []],
  [3e13, Array(6).fill(5e12)],
])('%d chips stand as a stack', (amount, values) => {
  expect(chipStack(amount).map((chip) => chip.value)).toEqual(values);
});

test('chip pictures repeat every two decades', () => {
  expect([5, 2, 1, 50, 20, 10, 500].map((amount) => chipStack(amount)[0]?.picture)).toEqual([0, 1, 2, 3, 4, 5, 0]);
});

test.each([
  [1000, [500, 1000, 2000, 5000]],
  [150, [100, 100, 300, 700]],
  [12_345, [6100, 12_000, 24_000, 61_000]],
  [123_456, [61_000, 123_456, 246_912, 617_280]],
  [12_345_678, [6_172_000, 12_345_000, 24_691_000, 61_728_000]],
])('quick raises for a pot of %d are round', (pot, amounts) => {
  expect(quickRaises(pot, { min: 0, max: 1e12 }).map((raise) => raise.amount)).toEqual(amounts);
});

test('a quick raise never bets less than the smallest raise', () => {
  expect(quickRaises(1050, { min: 1020, max: 2100 })).toEqual([
    { amount: 500, isAllowed: false },
    { amount: 1020, isAllowed: true },
    { amount: 2100, isAllowed: true },
    { amount: 5200, isAllowed: false },
  ]);
});

test('the slider runs from the smallest to the largest raise', () => {
  const range = { min: 200, max: 1001 };
  expect([0, 0.5, 1].map((position) => raiseAt(position, range))).toEqual([200, 601, 1001]);
  expect(positionOf(1001, range)).toBe(1);
  expect(positionOf(200, { min: 200, max: 200 })).toBe(0);
});

test('the buy-in stays between the smallest one, the largest one and the own chips', () => {
  const rich = { minBuyIn: 100, maxBuyIn: 1000, chips: 5000 };
  const poor = { ...rich, chips: 250 };
  expect([firstPosition(rich), firstPosition(poor)]).toEqual([0.5, 0.25]);
  expect([buyInAt(0, rich), buyInAt(0.5, rich), buyInAt(1, rich)]).toEqual([100, 500, 1000]);
  expect(restingPosition(0.9, poor)).toBe(0.25);
  expect([moreBuyIn(100, rich), moreBuyIn(200, rich), moreBuyIn(950, rich), moreBuyIn(200, poor)]).toEqual([
    200, 400, 1000, 250,
  ]);
  expect([lessBuyIn(500, rich), lessBuyIn(250, rich)]).toEqual([300, 100]);
});

const turn = (canCall: number, canCheck: number, minBet = 10) => ({ canCall, canCheck, minBet, maxBet: 1000 });

test.each([
  ['raise', turn(1, 0), 'call'],
  ['callOrCheck', turn(0, 1), 'check'],
  ['checkOrFold', turn(1, 0), 'fold'],
  ['checkOrFold', turn(0, 1), 'check'],
  ['raise', turn(0, 0), undefined],
  ['callOrCheck', turn(0, 0), undefined],
] as const)('the choice %s ahead of the turn %o does %s', (choice, offer, action) => {
  expect(autoAction(choice, offer)).toBe(action);
});

test('the buttons read what they do', () => {
  expect(callCaption(turn(0, 1), 0, 500)).toBe('check');
  expect(callCaption(turn(1, 0), 100, 500)).toBe('call');
  expect(callCaption(turn(1, 0), 500, 500)).toBe('allIn');
  expect(callCaption(turn(1, 0), 0, 500)).toBe('check');
  expect(callCaption(turn(0, 0), 100, 500)).toBeUndefined();
  expect([
    raiseButton(turn(0, 1, 10), 500),
    raiseButton(turn(0, 1, 500), 500),
    raiseButton(turn(1, 0, 500), 500),
  ]).toEqual(['slider', 'allIn', 'shaded']);
});

test.each([2, 3, 6])('%d pots lie clear of each other, and a seventh on the sixth', (count) => {
  const places = potPlaces({ x: 0, y: 124 }, { x: 0, y: 20 });
  const pots = places(count);
  const gaps = pots.flatMap((a, i) =>
    pots.slice(i + 1).map((b) => Math.max(Math.abs(a.x - b.x) / 115, Math.abs(a.y - b.y) / 60)),
  );
  expect(Math.min(...gaps)).toBeGreaterThan(1);
  expect(places(7)[6]).toEqual(places(6)[5]);
});
