import type { PrizeRecord } from '../core/records';

const PILES = 5;

/** The place of each prize's chips among all of them: larger amounts have higher piles. */
export function chipRanks(prizes: readonly PrizeRecord[]): number[] {
  const amounts = prizes.flatMap(({ chips }) => (chips ? Number(chips) : [])).sort((a, b) => a - b);
  return prizes.map(({ chips }) => amounts.indexOf(Number(chips)));
}

export const chipPile = (rank: number): string =>
  `texture/package/payment/payment_chips_0${Math.min(PILES, Math.max(0, rank) + 1)}`;
