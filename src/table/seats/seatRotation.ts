/**
 * Where a seat walks when the ring turns so that the one at place `toBottom` comes to place 0: the places it passes, the
 * last one included. All walk the same way round; which way is shorter on the screen depends on the table.
 */
export function walkOf(place: number, toBottom: number, seatCount: number, isForward: boolean): number[] {
  const steps = isForward ? (seatCount - toBottom) % seatCount : toBottom;
  const direction = isForward ? 1 : -1;
  return Array.from({ length: steps }, (_, i) => wrapped(place + direction * (i + 1), seatCount));
}

const wrapped = (place: number, count: number): number => ((place % count) + count) % count;
