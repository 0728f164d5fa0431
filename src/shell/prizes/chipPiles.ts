import type { PrizeRecord } from '../../core/records';
import { LARGEST_PILE, pileSize } from '../../shared/chipPile';

/** The place of each prize's chips among all of them: larger amounts have higher piles. */
export function chipRanks(prizes: readonly PrizeRecord[]): number[] {
  const amounts = prizes.flatMap(({ chips }) => (chips ? Number(chips) : [])).sort((a, b) => a - b);
  return prizes.map(({ chips }) => amounts.indexOf(Number(chips)));
}

/** The picture for the lowest rank, 0, and those above. */
export const chipPile = (rank: number): string =>
  `texture/package/payment/payment_chips_0${Math.min(LARGEST_PILE, Math.max(0, rank) + 1)}`;

/** For an amount that stands alone. */
export const chipPicture = (chips: number): string => chipPile(pileSize(chips) - 1);
