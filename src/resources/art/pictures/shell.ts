import { card, type Suit } from '../lib/cards';
import { tile } from '../lib/dominoes';
import { kawung } from '../lib/ornaments';
import type { Picture } from '../Picture';

/** Twelve beads, the last ones brightest, round a kawung. */
const spinner = () =>
  Array.from({ length: 12 }, (_, i) => {
    const angle = (i * Math.PI) / 6;
    const [x, y] = [Math.sin(angle) * 24, -Math.cos(angle) * 24];
    return `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="${(2 + i * 0.22).toFixed(1)}" fill="#FFD467" opacity="${(0.15 + i * 0.077).toFixed(2)}"/>`;
  }).join('') + kawung(13, '#FFD467', '#FFF3DA');

const loudspeaker =
  '<circle r="17" fill="url(#btn-amber)"/>' +
  '<circle r="15.5" fill="none" stroke="#fff" stroke-opacity=".6" stroke-width="2"/>' +
  '<path d="M-7 -2L3 -8V8L-7 2Z" fill="#fff"/>' +
  '<path d="M6 -5Q10 0 6 5" stroke="#fff" stroke-width="2.5" fill="none" stroke-linecap="round"/>';

/** The tiles that hop while something loads. */
const LOADING: [number, number][] = [
  [6, 6],
  [5, 3],
  [1, 2],
];

/** The same where cards are played. */
const LOADING_CARDS: [string, Suit][] = [
  ['A', 'spade'],
  ['K', 'heart'],
  ['7', 'diamond'],
];

/** What windows, tips and covers need beside the kit. */
export const pictures: Picture[] = [
  { path: 'kit/spinner', w: 64, h: 64, draw: spinner },
  ...LOADING.map(([a, b]) => ({ path: `loading/tile-${a}-${b}`, w: 79, h: 147, density: 1.5, draw: () => tile(a, b) })),
  ...LOADING_CARDS.map(([rank, suit]) => ({
    ...{ path: `loading/card-${rank}`, w: 90, h: 126 },
    draw: () => card(rank, suit),
  })),
  { path: 'kit/news', w: 38, h: 38, draw: () => loudspeaker },
  {
    path: 'kit/cross',
    w: 44,
    h: 44,
    draw: () => '<path d="M-7 -7L7 7M7 -7L-7 7" stroke="#E9B7C9" stroke-width="4" stroke-linecap="round"/>',
  },
];
