/**
 * Lists the goods of the gift shop as short rows by shelf, turns them into named records once at
 * load and indexes those by id. The shelves keep the order for display, while the index serves
 * lookups and the flat list from which content.ts makes its catalogue; both share the same
 * objects. The prayer draw looks up gifts 304 and 306 while it loads and reads their days at once,
 * so taking either away would make that module throw.
 */
export interface Gift {
  giftId: number;
  /** An emoji's name. */
  picture: string;
  name: string;
  chips: number;
  /** How long it can be worn. */
  days: number;
}

/**
 * Position gives the meaning. Chips and days are both numbers, so swapping them would still
 * compile.
 */
type Row = [giftId: number, picture: string, name: string, chips: number, days: number];

/** The shelves of the gift shop, in the order they are shown. Ids are kept for good: players own them. */
const SHELVES: Record<string, Row[]> = {
  Populer: [
    [101, 'rose', 'Mawar Merah', 5_000, 3],
    [102, 'bubble-tea', 'Es Boba', 10_000, 3],
    [103, 'lollipop', 'Permen Pelangi', 20_000, 3],
    [104, 'thumbs-up', 'Jempol Mantap', 30_000, 3],
    [105, 'teddy-bear', 'Boneka Beruang', 80_000, 7],
    [106, 'panda', 'Panda Lucu', 120_000, 7],
    [107, 'rooster', 'Ayam Jago', 150_000, 7],
    [108, 'wrapped-gift', 'Kado Kejutan', 200_000, 7],
    [109, 'trophy', 'Piala Juara', 500_000, 15],
  ],
  Romantis: [
    [201, 'love-letter', 'Surat Cinta', 15_000, 3],
    [202, 'kiss-mark', 'Kecupan Manis', 25_000, 3],
    [203, 'red-heart', 'Hati Merah', 40_000, 3],
    [204, 'heart-with-arrow', 'Panah Asmara', 60_000, 7],
    [205, 'bouquet', 'Buket Bunga', 100_000, 7],
    [206, 'lipstick', 'Lipstik Merah', 150_000, 7],
    [207, 'ring', 'Cincin Berlian', 250_000, 7],
    [208, 'high-heeled-shoe', 'Sepatu Pesta', 300_000, 7],
    [209, 'handbag', 'Tas Cantik', 600_000, 15],
  ],
  Mewah: [
    [301, 'guitar', 'Gitar Listrik', 400_000, 7],
    [302, 'gem-stone', 'Batu Permata', 800_000, 15],
    [303, 'motor-scooter', 'Skuter Merah', 1_500_000, 15],
    [304, 'crown', 'Mahkota Raja', 3_000_000, 15],
    [305, 'speedboat', 'Kapal Cepat', 5_000_000, 30],
    [306, 'racing-car', 'Mobil Balap', 8_000_000, 30],
    [307, 'helicopter', 'Helikopter', 15_000_000, 30],
    [308, 'airplane', 'Pesawat Pribadi', 30_000_000, 30],
    [309, 'castle', 'Istana Impian', 80_000_000, 30],
    [310, 'rocket', 'Roket ke Bulan', 200_000_000, 30],
  ],
  Makanan: [
    [401, 'hot-beverage', 'Kopi Tubruk', 3_000, 3],
    [402, 'hot-pepper', 'Cabai Rawit', 4_000, 3],
    [403, 'cherries', 'Ceri Segar', 5_000, 3],
    [404, 'mango', 'Mangga Harum Manis', 8_000, 3],
    [405, 'watermelon', 'Semangka', 8_000, 3],
    [406, 'coconut', 'Kelapa Muda', 10_000, 3],
    [407, 'pineapple', 'Nanas Madu', 10_000, 3],
    [408, 'doughnut', 'Donat Manis', 12_000, 3],
    [409, 'shaved-ice', 'Es Campur', 15_000, 3],
    [410, 'soft-ice-cream', 'Es Krim', 15_000, 3],
    [411, 'tropical-drink', 'Es Kelapa Jeruk', 18_000, 3],
    [412, 'steaming-bowl', 'Mie Ayam Hangat', 25_000, 3],
    [413, 'birthday-cake', 'Kue Ulang Tahun', 90_000, 7],
  ],
};

/**
 * Shelves keep the order in which they are written, as object keys do unless they look like whole
 * numbers; those would move to the front.
 */
export const GIFT_SHELVES = Object.entries(SHELVES).map(([name, rows]) => ({
  name,
  gifts: rows.map(([giftId, picture, label, chips, days]): Gift => ({ giftId, picture, name: label, chips, days })),
}));

/**
 * Ids have to be unique across all shelves: a repeated one would stay on its shelf, but only the
 * later gift could be found by id.
 */
const GIFTS = new Map(GIFT_SHELVES.flatMap(({ gifts }) => gifts.map((gift) => [gift.giftId, gift])));

/**
 * A new array for each call, though the gifts in it are the shared ones.
 */
export const allGifts = (): Gift[] => [...GIFTS.values()];
export const giftById = (giftId: number): Gift | undefined => GIFTS.get(giftId);
