import { expect, it } from 'vitest';
import { display, fitDisplay } from './display';

it.each([
  ['a tablet', 1024, 768, [960, 720]],
  ['a lying phone', 844, 390, [1385, 640]],
  ['a phone held upright, ready to be turned', 390, 844, [1385, 640]],
])('shows the whole design area and what more fits on %s', (_, width, height, size) => {
  fitDisplay(width, height);
  expect([display.width, display.height]).toEqual(size);
});
