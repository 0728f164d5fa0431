import { card, cardFan } from '../lib/cards';
import { crown, spark, star } from '../lib/ornaments';
import { at } from '../lib/svg';
import { countDisc, tick } from '../lib/tableParts';
import type { Picture } from '../Picture';

/** The points of a hand lie on it. */
const pointsDisc =
  '<circle cy="4" r="30" fill="#0E0416" opacity=".4"/><circle r="30" fill="#5A2110"/>' +
  '<circle r="28.5" fill="url(#brass)"/><circle r="23" fill="#2B1866"/><circle r="21.5" fill="url(#card-vindle)"/>';

/** Who has to pay for a call gets it. */
const bomb =
  '<path d="M12 -20Q20 -36 32 -30" fill="none" stroke="#FAD067" stroke-width="5" stroke-linecap="round"/>' +
  '<circle cy="6" r="27" fill="#0E0416"/><circle cy="6" r="25" fill="#35265F"/>' +
  '<ellipse cx="-9" cy="-4" rx="8" ry="6" fill="#fff" opacity=".45"/>' +
  '<rect x="3" y="-27" width="16" height="12" rx="3" transform="rotate(24 11 -21)" fill="#6B5A9E"/>' +
  spark(33, -30, 11);

const cross =
  '<circle r="13" fill="#fff"/><circle r="11" fill="url(#btn-red)"/>' +
  '<path d="M-4 -4L4 4M4 -4L-4 4" fill="none" stroke="#fff" stroke-width="3.5" stroke-linecap="round"/>';

/** Cards on the table, and what came of showing them. */
const shown = (mark: string): string => at(0, -2, cardFan(), 1.1) + at(12, 12, mark, 0.72);

/** What can happen in a hand. */
const CASES: Record<string, () => string> = {
  call: () => at(-7, -3, card('7', 'heart'), 0.28, -12) + at(7, 3, card('7', 'spade'), 0.28, 8),
  openwin: () => shown(tick),
  openlose: () => shown(cross),
  fangpao: () => at(-2, 1, bomb, 0.58),
  zimo: () => at(0, 6, card('A', 'heart'), 0.28) + at(0, -12, crown(), 0.25),
  special: () => shown(star(16, 'fill="url(#brass)" stroke="#7A3F10" stroke-width="2"')),
};

export const pictures: Picture[] = [
  ...Object.entries(CASES).map(([name, draw]) => ({ path: `vindle/case-${name}`, w: 46, h: 46, draw })),
  { path: 'vindle/points', w: 64, h: 70, draw: () => pointsDisc },
  { path: 'vindle/bomb', w: 92, h: 88, draw: () => bomb },
  { path: 'vindle/left-cards', w: 42, h: 42, draw: () => countDisc(20) },
];
