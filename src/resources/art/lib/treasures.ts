import { coin } from './money';
import { crown, kawung, spark } from './ornaments';
import { at, rect } from './svg';

/** What stands for more than chips can show, some 104 wide and 92 high. */
const shadow = '<ellipse cy="40" rx="50" ry="8" fill="#120318" opacity=".42"/>';

type Place = readonly [x: number, y: number];

const coins = (...places: Place[]): string => places.map(([x, y]) => at(x, y, coin(12))).join('');

/** A brass rim that holds what is above it together. */
const rim = (y: number): string =>
  rect(-51, y, 102, 11, 5, 'fill="#7A3F10"') + rect(-50.5, y, 101, 8.5, 4, 'fill="url(#brass)"');

/** Coins in a green bowl. */
export const bowl = (): string =>
  shadow +
  coins([0, -27], [-13, -21], [14, -21], [-26, -11], [27, -11], [0, -15], [-37, -1], [37, -1], [-14, -7], [14, -7]) +
  '<path d="M-24 38H24V41Q24 45 20 45H-20Q-24 45 -24 41Z" fill="url(#brass)"/>' +
  '<path d="M-47 4H47C46 28 30 41 18 41H-18C-30 41 -46 28 -47 4Z" fill="#0C4630"/>' +
  '<path d="M-45 4H45C44 26 29 38 17 38H-17C-29 38 -44 26 -45 4Z" fill="url(#btn-green)"/>' +
  rim(0) +
  at(0, 24, kawung(12, '#FFD467'));

/** A red sack, too full to be tied. */
export const sack = (): string =>
  shadow +
  coins([-14, -26], [14, -27], [0, -34], [-24, -16], [25, -16], [-6, -19], [10, -18]) +
  '<path d="M-31 -14C-40 4 -48 16 -44 32Q-41 44 -26 44H26Q41 44 44 32C48 16 40 4 31 -14Q0 0 -31 -14Z" fill="#6E1338"/>' +
  '<path d="M-30 -15C-38 3 -45 15 -41 30Q-39 41 -25 41H25Q39 41 41 30C45 15 38 3 30 -15Q0 -2 -30 -15Z" fill="url(#btn-red)"/>' +
  '<path d="M-22 -6C-28 6 -33 14 -32 24M22 -6C27 4 33 14 32 26" fill="none" stroke="#931531" stroke-width="3" stroke-linecap="round" opacity=".6"/>' +
  '<path d="M-33 -18Q0 0 33 -18L34 -10Q0 9 -34 -10Z" fill="#7A3F10"/>' +
  '<path d="M-33 -19Q0 -1 33 -19L33.5 -13Q0 5 -33.5 -13Z" fill="url(#brass)"/>' +
  at(0, 21, kawung(17, '#FFD467')) +
  coins([-38, 35], [34, 36]);

const BARS: Place[] = [
  [-34, 22],
  [0, 22],
  [34, 22],
  [-17, 3],
  [17, 3],
  [0, -16],
];
/** A bar of gold, seen from its end. */
const bar =
  '<path d="M-13 -14.5L-9.5 -22H9.5L13 -14.5Z" fill="#FFEFAE"/>' +
  `<path d="M-17 0L-13 -15H13L17 0Z" fill="url(#chip-gold)"/>${at(0, -7, kawung(6, '#B9600F'))}` +
  '<path d="M-17 0H17L17.5 2.5H-17.5Z" fill="#8A4310"/>';

/** Bars of gold on a lacquer stand. */
export const bars = (): string =>
  shadow +
  '<path d="M-50 28H50L46 45H-46Z" fill="#132A68"/><path d="M-48.5 28H48.5L45 42H-45Z" fill="url(#btn-blue)"/>' +
  rim(23) +
  '<path d="M-34 22L-17 -20H17L34 22Z" fill="#6E2A10"/>' +
  BARS.map(([x, y]) => at(x, y, bar)).join('') +
  spark(-33, 10, 7) +
  spark(8, -30, 9);

/** A chest that a crown and all its gold keep from shutting. */
export const chest = (): string =>
  shadow +
  '<path d="M-47 4C-53 -60 53 -60 47 4Z" fill="#2A0A2C"/><path d="M-45 4C-51 -57 51 -57 45 4Z" fill="url(#btn-plum)"/>' +
  '<path d="M-41 4C-46 -51 46 -51 41 4Z" fill="url(#brass)"/><path d="M-38 4C-43 -47 43 -47 38 4Z" fill="#2A0A2C"/>' +
  coins([-18, -15], [18, -15]) +
  at(1, -23, crown(), 0.42, 7) +
  coins([-28, -4], [28, -4], [-14, -5], [14, -5], [0, -4]) +
  '<path d="M-46 4H46V34Q46 45 36 45H-36Q-46 45 -46 34Z" fill="#2A0A2C"/>' +
  '<path d="M-44 4H44V32Q44 42 34 42H-34Q-44 42 -44 32Z" fill="url(#btn-plum)"/>' +
  '<path d="M-35 6H-24V42H-35ZM24 6H35V42H24Z" fill="url(#brass)"/>' +
  rim(-1) +
  rect(-12, -3, 24, 27, 7, 'fill="#7A3F10"') +
  rect(-10.5, -3, 21, 24, 6, 'fill="url(#brass)"') +
  at(0, 9, kawung(8, '#8E1640'));
