import { expect, it } from 'vitest';
import { compareVersion } from './compareVersion';

it.each([
  ['1.2.10', '1.2.9', 1],
  [2, 10, -8],
  ['1.0', '1.0.0', -1],
  ['1.0.12', '1.0.12', 0],
  ['1.beta', '1.0', Number.NaN],
])('compares %s with %s', (a, b, result) => {
  expect(compareVersion(a, b)).toBe(result);
});
