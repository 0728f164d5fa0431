import type { Season } from '../days';

/** Skewers, fish and woven rice cakes; players win them at the tables. */
export const HOLIDAY_PROPS = [1, 2, 3] as const;

interface Stage {
  /** Props to hand in, by their ids. */
  goal: Readonly<Record<number, number>>;
  reward: { chips?: number; magic?: number };
}

/** Each can be had once while the event lasts. */
export const HOLIDAY_STAGES: Readonly<Record<number, Stage>> = {
  1: { goal: { 1: 1, 2: 1 }, reward: { chips: 100_000 } },
  2: { goal: { 2: 2, 3: 2 }, reward: { chips: 200_000, magic: 3 } },
  3: { goal: { 1: 3, 3: 3 }, reward: { chips: 400_000 } },
  4: { goal: { 1: 4, 2: 4 }, reward: { chips: 600_000, magic: 6 } },
  5: { goal: { 1: 4, 2: 4, 3: 4 }, reward: { chips: 1_200_000 } },
  6: { goal: { 1: 6, 2: 6, 3: 6 }, reward: { chips: 2_500_000, magic: 15 } },
  7: { goal: { 1: 10, 2: 10, 3: 10 }, reward: { chips: 8_000_000, magic: 30 } },
};

export const HOLIDAY_RULES = [
  '1. Mainkan satu set di meja mana pun: sering kali Anda mendapat sate, ikan, atau ketupat.',
  '2. Tekan lama sebuah peti untuk melihat isinya dan apa yang harus ditukar.',
  '3. Peti yang bersinar bisa dibuka. Setiap peti hanya bisa dibuka sekali.',
  '4. Makanan yang belum ditukar sampai event berakhir akan hangus.',
] as const;

export const HOLIDAY_SEASON: Season = { every: 14, lasts: 12, begins: 4 };
