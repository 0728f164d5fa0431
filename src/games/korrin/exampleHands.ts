/*
 * Builds the help examples for the special hands from a list.
 */
import type { Node } from '../../engine';
import { example } from '../../table/help/helpPage';

/**
 * The first word completes a picture's name: six-devil becomes korrin-six-devil.
 */
const HANDS: [picture: string, name: string, meaning: string][] = [
  ['six-devil', 'Six Devil', 'Setiap kartu berjumlah 6 titik.'],
  ['twin-cards', 'Twin Cards', 'Keempat kartu adalah balak.'],
  ['small-cards', 'Small Cards', 'Jumlah semua titik paling banyak 9.'],
];

/** The best hands, which open a jackpot. */
export const exampleHands = (): Node[] =>
  HANDS.map(([picture, name, meaning]) => example(`korrin-${picture}`, name, meaning));
