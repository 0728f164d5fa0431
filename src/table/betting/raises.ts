/** The raises a turn allows. */
export interface RaiseRange {
  min: number;
  max: number;
}

/** The amount at a slider's position from 0 to 1. */
export function raiseAt(position: number, { min, max }: RaiseRange): number {
  return Math.min(Math.round(position * (max - min) + min), max);
}

export function positionOf(amount: number, { min, max }: RaiseRange): number {
  return max > min ? (amount - min) / (max - min) : 0;
}

export interface QuickRaise {
  /** What the button shows and bets. */
  amount: number;
  isAllowed: boolean;
}

/** The quick buttons: half the pot, the pot, twice and five times the pot, each in a round amount. */
export function quickRaises(pot: number, range: RaiseRange): QuickRaise[] {
  return [0.5, 1, 2, 5].map((times) => {
    const exact = pot * times;
    const isAllowed = exact >= range.min && exact <= range.max;
    // Rounding down must not slip below the smallest raise, which the table would refuse.
    return { amount: isAllowed ? Math.max(roundDown(exact), range.min) : roundDown(exact), isAllowed };
  });
}

function roundDown(amount: number): number {
  if (amount < 10_000) return Math.max(100, downTo(100, amount));
  if (amount < 100_000) return downTo(1000, amount);
  const groups = Math.floor((String(amount).length - 1) / 3);
  return downTo(1000 ** (groups - 1), amount);
}

const downTo = (step: number, amount: number): number => Math.floor(amount / step) * step;
