import type { Point } from '../../engine';

/** A stack and its amount need as much. */
const PITCH = 120;
/** Further to the sides the pots would cover seats and their bets. */
const ROW = [0, PITCH, -PITCH];

/** Where so many pots are laid out, round the middles of two rows. */
export type PotPlaces = (count: number) => readonly Point[];

export function potPlaces(first: Point, second: Point): PotPlaces {
  const places = [first, second].flatMap(({ x, y }) => ROW.map((aside) => ({ x: x + aside, y })));
  return (count) => {
    if (count === 2) return [-PITCH / 2, PITCH / 2].map((aside) => ({ x: first.x + aside, y: first.y }));
    // There is room for six; further ones lie on the last.
    return Array.from({ length: count }, (_, i) => places[Math.min(i, places.length - 1)]!);
  };
}
