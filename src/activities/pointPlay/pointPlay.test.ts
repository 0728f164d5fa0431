import { expect, test } from 'vitest';
import { prizeTier, timeLeft } from './pointPlay';

test.each([
  [2_000_000_000, 0],
  [1_999_999_999, 1],
  [80_000_000, 6],
  [79_999_999, 7],
  [1, 7],
])('a prize of %i chips has picture %i', (chips, tier) => {
  expect(prizeTier(chips)).toBe(tier);
});

test.each([
  [90_061, '1:01:01'],
  [86_399, '0:23:59'],
  [59, '0:00:00'],
])('%i seconds read %s', (seconds, words) => {
  expect(timeLeft(seconds)).toBe(words);
});
