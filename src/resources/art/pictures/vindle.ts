import { spark } from '../lib/ornaments';
import { countDisc } from '../lib/tableParts';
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

export const pictures: Picture[] = [
  { path: 'vindle/points', w: 64, h: 70, draw: () => pointsDisc },
  { path: 'vindle/bomb', w: 92, h: 88, draw: () => bomb },
  { path: 'vindle/left-cards', w: 42, h: 42, draw: () => countDisc(20) },
];
