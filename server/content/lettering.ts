/*
 * Turns words into SVG paths from stored outlines, so pictures need no font. Letters are placed
 * side by side at outline size by their measured widths, then the whole row is scaled and painted.
 */
import { at } from '../../src/resources/art/lib/svg';
import { measure } from '../../src/resources/art/lib/text';
import OUTLINES from './letters.json';

const outlines: Record<string, string> = OUTLINES;
const OUTLINE_SIZE = 100;

export interface Lettering {
  size: number;
  fill: string;
  stroke?: string;
  /** Of the outline, all of it. */
  width?: number;
}

/** Words as shapes, in the game's display face, around (x, y). */
export function lettering(words: string, x: number, y: number, look: Lettering): string {
  const { size, fill, stroke = 'none', width = 0 } = look;
  const scale = size / OUTLINE_SIZE;
  let left = -measure(words, OUTLINE_SIZE) / 2;
  const shapes = [...words].map((letter) => {
    const shape = `<path d="${outlines[letter] ?? ''}" transform="translate(${left.toFixed(1)} 0)"/>`;
    left += measure(letter, OUTLINE_SIZE);
    return shape;
  });
  // About a third of the size moves the letters down, so that y is near their middle instead of
  // their baseline.
  const write = (paint: string, drop = 0) => at(x, y + size * 0.35 + drop, `<g ${paint}>${shapes.join('')}</g>`, scale);
  // The group's scale shrinks strokes too, so the width is divided by it first: 9 at size 50 is
  // written as 18.
  const outline = `fill="${stroke}" stroke="${stroke}" stroke-width="${(width / scale).toFixed(1)}" stroke-linejoin="round"`;
  // The lowered outline goes first as a shadow, then the outline, and the fill last so that the
  // stroke doesn't cover it.
  return (width ? write(outline, size * 0.07) + write(outline) : '') + write(`fill="${fill}"`);
}
