import { pips } from './dominoes';
import { GAMES, mix } from './palette';
import { at, box, rect } from './svg';

export function die(a: number, b: number, c: number, s = 1): string {
  // iso cube: a top, b left, c right
  const face = (m: string, n: number, fill: string) =>
    `<g transform="matrix(${m})"><rect x="-30" y="-30" width="60" height="60" rx="9" fill="${fill}"/>` +
    '<rect x="-28" y="-28" width="56" height="56" rx="8" fill="none" stroke="#fff" stroke-opacity=".65" ' +
    `stroke-width="2"/><g transform="scale(.9)">${pips(n)}</g></g>`;
  return (
    `<g transform="scale(${s})"><ellipse cy="50" rx="50" ry="16" fill="#120318" opacity=".35"/>` +
    '<path d="M0 -54L47 -27V27L0 54L-47 27V-27Z" fill="#D8B98C" stroke="#D8B98C" stroke-width="10" ' +
    `stroke-linejoin="round"/>${face('.84 .485 -.84 .485 0 -27.5', a, '#FFFDF4')}` +
    `${face('.84 .485 0 .97 -25.5 15', b, '#FBEBD0')}${face('.84 -.485 0 .97 25.5 15', c, '#EBD0A6')}</g>`
  );
}
// one face of a die, flat
export const dieFace = (n: number, s = 1): string =>
  `<g transform="scale(${s})">${box(62, 62, 14, 'fill="#4E104E" opacity=".5"', 0, 4)}` +
  `${box(60, 60, 13, 'fill="#D8B98C"', 0, 2)}${box(60, 58, 13, 'fill="url(#ivory)"', 0, -1)}` +
  `${at(0, -1, pips(n))}</g>`;
// the bamboo cup, lifted, and the dish with the three dice
export function diceDish(a: number, b: number, c: number): string {
  return (
    '<circle r="230" fill="url(#glow-lantern)" opacity=".9"/>' +
    '<ellipse cy="54" rx="196" ry="62" fill="#0E0416" opacity=".5"/>' +
    '<ellipse cy="40" rx="190" ry="66" fill="#5A2110"/><ellipse cy="36" rx="188" ry="64" fill="url(#brass)"/>' +
    '<ellipse cy="34" rx="172" ry="55" fill="#6E1338"/>' +
    '<ellipse cy="36" rx="168" ry="52" fill="url(#btn-red)"/>' +
    '<ellipse cy="36" rx="168" ry="52" fill="url(#kawung-s)" opacity=".3"/>' +
    at(-86, 8, dieFace(a, 1.16), 1, -9) +
    at(0, 22, dieFace(b, 1.16), 1, 5) +
    at(88, 6, dieFace(c, 1.16), 1, 12)
  );
}

/** The tray of the bet fields, 872 x 408; a thin rail, as the fields need all the felt. */
export function diceTray(): string {
  const darkest = GAMES.dice[3];
  const tray = (q: number, a: string) => rect(-436 + q, -228 + q, 872 - 2 * q, 408 - 2 * q, 26 - q * 0.6, a);
  return (
    `<g transform="translate(0 14)">${tray(-4, 'fill="#0E0416" opacity=".5"')}</g>` +
    `<g transform="translate(0 7)">${tray(-2, 'fill="#451518"')}</g>` +
    tray(-2, 'fill="#1E0812"') +
    tray(0, 'fill="url(#wood)"') +
    tray(1.5, 'fill="none" stroke="#F0AA60" stroke-opacity=".7" stroke-width="2"') +
    tray(6.5, 'fill="url(#brass-h)"') +
    tray(9, `fill="${mix(darkest, '#0E0416', 0.3)}"`) +
    tray(11, 'fill="url(#felt-dice)"') +
    `<g opacity=".06">${tray(11, 'fill="url(#kawung)"')}</g>`
  );
}
