/** How a seat gets from its place to another: the places it passes, the last one included. */
export interface SeatWalk {
  target: number;
  path: number[];
}

/**
 * Turns the ring of seats so that the one at place `toBottom` comes to place 0. All walk the same way round; which way
 * is shorter on the screen depends on the table.
 */
export function walkOf(place: number, toBottom: number, seatCount: number, isForward: boolean): SeatWalk {
  const steps = isForward ? (seatCount - toBottom) % seatCount : toBottom;
  const direction = isForward ? 1 : -1;
  const path = Array.from({ length: steps }, (_, i) => wrapped(place + direction * (i + 1), seatCount));
  return { target: wrapped(place - toBottom, seatCount), path };
}

const wrapped = (place: number, count: number): number => ((place % count) + count) % count;
