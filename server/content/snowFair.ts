import type { Season } from '../days';

/** Snowballs by the names that the app starts them with: hands for another one, and boxes that it opens. */
export const SNOWBALLS = {
  propLevel_1: { hands: 10, hits: 1 },
  propLevel_2: { hands: 30, hits: 3 },
} as const;

export type SnowballKind = keyof typeof SNOWBALLS;

/** In the fair's boxes; they are mixed before every throw. */
export const SNOW_BOXES: readonly { chips?: number; magic?: number }[] = [
  { chips: 50_000 },
  { magic: 2 },
  { chips: 100_000 },
  { chips: 30_000 },
  { chips: 500_000 },
  { chips: 50_000 },
  { chips: 200_000 },
  { chips: 30_000 },
  { magic: 5 },
];

export const SNOW_RULES = [
  '1. Setiap pemain mendapat 1 bola kecil dan 1 bola besar. Main 10 set lagi untuk 1 bola kecil, 30 set untuk 1 bola besar.',
  '2. Kotak ditutup dan diacak, lalu pilih sasaran. Bola kecil membuka 1 kotak, bola besar membuka satu rak penuh.',
  '3. Kalau waktu habis sebelum memilih, bola terbang sendiri dan hadiahnya tetap milik Anda.',
  '4. Bola yang belum dilempar sampai event berakhir akan mencair.',
].join('\n');

export const SNOW_SEASON: Season = { every: 14, lasts: 12, begins: 4 };
