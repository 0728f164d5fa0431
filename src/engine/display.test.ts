/*
 * Checks the size that `Display` holds as `next` after it has followed one or two page sizes.
 */
import { expect, it, onTestFinished, vi } from 'vitest';
import { Display } from './display';

// The lying phone keeps a height of 640 and widens to its own shape: 640 * 844 / 390 is about
// 1385.
it.each([
  ['a tablet', 1024, 768, [960, 720]],
  ['a lying phone', 844, 390, [1385, 640]],
  ['a phone held upright, ready to be turned', 390, 844, [1385, 640]],
])('shows the whole design area and what more fits on %s', (_, width, height, size) => {
  const display = new Display();
  display.follow(width, height);
  expect([display.next.width, display.next.height]).toEqual(size);
});

it.each([
  ['a phone that is turned upright rests', false, [1385, 640]],
  ['a window on a desk takes its new shape', true, [960, 886]],
])('%s', (_, hasMouse, size) => {
  // Only the question for a fine pointer can be answered with yes.
  vi.stubGlobal('matchMedia', (query: string) => ({ matches: query === '(pointer: fine)' && hasMouse }));
  onTestFinished(() => void vi.unstubAllGlobals());
  const display = new Display();
  display.follow(844, 390);
  display.follow(960, 1040);
  expect([display.next.width, display.next.height]).toEqual(size);
});
