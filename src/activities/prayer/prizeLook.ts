import { g } from '../../core/context';
import type { PrizeRecord } from '../../core/records';
import { chipPicture } from '../../shell/prizes/chipPiles';

/** A prize on a small cell: a packaged picture, perhaps one from the gift catalogue, and how much it is. */
export interface PrizeLook {
  picture: string;
  icon?: string;
  label: string;
}

const SECONDS_A_DAY = 86_400;

export function prizeLook({ gift, exp, magic, chips }: PrizeRecord): PrizeLook {
  const chipLabel = `X ${g.func.formatBigInt(Number(chips))}`;
  if (gift?.[0]) {
    const { giftId, validTime } = gift[0];
    const days = `${validTime / SECONDS_A_DAY} ${g.lang.getContent('IslamNewYear.islamNewYearDays')}`;
    return { picture: 'prize/gift', icon: g.giftInfo.GIFT[giftId]?.icon, label: chips ? chipLabel : days };
  }
  if (exp) return { picture: 'prize/experience', label: `X ${exp}` };
  if (magic) return { picture: 'prize/magic', label: `X ${magic}` };
  return { picture: chipPicture(Number(chips)), label: chipLabel };
}
