import { g } from '../../core/context';
import type { PrizeRecord } from '../../core/records';

/** A prize on a small cell: a packaged picture, perhaps one from the gift catalogue, and how much it is. */
export interface PrizeLook {
  picture: string;
  icon?: string;
  label: string;
}

const PILES = 5;
const SECONDS_A_DAY = 86_400;

/** The place of each prize's chips among all of them: larger amounts have higher piles. */
export function chipRanks(prizes: readonly PrizeRecord[]): number[] {
  const amounts = prizes.flatMap(({ chips }) => (chips ? Number(chips) : [])).sort((a, b) => a - b);
  return prizes.map(({ chips }) => amounts.indexOf(Number(chips)));
}

export function prizeLook({ gift, exp, magic, chips }: PrizeRecord, chipRank: number): PrizeLook {
  const pile = `texture/package/payment/payment_chips_0${Math.min(PILES, chipRank + 1)}`;
  const chipLabel = `X ${g.func.formatBigInt(Number(chips))}`;
  if (gift?.[0]) {
    const { giftId, validTime } = gift[0];
    const days = `${validTime / SECONDS_A_DAY} ${g.lang.getContent('IslamNewYear.islamNewYearDays')}`;
    return { picture: 'prize/gift', icon: g.giftInfo.GIFT[giftId]?.icon, label: chips ? chipLabel : days };
  }
  if (exp) return { picture: 'prize/experience', label: `X ${exp}` };
  if (magic) return { picture: 'prize/magic', label: `X ${magic}` };
  return { picture: pile, label: chipLabel };
}
