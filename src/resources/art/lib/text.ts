import { f } from './svg';

type Face = 'Changa One' | 'Nunito';

/** Advance widths of the characters 32 to 126, two digits in base 36 each, in hundredths of the size. */
const WIDTHS: Record<Face, string> = {
  'Changa One':
    '0u0x1e231j2e1u0p0v0v1i1o0s0z0r1e1o1o1o1o1o1o1o1o1o1o0s0s1o1o1o1h2f1p1n1e1t1h1b1o1t0u111n1a291u1r1n1r1q1' +
    'm1e1p1o2a1n1k1n0y1e0y1o1o171l1o1a1o1l101i1o0u0u1k0v2d1o1n1o1o121h101n1g281i1g1h0y160y1o',
  Nunito:
    '0s0q1c1o1o2n230q1212191o0q180q0x1o1o1o1o1o1o1o1o1o1o0q0q1o1o1o1b2n231y1w251p1l22260u111x1l2g23281u281y1' +
    's1r2221341x1r1q120x121o1e131k1p1c1p1j121q1o0r0r1k0x2h1o1n1p1p151d141n1h2e1k1h1c150u151o',
};
const USUAL_WIDTH = 55;

/** How wide a text will be, without a browser to ask. */
export function measure(text: string, size: number, face: Face = 'Changa One'): number {
  const widths = [...text].map((character) => {
    const i = (character.charCodeAt(0) - 32) * 2;
    return Number.parseInt(WIDTHS[face].slice(i, i + 2), 36) || USUAL_WIDTH;
  });
  return (widths.reduce((sum, width) => sum + width, 0) * size) / 100;
}

export interface TitleStyle {
  fill: string;
  /** The colour and the whole width of the outline. */
  stroke?: string;
  sw?: number;
  /** How far the outline's copy under the letters is moved down; 0 for none. */
  drop?: number;
  spacing?: number;
}

/** Letters that belong to a picture, in the display face, centred. All other text is written by the game itself. */
export function title(text: string, x: number, y: number, size: number, style: TitleStyle): string {
  const { fill, stroke, sw = 0, drop = f(size * 0.07), spacing } = style;
  const place =
    `x="${f(x)}" y="${f(y + size * 0.35)}" font-family="Changa One" font-size="${size}" text-anchor="middle"` +
    (spacing ? ` letter-spacing="${spacing}"` : '');
  const write = (look: string) => `<text ${place} ${look}>${text}</text>`;
  const outline = `fill="${stroke}" stroke="${stroke}" stroke-width="${sw}" stroke-linejoin="round"`;
  return (
    (stroke && drop ? write(`${outline} transform="translate(0 ${drop})"`) : '') +
    (stroke ? write(outline) : '') +
    write(`fill="${fill}"`)
  );
}
