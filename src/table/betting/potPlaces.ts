import type { Point } from '../../../engine';

const SIDE_POTS: readonly Point[] = [
  { x: -60, y: 124 },
  { x: 60, y: 124 },
  { x: -170, y: 124 },
  { x: 170, y: 124 },
  { x: -280, y: 91 },
  { x: 280, y: 91 },
];
export const SIDE_POTS_MID: Point = { x: 0, y: 124 };

/** Where the pots are laid out; an odd number is shifted, so that the row looks centred. */
export function potPlaces(count: number): Point[] {
  if (count === 1) return [SIDE_POTS_MID];
  const shift = count % 2 === 1 ? 60 : 0;
  return Array.from({ length: count }, (_, i) => {
    // There is room for six; further ones lie on the last.
    const { x, y } = SIDE_POTS[Math.min(i, SIDE_POTS.length - 1)]!;
    return { x: x + shift, y };
  });
}
