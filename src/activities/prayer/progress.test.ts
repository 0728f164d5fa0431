import { expect, test } from 'vitest';
import { barLength, reachedBoxes } from './progress';

test.each([
  [0, 12, 0],
  [3, 48, 0],
  [4, 60, 1],
  [9, 200, 2],
  [19, 340, 3],
  [20, 340, 3],
  [49, 493.7, 4],
  [50, 499, 4],
])('after %i prayers the bar is %f long and %i boxes are open', (made, length, boxes) => {
  expect(barLength(made)).toBeCloseTo(length);
  expect(reachedBoxes(made)).toBe(boxes);
});
