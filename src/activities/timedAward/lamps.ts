import type { Point } from '../../engine';

const GAP = 30;
const SIDE_GAP = 28;

const line = (count: number, at: (step: number) => Point): Point[] => Array.from({ length: count }, (_, i) => at(i));

/** Round the case of the timed bonus, clockwise from its upper left corner. */
export const LAMPS: readonly Point[] = [
  ...line(14, (i) => ({ x: -197 + GAP * i, y: 58 })),
  ...line(4, (i) => ({ x: 201, y: 35 - SIDE_GAP * i })),
  ...line(13, (i) => ({ x: 183 - GAP * i, y: -58 })),
  ...line(4, (i) => ({ x: -202, y: -50 + SIDE_GAP * i })),
];
