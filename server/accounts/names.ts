import { pick, type Random, randomInt } from '../../src/shared/random';

const FIRST = {
  m: [
    'Agus',
    'Andi',
    'Bayu',
    'Budi',
    'Dedi',
    'Dimas',
    'Eko',
    'Fajar',
    'Galih',
    'Hendra',
    'Iwan',
    'Joko',
    'Made',
    'Rangga',
    'Reza',
    'Rizky',
    'Slamet',
    'Tono',
    'Wahyu',
    'Yoga',
  ],
  f: [
    'Ayu',
    'Citra',
    'Dewi',
    'Dian',
    'Fitri',
    'Indah',
    'Intan',
    'Kartika',
    'Lestari',
    'Maya',
    'Melati',
    'Nia',
    'Putri',
    'Ratna',
    'Rini',
    'Sari',
    'Sinta',
    'Tari',
    'Wulan',
    'Yanti',
  ],
} as const;

const SECOND = [
  'Santoso',
  'Pratama',
  'Wijaya',
  'Saputra',
  'Nugroho',
  'Hidayat',
  'Kusuma',
  'Setiawan',
  'Utama',
  'Permana',
  'Surya',
  'Bandung',
  'Medan',
  'Solo',
  'Malang',
  'Jaya',
] as const;

/** A name as players pick them: often one word, sometimes two, now and then with a number. */
export function inventName(gender: 'm' | 'f', random: Random): string {
  const first = pick(FIRST[gender], random);
  const style = random();
  if (style < 0.35) return `${first} ${pick(SECOND, random)}`;
  if (style < 0.6) return `${first}${randomInt(7, 99, random)}`;
  return first;
}
