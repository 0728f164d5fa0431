import type { PrizeRecord } from '../../core/records';
import { chipPicture } from './chipPiles';

const COUNTED = ['chips', 'magic', 'gem', 'exp', 'ticket', 'tariffe', 'discount', 'phoneBill'] as const;

export type PrizeType = (typeof COUNTED)[number] | 'gift';

/** One picture with an amount. */
export interface PrizeEntry {
  prizetType: PrizeType;
  /** For a gift the days it stays. */
  quantity: number;
  isFromTimedAward?: boolean;
  giftId?: number;
}

const PICTURES: Partial<Record<PrizeType, string>> = {
  magic: 'prize/magic',
  gem: 'prize/gem',
  exp: 'prize/experience',
  ticket: 'prize/ticket',
  tariffe: 'prize/ticket',
};

const SECONDS_A_DAY = 86400;

/** The entries of a prize in their fixed order; what is not above 0 makes none. */
export function prizeEntries(prize: PrizeRecord): PrizeEntry[] {
  const entries: PrizeEntry[] = [];
  for (const prizetType of COUNTED) {
    const quantity = Number(prize[prizetType]);
    if (!(quantity > 0)) continue;
    entries.push(
      prizetType === 'chips'
        ? { prizetType, quantity, isFromTimedAward: prize.extraParams ?? false }
        : { prizetType, quantity },
    );
  }
  const gift = prize.gift?.[0];
  if (gift) entries.push({ prizetType: 'gift', quantity: gift.validTime / SECONDS_A_DAY, giftId: gift.giftId });
  return entries;
}

export const prizePicture = ({ prizetType, quantity }: PrizeEntry): string =>
  prizetType === 'chips' ? chipPicture(quantity) : (PICTURES[prizetType] ?? 'icon/gift');

/** Evenly beside each other; the usual one to three have their own places. */
export function prizePlaces(count: number): number[] {
  if (count === 2) return [-120, 120];
  const gap = Math.min(200, 760 / Math.max(1, count - 1));
  return Array.from({ length: count }, (_, i) => (i - (count - 1) / 2) * gap);
}
