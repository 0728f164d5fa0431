import { kawung } from './ornaments';
import { mix, PIPS } from './palette';
import { at, box, f, rect, sym } from './svg';

/** Where the pips of each number stand, in columns and rows from the middle. */
const PLACES: Record<number, string> = {
  1: '0,0',
  2: '-1,-1 1,1',
  3: '-1,-1 0,0 1,1',
  4: '-1,-1 1,-1 -1,1 1,1',
  5: '-1,-1 1,-1 0,0 -1,1 1,1',
  6: '-1,-1 -1,0 -1,1 1,-1 1,0 1,1',
};
const PITCH = 17.6;
const pipRadius = (n: number) => 7.9 + (n === 1 ? 4 : n < 4 ? 1 : 0);

/** The pips of one half around its middle; on a lying tile they are turned with it. */
export function pips(n: number, lying = false): string {
  if (!n) return '';
  return sym(`sym-pips-${n}${lying ? '-lying' : ''}`, () => {
    const r = pipRadius(n);
    const edge = mix(PIPS[n]![1], '#1C0726', 0.35);
    const pip =
      `<circle cy="1.3" r="${r}" fill="#fff"/><circle r="${r}" fill="${edge}"/>` +
      `<circle cy=".9" r="${f(r - 1)}" fill="url(#pip-${n})"/>`;
    const places = PLACES[n]!.split(' ').map((place) => place.split(',').map(Number) as [number, number]);
    return places.map(([x, y]) => (lying ? at(-y * PITCH, x * PITCH, pip) : at(x * PITCH, y * PITCH, pip))).join('');
  });
}

const RADIUS = 11;
/** The lowest part of a tile is its side, which is always at the bottom of the screen. */
const THICKNESS = 8;
const sizeOf = (lying: boolean): [number, number] => (lying ? [131, 71] : [71, 131]);

/** Light round a tile that can be played; alone, it marks a possible place. */
export function tileHalo(lying = false): string {
  const [w, h] = sizeOf(lying);
  return (
    box(w + 22, h + 22, RADIUS + 11, 'fill="#FFB02E" opacity=".35"') +
    box(w + 13, h + 13, RADIUS + 7, 'fill="#FFD24A" opacity=".75"') +
    box(w + 7, h + 7, RADIUS + 4, 'fill="#FFF3B0"')
  );
}

const shadow = ([w, h]: [number, number]) => box(w + 2, h, RADIUS, 'fill="#0E0416" opacity=".42"', 0, 6);

/** The tile's side and the ground for its face. */
function body([w, h]: [number, number], face: string): string {
  const [x, y] = [-w / 2 + 0.8, -h / 2 + 0.8];
  return (
    box(w, h, RADIUS, 'fill="#4A0F2C"') +
    box(w - 1.6, h - 1.6, RADIUS - 0.8, 'fill="#B02F55"') +
    rect(x, h / 2 - THICKNESS - 16, w - 1.6, THICKNESS + 11.6, RADIUS - 1, 'fill="#C89E68"') +
    rect(x, y, w - 1.6, h - THICKNESS - 0.8, RADIUS - 1, `fill="url(#${face})"`)
  );
}

/** A tile face down. */
export function tileBack(lying = false): string {
  const size = sizeOf(lying);
  const [w, h] = [size[0], size[1] - THICKNESS];
  return (
    shadow(size) +
    body(size, 'btn-red') +
    box(w - 14, h - 14, RADIUS - 5, 'fill="none" stroke="#FFD470" stroke-width="2.4"', 0, -THICKNESS / 2) +
    at(0, -THICKNESS / 2, kawung(Math.min(w, h) * 0.34, '#FFE39A'))
  );
}

const groove = (line: string, light: string) =>
  `<path d="${line}" stroke="#CDA772" stroke-width="3.2" stroke-linecap="round"/>` +
  `<path d="${light}" stroke="#fff" stroke-width="1.4" stroke-linecap="round"/>` +
  at(0, -4, '<circle r="5.4" fill="#8A4A14"/><circle cy="-.5" r="4.6" fill="url(#brass)"/>');

function blank(lying: boolean): string {
  const size = sizeOf(lying);
  const [w, h] = size;
  return (
    body(size, 'ivory') +
    box(w - 4.6, h - THICKNESS - 4, RADIUS - 2.6, 'fill="none" stroke="#fff" stroke-width="2.4"', 0, -3.8) +
    (lying ? groove('M0 -27.5V19.5', 'M2.2 -27.5V19.5') : groove('M-26 -4H26', 'M-26 -1.8H26'))
  );
}

/** A tile with its upper (or left) and its lower (or right) number: 71 x 131, or 131 x 71 lying. */
export const tile = (a: number, b: number, lying = false): string =>
  shadow(sizeOf(lying)) +
  sym(`sym-tile${lying ? '-lying' : ''}`, () => blank(lying)) +
  (lying ? at(-32, -4, pips(a, true)) + at(32, -4, pips(b, true)) : at(0, -34.6, pips(a)) + at(0, 26.6, pips(b)));

/** Three tiles as a hand holds them. */
export const tileFan = (): string =>
  at(-7, 0, tile(5, 3), 0.2, -24) + at(0, -2, tile(6, 6), 0.2, -2) + at(7, 0, tile(2, 4), 0.2, 20);
