import type { Key } from '../KeyBoardButton';

/** Where chips may be moved from. */
export interface Balances {
  box: number;
  carried: number;
  /** With a seat at a table chips only come out of the safe box. */
  isSeated: boolean;
}

/** The amount after another key. */
export function typeNumber(amount: number, key: Key): number {
  return typeof key === 'number' ? amount * 10 + key : Math.floor(amount / 10);
}

export const MOST_AT_ONCE = 1_000_000_000_000;

/** An amount to move is never more than there is somewhere. */
export function limitAmount(amount: number, { box, carried, isSeated }: Balances): number {
  if (amount > MOST_AT_ONCE) return MOST_AT_ONCE;
  return Math.min(amount, isSeated ? box : Math.max(box, carried));
}

export function canDeposit(amount: number, { carried, isSeated }: Balances): boolean {
  return !isSeated && carried > 0 && amount <= carried;
}

export function canTakeOut(amount: number, { box }: Balances): boolean {
  return box > 0 && amount <= box;
}
