import { expect, test } from 'vitest';
import { earned, mostToEarn, pathLengths } from './tiers';

test.each([
  [0, 0, 0, 0],
  [5, 110, 0, 0],
  [10, 245, 0, 0],
  [11, 268, 0, 0],
  [12, 282, 0, 0],
  [13, 282, 16, 0],
  [17, 282, 84.6, 0],
  [19, 282, 98, 20],
  [30, 282, 98, 180],
  [50, 282, 98, 340],
  [80, 282, 98, 340],
])('%i friends are %d, %d and %d along the way', (friends, top, middle, bottom) => {
  const lengths = pathLengths(friends);
  expect([lengths.top, lengths.middle, lengths.bottom].map((part) => Math.round(part * 10) / 10)).toEqual([
    top,
    middle,
    bottom,
  ]);
});

test('friends and claimed gifts have brought chips; fifty friends and all gifts are the most', () => {
  const gift = (chips: number) => ({ reward: { chips } });
  const state = {
    inviteSend: 100,
    inviteNumber: 12,
    prizeState: { 1: 2, 2: 1, 3: 0 },
    prizeInfo: { 1: gift(500), 2: gift(1000), 3: gift(2000) },
  };
  expect(earned(state)).toBe(1700);
  expect(mostToEarn(state)).toBe(8500);
});
