import type { Season } from '../days';
import { giftById } from './gifts';

const DAY = 86_400;

/** As the app's windows read it. */
export interface PrayerPrize {
  chips?: number;
  exp?: number;
  magic?: number;
  /** `validTime` in seconds. */
  gift?: { giftId: number; validTime: number }[];
}

type Row = [prize: PrayerPrize, weight: number];

const gift = (giftId: number) => [{ giftId, validTime: giftById(giftId)!.days * DAY }];

const ROWS: Row[] = [
  [{ chips: 50_000 }, 24],
  [{ exp: 80 }, 14],
  [{ chips: 200_000 }, 14],
  [{ gift: gift(304) }, 2],
  [{ chips: 1_000_000 }, 4],
  [{ magic: 3 }, 14],
  [{ chips: 100_000 }, 18],
  [{ gift: gift(306) }, 1],
  [{ chips: 5_000_000 }, 1],
  [{ chips: 500_000 }, 8],
];

/** The ten cells between which the light runs. */
export const PRAYER_CELLS = ROWS.map(([reward, weight], index) => ({ index, reward, weight }));

/** Prayers of a day, and what they bring beside their prizes. */
export const PRAYER_BOXES = [
  { prayers: 5, chips: 200_000 },
  { prayers: 10, chips: 500_000 },
  { prayers: 20, chips: 1_200_000 },
  { prayers: 50, chips: 5_000_000 },
] as const;

/** Hands for one prayer, and how many prayers a day can have. */
export const PRAYERS = { hands: 6, most: 50 } as const;

export const PRAYER_SEASON: Season = { every: 14, lasts: 12, begins: 11 };
