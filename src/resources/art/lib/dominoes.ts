import { kawung } from './ornaments';
import { mix, PIPS } from './palette';
import { at, box, f, rect, sym } from './svg';

const PP: Record<number, [number, number][]> = {
  1: [[0, 0]],
  2: [
    [-1, -1],
    [1, 1],
  ],
  3: [
    [-1, -1],
    [0, 0],
    [1, 1],
  ],
  4: [
    [-1, -1],
    [1, -1],
    [-1, 1],
    [1, 1],
  ],
  5: [
    [-1, -1],
    [1, -1],
    [0, 0],
    [-1, 1],
    [1, 1],
  ],
  6: [
    [-1, -1],
    [-1, 0],
    [-1, 1],
    [1, -1],
    [1, 0],
    [1, 1],
  ],
};
// pips of one half, centred; lying = the long side of the tile is horizontal (6 turns with it)
export function pips(n: number, lying = false, r = 7.9, g = 17.6): string {
  if (!n) return '';
  return sym(`sym-pips-${n}${lying ? '-lying' : ''}`, () => {
    const [, d] = PIPS[n]!,
      R = r + (n === 1 ? 4 : n < 4 ? 1 : 0);
    return PP[n]!.map(([x, y]) => {
      const [a, b] = lying ? [-y, x] : [x, y];
      return (
        `<g transform="translate(${f(a * g)} ${f(b * g)})"><circle cy="1.3" r="${R}" fill="#fff"/><circle r="${R}` +
        `" fill="${mix(d, '#1C0726', 0.35)}"/><circle cy=".9" r="${f(R - 1)}" fill="url(#pip-${n})"/></g>`
      );
    }).join('');
  });
}
/** Light round a tile that can be played; alone, it marks a possible place. */
export function tileHalo(lying = false): string {
  const [w, h, r] = lying ? [131, 71, 11] : [71, 131, 11];
  return (
    box(w + 22, h + 22, r + 11, 'fill="#FFB02E" opacity=".35"') +
    box(w + 13, h + 13, r + 7, 'fill="#FFD24A" opacity=".75"') +
    box(w + 7, h + 7, r + 4, 'fill="#FFF3B0"')
  );
}
// board and hand tile. a = top (or left) half, b = bottom (or right) half. 71 x 131, or 131 x 71 lying;
// the lowest 8 units are the tile's thickness, always at the bottom of the screen.
export function tile(a: number, b: number, { lying = false, cover = 0, lit = false, back = false } = {}): string {
  const W = lying ? 131 : 71,
    H = lying ? 71 : 131,
    r = 11,
    e = 8,
    fh = H - e,
    q = lying ? 32 : 30.6;
  let s = lit ? tileHalo(lying) : box(W + 2, H, r, 'fill="#0E0416" opacity=".42"', 0, 6);
  s += sym(`sym-tile${back ? '-back' : ''}${lying ? '-lying' : ''}`, () => {
    let t =
      box(W, H, r, 'fill="#4A0F2C"') +
      box(W - 1.6, H - 1.6, r - 0.8, 'fill="#B02F55"') +
      rect(-W / 2 + 0.8, H / 2 - e - 16, W - 1.6, e + 11.6, r - 1, 'fill="#C89E68"');
    if (back)
      return (
        t +
        rect(-W / 2 + 0.8, -H / 2 + 0.8, W - 1.6, fh - 0.8, r - 1, 'fill="url(#btn-red)"') +
        box(W - 14, fh - 14, r - 5, 'fill="none" stroke="#FFD470" stroke-width="2.4"', 0, -e / 2) +
        at(0, -e / 2, kawung(Math.min(W, fh) * 0.34, '#FFE39A'))
      );
    t +=
      rect(-W / 2 + 0.8, -H / 2 + 0.8, W - 1.6, fh - 0.8, r - 1, 'fill="url(#ivory)"') +
      box(W - 4.6, fh - 4, r - 2.6, 'fill="none" stroke="#fff" stroke-width="2.4"', 0, -e / 2 + 0.2);
    t += lying
      ? '<path d="M0 -27.5V19.5" stroke="#CDA772" stroke-width="3.2" stroke-linecap="round"/>' +
        '<path d="M2.2 -27.5V19.5" stroke="#fff" stroke-width="1.4" stroke-linecap="round"/>'
      : '<path d="M-26 -4H26" stroke="#CDA772" stroke-width="3.2" stroke-linecap="round"/>' +
        '<path d="M-26 -1.8H26" stroke="#fff" stroke-width="1.4" stroke-linecap="round"/>';
    return t + at(0, -4, `<circle r="5.4" fill="#8A4A14"/><circle cy="-.5" r="4.6" fill="url(#brass)"/>`);
  });
  if (!back)
    s += lying ? at(-q, -4, pips(a, true)) + at(q, -4, pips(b, true)) : at(0, -4 - q, pips(a)) + at(0, -4 + q, pips(b));
  if (cover) s += box(W, H, r, `fill="#2A0A33" opacity="${cover}"`);
  return `<g>${s}</g>`;
}
// three tiles fanned out, for a hand; s = size of a tile
export const tileFan = (s = 0.2): string =>
  (
    [
      [5, 3, -7, 0, -24],
      [6, 6, 0, -2, -2],
      [2, 4, 7, 0, 20],
    ] as const
  )
    .map(([a, b, x, y, turn]) => at((x * s) / 0.2, (y * s) / 0.2, tile(a, b), s, turn))
    .join('');
