/** For every hand, and on top for a won one. */
export const POINTS = { hand: 10, win: 20 };

const MILLION = 1_000_000;
/** Up to which place a prize reaches. */
const PRIZES = [
  { to: 1, chips: 300 * MILLION },
  { to: 2, chips: 150 * MILLION },
  { to: 3, chips: 80 * MILLION },
  { to: 10, chips: 30 * MILLION },
  { to: 25, chips: 15 * MILLION },
  { to: 50, chips: 8 * MILLION },
];
const PARTICIPATION = { hands: 70, chips: 2 * MILLION };

export function prizeOf(place: number, hands = 0): number {
  const prize = PRIZES.find(({ to }) => place >= 1 && place <= to);
  return prize?.chips ?? (hands >= PARTICIPATION.hands ? PARTICIPATION.chips : 0);
}
