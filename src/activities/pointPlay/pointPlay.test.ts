import { expect, test } from 'vitest';
import { prizeTier } from './pointPlay';

test.each([
  [2_000_000_000, 0],
  [1_999_999_999, 1],
  [80_000_000, 6],
  [79_999_999, 7],
  [1, 7],
])('a prize of %i chips has picture %i', (chips, tier) => {
  expect(prizeTier(chips)).toBe(tier);
});
