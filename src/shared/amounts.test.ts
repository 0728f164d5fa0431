/*
 * Tables of inputs and expected texts for the number formatting shown to players, and for reading
 * such a text back into a number. Many rows sit on a boundary: where the unit letter changes,
 * where cutting and rounding differ, or where binary fractions would spoil a multiplication.
 */
import { expect, it } from 'vitest';
import { amountIn, formatAmount, formatBigInt, formatThousands, toPercent } from './amounts';

// Each row holds the arguments of formatBigInt (value, decimals, unit) and the result. 999999
// becomes 999.999 thousands and is cut to 999.99K, where rounding would show 1000K. 1130 keeps its
// last digit because the decimal point is moved in the number's text; 1.13 * 100 gives slightly
// less than 113 and would be cut to 1.12K. With the unit 'K', 500 is 0.5 thousands and is cut to
// 0K. The cast makes the rows tuples, so that they can be spread into optional parameters.
it.each([
  [[0], '0'],
  [[999], '999'],
  [[1000], '1K'],
  [[1130], '1.13K'],
  [[999_999], '999.99K'],
  [[1_999_999], '1.99M'],
  [[1_000_000_000], '1B'],
  [[123_456_789_012_345], '123.45T'],
  [[2_500_000_000_000_000], '2500T'],
  [[-5000], '-5000'],
  [[12.345], '12.34'],
  [['2500'], '2.5K'],
  [[1290, 1], '1.2K'],
  [[35_000, 0, 'K'], '35K'],
  [[500, 0, 'K'], '0K'],
  [[35_000, 0, ' Rp'], '35000 Rp'],
] as [[number | string, number?, string?], string][])('writes %j as %s', (input, text) => {
  expect(formatBigInt(...input)).toBe(text);
});

it.each([
  ['10M Chip', 10_000_000],
  ['+1.5B', 1_500_000_000],
  ['750', 750],
  ['Chip', 0],
])('finds in "%s" the amount %d', (words, amount) => {
  expect(amountIn(words)).toBe(amount);
});

// Missing and empty values both fall back to 0. In -500 no comma may follow the minus sign: the
// spot between the sign and the 5 is a word boundary, which the pattern excludes.
it.each([
  [undefined, '0'],
  ['', '0'],
  [999, '999'],
  [100_000, '100,000'],
  [1_234_567, '1,234,567'],
  [-500, '-500'],
])('groups %s as %s', (value, text) => {
  expect(formatThousands(value)).toBe(text);
});

it('changes to unit letters above a million', () => {
  // Exactly one million is still written in digits, because the comparison is strict. One chip
  // more becomes 1.000001 millions and is cut to 1M. The arrow function keeps map from passing the
  // index as the number of decimals.
  expect([1_000_000, 1_000_001].map((chips) => formatAmount(chips))).toEqual(['1,000,000', '1M']);
});

// 1.005 is the delicate row: multiplied by 100 it falls just below 100.5 and would round to 100%,
// whereas shifting the point gives exactly 100.5 and so 101%. Unlike chip amounts, ratios are
// rounded, and zeros are kept up to the asked number of decimals.
it.each([
  [0.5, 0, '50%'],
  [0.3335, 1, '33.4%'],
  [1.005, 0, '101%'],
  [0, 1, '0.0%'],
])('writes the ratio %s with %i decimals as %s', (ratio, decimals, text) => {
  expect(toPercent(ratio, decimals)).toBe(text);
});
