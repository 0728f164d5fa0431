/*
 * Draws the parts of two betting tables as SVG strings: fields, plates and a bulb sign for one,
 * and the board for three dice. For the board, diceFields takes each field's place and size from
 * the shared layout, and its kind picks the tint and the drawing from LOOKS. That table leads to
 * the small functions above it, which draw round the middle of their field.
 */
import type { DiceField } from '../../../shared/diceBoard';
import { BET_TINTS, betField, dieFace } from './dice';
import { lacquer } from './frames';
import { GAMES } from './palette';
import { at, box } from './svg';
import { title } from './text';

/**
 * Taken by position, so the order of the shades in the palette matters: the first and the fourth.
 */
const [LIGHT, , , DARKEST] = GAMES.hundred;

/** A field of the felt for the chips on one of the four hands. */
export const handField = (w: number, h: number): string =>
  box(w, h, 18, `fill="${DARKEST}" opacity=".55"`) +
  box(w - 4, h - 4, 16, `fill="none" stroke="${LIGHT}" stroke-opacity=".6" stroke-width="2"`);

/** Lies over a field that has won; what is on the field stays in sight. */
export const litFrame = (w: number, h: number): string =>
  box(w - 6, h - 6, 12, 'fill="#FFF3B0" opacity=".22"') +
  box(w + 1, h + 1, 14, 'fill="none" stroke="#FFB02E" stroke-opacity=".55" stroke-width="9"') +
  box(w - 2, h - 2, 12, 'fill="none" stroke="#FFC23A" stroke-width="5"') +
  box(w - 3, h - 3, 12, 'fill="none" stroke="#FFF9D8" stroke-width="2"');

export const jackpotPlate = (): string =>
  box(214, 62, 22, 'fill="#1C0726" opacity=".4"', 0, 5) +
  box(214, 60, 22, 'fill="#5A2110"') +
  box(211, 57, 21, 'fill="url(#brass)"') +
  box(201, 47, 16, 'fill="#570A28"') +
  box(199, 45, 15, 'fill="url(#btn-red)"') +
  title('JACKPOT', 0, -14, 15, { fill: '#FFE9C2', spacing: 1.5 });

/** A room's jackpot between two rows of bulbs; every other one burns, `turn` says which. */
export function bulbSign(turn: 0 | 1): string {
  const bulbs = [-26, 26].flatMap((y) =>
    Array.from({ length: 11 }, (_, i) => {
      // With turn 0 the six even bulbs of a row burn, with turn 1 the five odd ones; switching
      // between the two makes the light jump.
      const isLit = (i + turn) % 2 === 0;
      const glow = isLit ? '<circle r="10" fill="url(#glow-lantern)"/>' : '';
      return at(-90 + i * 18, y, `${glow}<circle r="4" fill="${isLit ? '#FFF9D8' : '#C0622A'}"/>`);
    }),
  );
  return (
    box(206, 66, 18, 'fill="#5A2110"') +
    box(203, 63, 17, 'fill="url(#brass)"') +
    box(196, 56, 13, 'fill="#570A28"') +
    box(194, 54, 12, 'fill="url(#btn-red)"') +
    bulbs.join('')
  );
}

export const ownPlate = (): string => lacquer(196, 62, 20);

export const tick = (): string =>
  '<circle r="13" fill="#fff"/><circle r="11" fill="url(#btn-green)"/>' +
  '<path d="M-5 0L-1.5 4L5.5 -4" fill="none" stroke="#fff" stroke-width="3.5" stroke-linecap="round" ' +
  'stroke-linejoin="round"/>';

/**
 * Only the value 4 means the low half; any other gives the high one, and LOOKS makes the same test
 * for the tint. The ranges leave out 3 and 18, which three dice reach only as triples.
 */
function half({ value }: DiceField): string {
  const [name, from, outline] = value === 4 ? ['KECIL', '4 - 10', '#132A68'] : ['BESAR', '11 - 17', '#570A28'];
  return (
    title(name, 0, -43, 36, { fill: '#fff', stroke: outline, sw: 6 }) +
    title(from, 0, -10, 26, { fill: '#FFE08A', stroke: outline, sw: 4.5 })
  );
}

/** Above the place for the own bet. */
const triple = ({ value }: DiceField): string =>
  [
    [0, -21],
    [-14, 4],
    [14, 4],
  ]
    .map(([x, y]) => at(x!, y!, dieFace(value), 0.4))
    .join('');

const anyTriple = (): string =>
  title('SEMUA TRIPLE', 0, -16, 25, { fill: '#fff', stroke: '#0C4630', sw: 4.5 }) +
  [1, 2, 3, 4, 5, 6].map((face) => at(-125 + face * 36, 18, dieFace(face), 0.42)).join('');

/**
 * The colour changes at 11, the same border as between the two halves.
 */
const total = ({ value }: DiceField): string =>
  title(String(value), -26, 0, 39, { fill: value < 11 ? '#CFE6FF' : '#FFD3C8', stroke: '#2A0A33', sw: 5 });

/**
 * The meaning of value hangs on the kind: a face for triple and single, a sum for total, a mark
 * for half. Record asks for an entry for every kind, so a new one won't compile until it has a
 * look.
 */
const LOOKS: Record<DiceField['kind'], { tint(field: DiceField): string; draw(field: DiceField): string }> = {
  half: { tint: ({ value }) => (value === 4 ? BET_TINTS.small : BET_TINTS.big), draw: half },
  triple: { tint: () => BET_TINTS.triple, draw: triple },
  anyTriple: { tint: () => BET_TINTS.triple, draw: anyTriple },
  total: { tint: () => BET_TINTS.plain, draw: total },
  single: { tint: () => BET_TINTS.plain, draw: ({ value }) => at(-32, 0, dieFace(value), 0.74) },
};

/** Everything that can be bet on with three dice. */
export const diceFields = (fields: readonly DiceField[], middle: number): string =>
  fields
    .map((field) => {
      const { tint, draw } = LOOKS[field.kind];
      // The layout counts y upwards and SVG downwards, hence the subtraction: with middle 100, a
      // field at 30 lands at 70.
      return at(field.x, middle - field.y, betField(field.width, field.height, tint(field)) + draw(field));
    })
    .join('');
