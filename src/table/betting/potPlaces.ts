import type { Point } from '../../engine';

export const SIDE_POTS_MID: Point = { x: 0, y: 124 };

const PAIR = [-60, 60];
const ROW = [0, 120, -110];
/** Further to the sides the pots would cover seats and their bets. */
const ROWS = [SIDE_POTS_MID.y, 20];

const FULL_TABLE = ROWS.flatMap((y) => ROW.map((x) => ({ x, y })));

/** Where the pots are laid out, so that a row looks centred. */
export function potPlaces(count: number): Point[] {
  if (count === 1) return [SIDE_POTS_MID];
  if (count === 2) return PAIR.map((x) => ({ x, y: SIDE_POTS_MID.y }));
  // There is room for six; further ones lie on the last.
  return Array.from({ length: count }, (_, i) => FULL_TABLE[Math.min(i, FULL_TABLE.length - 1)]!);
}
