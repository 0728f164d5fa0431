import { expect, test } from 'vitest';
import { affordableChip } from './affordableChip';
import { splitIntoChips } from './splitIntoChips';

const VALUES = [10, 50, 100, 500, 1000];

const counts = (chips: readonly number[]) =>
  Object.fromEntries(
    VALUES.map((value) => [value, chips.filter((chip) => chip === value).length]).filter(([, n]) => n),
  );

test.each([
  ['all there is', 12_340, 40, { 1000: 12, 100: 3, 10: 4 }],
  ['the tallest piles lowered', 12_340, 10, { 1000: 4, 100: 3, 10: 3 }],
  ['nothing for less than the smallest chip', 5, 40, {}],
  ['as many as fit for more than anybody owns', 9e15, 40, { 1000: 40 }],
])('an amount becomes chips: %s', (_, amount, most, expected) => {
  expect(counts(splitIntoChips(amount, VALUES, most))).toEqual(expected);
});

test('a payout shows each value it touches', () => {
  expect(counts(splitIntoChips(43_210, VALUES, 30, Math.ceil))).toEqual({ 1000: 24, 500: 1, 100: 3, 50: 1, 10: 1 });
});

test.each([
  ['the chosen one', 2, 100, 2],
  ['the next that can be paid', 4, 499, 2],
  ['none', 4, 9, undefined],
  ['the last of a shorter list', 9, 5000, 4],
])('the chip to bet with is %s', (_, chosen, chips, expected) => {
  expect(affordableChip(VALUES, chosen, chips)).toBe(expected);
});
