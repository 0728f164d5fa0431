import { pips } from './dominoes';
import { GAMES, mix } from './palette';
import { at, box, rect } from './svg';

/** A die seen from a corner: top, left and right. */
export function die(top: number, left: number, right: number): string {
  const face = (n: number, matrix: string, fill: string) =>
    `<g transform="matrix(${matrix})">${box(60, 60, 9, `fill="${fill}"`)}` +
    box(56, 56, 8, 'fill="none" stroke="#fff" stroke-opacity=".65" stroke-width="2"') +
    `<g transform="scale(.9)">${pips(n)}</g></g>`;
  return (
    '<ellipse cy="50" rx="50" ry="16" fill="#120318" opacity=".35"/>' +
    '<path d="M0 -54L47 -27V27L0 54L-47 27V-27Z" fill="#D8B98C" stroke="#D8B98C" stroke-width="10" ' +
    'stroke-linejoin="round"/>' +
    face(top, '.84 .485 -.84 .485 0 -27.5', '#FFFDF4') +
    face(left, '.84 .485 0 .97 -25.5 15', '#FBEBD0') +
    face(right, '.84 -.485 0 .97 25.5 15', '#EBD0A6')
  );
}

/** One face of a die, lying flat. */
export const dieFace = (n: number): string =>
  box(62, 62, 14, 'fill="#4E104E" opacity=".5"', 0, 4) +
  box(60, 60, 13, 'fill="#D8B98C"', 0, 2) +
  box(60, 58, 13, 'fill="url(#ivory)"', 0, -1) +
  at(0, -1, pips(n));

/** The dish that the dice lie in when the cup is lifted. */
export const diceDish = (): string =>
  '<ellipse cy="18" rx="196" ry="62" fill="#0E0416" opacity=".5"/>' +
  '<ellipse cy="4" rx="190" ry="66" fill="#5A2110"/><ellipse rx="188" ry="64" fill="url(#brass)"/>' +
  '<ellipse cy="-2" rx="172" ry="55" fill="#6E1338"/><ellipse rx="168" ry="52" fill="url(#btn-red)"/>' +
  '<ellipse rx="168" ry="52" fill="url(#kawung-s)" opacity=".3"/>';

/** The cup in which the dice are shaken, upside down on its dish. */
export function diceCup(): string {
  const side = 'M-84 62L-66 -52Q-62 -74 0 -74Q62 -74 66 -52L84 62Q0 90 -84 62Z';
  const band = (y: number, half: number) =>
    `<path d="M${-half} ${y}Q0 ${y + 20} ${half} ${y}V${y + 13}Q0 ${y + 33} ${-half} ${y + 13}Z" fill="url(#brass)" ` +
    'stroke="#5A2110" stroke-width="1.5"/>';
  return (
    `<path d="${side}" fill="#451518" stroke="#2A0622" stroke-width="5" stroke-linejoin="round"/>` +
    `<path d="${side}" fill="url(#btn-red)"/><path d="${side}" fill="url(#kawung-s)" opacity=".28"/>` +
    '<path d="M-50 -50L-64 52" stroke="#fff" stroke-width="9" stroke-linecap="round" opacity=".3"/>' +
    '<ellipse cy="-58" rx="57" ry="13" fill="#FF9B7A" opacity=".55"/>' +
    band(-34, 68) +
    band(42, 81)
  );
}

const DARKEST = GAMES.dice[3];

/** A bet field of the felt in its own tint, or one that has won. */
export const betField = (w: number, h: number, tint: string): string =>
  box(w - 5, h - 5, 9, `fill="${tint}" opacity=".78"`) +
  box(w - 7, h - 7, 8, `fill="none" stroke="${GAMES.dice[0]}" stroke-opacity=".55" stroke-width="1.5"`);

export const wonBetField = (w: number, h: number): string =>
  box(w + 5, h + 5, 13, 'fill="#FFC23A"') +
  box(w + 1, h + 1, 11, 'fill="#FFF3B0"') +
  box(w - 5, h - 5, 9, 'fill="#B3267F"') +
  box(w - 7, h - 7, 8, 'fill="none" stroke="#FFE9A0" stroke-width="1.5"');

/** What a bet field is tinted with: the felt's darkest, small, big, triples. */
export const BET_TINTS = { plain: mix(DARKEST, '#16051F', 0.15), small: '#1C3F9E', big: '#9E1836', triple: '#0E5A36' };

/** The tray of the bet fields, 872 x 408; a thin rail, as the fields need all the felt. */
export function diceTray(): string {
  const tray = (q: number, a: string) => rect(-436 + q, -228 + q, 872 - 2 * q, 408 - 2 * q, 26 - q * 0.6, a);
  return (
    `<g transform="translate(0 14)">${tray(-4, 'fill="#0E0416" opacity=".5"')}</g>` +
    `<g transform="translate(0 7)">${tray(-2, 'fill="#451518"')}</g>` +
    tray(-2, 'fill="#1E0812"') +
    tray(0, 'fill="url(#wood)"') +
    tray(1.5, 'fill="none" stroke="#F0AA60" stroke-opacity=".7" stroke-width="2"') +
    tray(6.5, 'fill="url(#brass-h)"') +
    tray(9, `fill="${mix(DARKEST, '#0E0416', 0.3)}"`) +
    tray(11, 'fill="url(#felt-dice)"') +
    `<g opacity=".06">${tray(11, 'fill="url(#kawung)"')}</g>`
  );
}
