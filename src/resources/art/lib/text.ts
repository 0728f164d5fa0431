import { f } from './svg';

const esc = (s: string) => s.replace(/&/g, '&amp;').replace(/</g, '&lt;');
// advance widths of ASCII 32..126 in 1/100 em (base 36), to fit and place texts without a browser
type Face = 'Changa One' | 'Nunito';
const WIDTHS: Record<Face, string> = {
  'Changa One':
    '0u0x1e231j2e1u0p0v0v1i1o0s0z0r1e1o1o1o1o1o1o1o1o1o1o0s0s1o1o1o1h2f1p1n1e1t1h1b1o1t0u111n1a291u1r1n1r1q1' +
    'm1e1p1o2a1n1k1n0y1e0y1o1o171l1o1a1o1l101i1o0u0u1k0v2d1o1n1o1o121h101n1g281i1g1h0y160y1o',
  Nunito:
    '0s0q1c1o1o2n230q1212191o0q180q0x1o1o1o1o1o1o1o1o1o1o0q0q1o1o1o1b2n231y1w251p1l22260u111x1l2g23281u281y1' +
    's1r2221341x1r1q120x121o1e131k1p1c1p1j121q1o0r0r1k0x2h1o1n1p1p151d141n1h2e1k1h1c150u151o',
};
export const measure = (s: string | number, size: number, font: Face = 'Changa One'): number =>
  ([...String(s)].reduce((w, c) => {
    const i = (c.charCodeAt(0) - 32) * 2;
    return w + (Number.parseInt(WIDTHS[font].slice(i, i + 2), 36) || 55);
  }, 0) *
    size) /
  100;
// display face (titles, buttons, amounts): Changa One; text face: Nunito 800
// (its blank is too narrow between outlined words, so it is written twice)
export interface TextStyle {
  font?: Face;
  weight?: number;
  fill?: string;
  anchor?: 'start' | 'middle' | 'end';
  stroke?: string;
  sw?: number;
  drop?: number;
  ls?: number;
  op?: number;
}
export const title = (s: string | number, x: number, y: number, size: number, o: TextStyle = {}): string =>
  text(String(s).replace(/ /g, '\u00a0\u00a0'), x, y, size, { ...o, font: 'Changa One', weight: 400 });
export function text(
  s: string,
  x: number,
  y: number,
  size: number,
  { font = 'Nunito', weight = 800, fill = '#4A1E2C', anchor = 'middle', stroke, sw = 0, drop, ls, op }: TextStyle = {},
) {
  if (s === '' || s === undefined) return '';
  const base =
    `x="${f(x)}" y="${f(y + size * 0.35)}" font-family="${font}" font-weight="${weight}" font-size="${size}` +
    `" text-anchor="${anchor}"${ls ? ` letter-spacing="${ls}"` : ''}${op ? ` opacity="${op}"` : ''}`;
  let o = '';
  if (stroke) {
    if (drop !== 0)
      o +=
        `<text ${base} fill="${stroke}" stroke="${stroke}" stroke-width="${sw}` +
        `" stroke-linejoin="round" transform="translate(0 ${drop ?? f(size * 0.07)})">${esc(s)}</text>`;
    o += `<text ${base} fill="${stroke}" stroke="${stroke}" stroke-width="${sw}" stroke-linejoin="round">${esc(s)}</text>`;
  }
  return `${o}<text ${base} fill="${fill}">${esc(s)}</text>`;
}
