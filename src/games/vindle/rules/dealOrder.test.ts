/*
 * Checks both directions of dealing, also for a banker whose seat, 4, isn't in the row.
 */
import { expect, test } from 'vitest';
import { dealOrder } from './dealOrder';

test.each([
  [3, [3, 2, 0]],
  [2, [0, 2, 3]],
  [0, [3, 2, 0]],
  [4, [0, 2, 3]],
])('with the banker on seat %i cards go to %j', (banker, order) => {
  expect(dealOrder([2, 0, 3], banker)).toEqual(order);
});
