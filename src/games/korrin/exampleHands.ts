import type { Node } from '../../engine';
import { example } from '../../table/help/helpPage';

const HANDS: [picture: string, name: string, meaning: string][] = [
  ['six-devil', 'Six Devil', 'Setiap kartu berjumlah 6 titik.'],
  ['twin-cards', 'Twin Cards', 'Keempat kartu adalah balak.'],
  ['small-cards', 'Small Cards', 'Jumlah semua titik paling banyak 9.'],
  ['big-cards', 'Big Cards', 'Jumlah semua titik paling sedikit 39.'],
  ['double', 'Double', 'Kedua pasangan bernilai 9.'],
  ['ordinary', 'Kartu Biasa', 'Pasangan yang lebih besar dibandingkan dulu, lalu yang kedua.'],
];

/** What four tiles are worth, the best first. */
export const exampleHands = (most = HANDS.length): Node[] =>
  HANDS.slice(0, most).map(([picture, name, meaning]) => example(`korrin-${picture}`, name, meaning));
