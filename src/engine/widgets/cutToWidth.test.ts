import { expect, it } from 'vitest';
import { cutToWidth } from './cutToWidth';

it.each([
  ['Sari', 4, 'Sari'],
  ['Sari Dewi', 7, 'Sari ..'],
  ['陈小明先生长', 5, '陈小明..'],
  ['Budi🎲🎲🎲', 9, 'Budi🎲..'],
  ['Sari', 0, '..'],
])('fits %s into %i', (text, width, result) => {
  expect(cutToWidth(text, width, (shown) => shown.length)).toBe(result);
});
