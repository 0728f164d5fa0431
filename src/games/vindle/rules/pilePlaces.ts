import type { Point } from '../../../engine';
import { randomInt } from '../../../shared/random';

type Range = readonly [low: number, high: number];

interface Spot {
  /** From the middle of the pile. */
  x: Range;
  y: Range;
  rotation: Range;
  /** From one card of a throw to the next. */
  step: Point;
  /** Where a star wakes beside a throw, seen from the free spot behind its last card, and to which side it leaps. */
  star: StarPlace;
}

/** `side`: 1 for the right. */
export interface StarPlace extends Point {
  side: 1 | -1;
}

/** How the cards of a throw lie: the first, and the way to the next. */
export interface PilePlace extends Point {
  rotation: number;
  step: Point;
  star: StarPlace;
}

const TURN = 11;

/** By the place of whoever throws: everybody's cards stay on his side and read from there. */
const SPOTS: readonly Spot[] = [
  { x: [-30, 30], y: [-24, 4], rotation: [-12, 12], step: { x: 30, y: 0 }, star: { x: 0, y: 0, side: 1 } },
  { x: [-170, -130], y: [-68, -50], rotation: [57, 62], step: { x: 16, y: -24 }, star: { x: 20, y: -30, side: -1 } },
  { x: [-124, -92], y: [50, 68], rotation: [101, 112], step: { x: -8, y: -29 }, star: { x: 0, y: -36, side: -1 } },
  { x: [92, 124], y: [50, 68], rotation: [-112, -108], step: { x: -12, y: 25 }, star: { x: -30, y: -15, side: -1 } },
  { x: [130, 170], y: [-68, -50], rotation: [-78, -70], step: { x: 8, y: 25 }, star: { x: -14, y: 18, side: 1 } },
];

const between = ([low, high]: Range): number => randomInt(low, high);

/** No two throws lie alike. */
export function pilePlace(place: number): PilePlace {
  const { x, y, rotation, ...fixed } = SPOTS[place]!;
  return { x: between(x), y: between(y), rotation: between(rotation), ...fixed };
}

/** The middle of a throw lies at its place, however many cards it has. */
export function cardOfThrow(place: PilePlace, index: number, count: number): Point & { rotation: number } {
  const { x, y, rotation, step } = place;
  const steps = index - (count - 1) / 2;
  return { x: x + steps * step.x, y: y + steps * step.y, rotation: rotation + steps * TURN };
}
