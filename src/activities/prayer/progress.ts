/** Prayers after which the four boxes of a day open. */
export const BOXES = [5, 10, 20, 50] as const;

interface Stretch {
  /** Up to this prayer. */
  to: number;
  from: number;
  start: number;
  step: number;
}

/** The boxes stand evenly apart, the numbers between them don't. */
const STRETCHES: readonly Stretch[] = [
  { to: 5, from: 0, start: 0, step: 12 },
  { to: 10, from: 5, start: 60, step: 28 },
  { to: 20, from: 10, start: 200, step: 14 },
  { to: 51, from: 21, start: 340, step: 5.3 },
];

export const BAR_LENGTH = 499;

/** The prayer that comes next counts already. */
export function barLength(made: number): number {
  const next = made + 1;
  const stretch = STRETCHES.find(({ to }) => next <= to);
  return stretch ? Math.min(BAR_LENGTH, stretch.start + stretch.step * (next - stretch.from)) : BAR_LENGTH;
}

export function reachedBoxes(made: number): number {
  return BOXES.filter((prayers) => made + 1 >= prayers).length;
}
