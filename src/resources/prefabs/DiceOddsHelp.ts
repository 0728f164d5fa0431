import type { Prefab } from '../../engine';
import { helpPage, payment } from '../../table/help/helpPage';

/** The picture shows one throw of each kind. */
const ODDS: [picture: string, guess: string, times: number][] = [
  ['half', 'Kecil atau Besar', 1],
  ['4', 'Jumlah 4 atau 17', 50],
  ['5', 'Jumlah 5 atau 16', 18],
  ['6', 'Jumlah 6 atau 15', 14],
  ['7', 'Jumlah 7 atau 14', 12],
  ['8', 'Jumlah 8 atau 13', 8],
  ['9', 'Jumlah 9 sampai 12', 6],
  ['one', 'Angka muncul di 1 dadu', 1],
  ['two', 'Angka muncul di 2 dadu', 2],
  ['three', 'Angka muncul di 3 dadu', 3],
  ['any-triple', 'Triple apa saja', 24],
  ['triple', 'Triple dengan angka yang tepat', 150],
];

/** What every guess pays. */
const prefab: Prefab = {
  create: () =>
    helpPage('DiceOddsHelp', ...ODDS.map(([picture, guess, times]) => payment(`dice-${picture}`, guess, `${times}x`))),
};
export default prefab;
