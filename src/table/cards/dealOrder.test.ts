import { expect, test } from 'vitest';
import { dealOrder } from './dealOrder';

test.each([
  ['from the banker on', [5, 0, 3], 3, [3, 5, 0]],
  ['from the first seat without a banker', [5, 0, 3], 4, [0, 3, 5]],
])('tiles are dealt %s', (_name, seatIds, banker, order) => {
  expect(dealOrder(seatIds, banker)).toEqual(order);
});
