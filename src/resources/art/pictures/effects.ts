import { emoji } from '../lib/emoji';
import { star } from '../lib/ornaments';
import { measure, title } from '../lib/text';
import type { Picture } from '../Picture';

/** Calls that fly over a table. They belong to the moving picture around them; all other text is live. */
const WORDS: [path: string, words: string, size: number][] = [
  ['six-devil', 'Six Devil', 54],
  ['twin-cards', 'Twin Cards', 54],
  ['small-cards', 'Small Cards', 54],
  ['big-cards', 'Big Cards', 54],
  ['korrin', 'Korrin!', 54],
  ['set', 'Set', 62],
  ['straight', 'Straight', 62],
  ['flush', 'Flush', 62],
  ['full-house', 'Full House', 62],
  ['quad', 'Quad', 62],
  ['straight-flush', 'Straight Flush', 62],
  ['royal-flush', 'Royal Flush', 66],
  ['start', 'Mulai!', 66],
  ['open', 'Buka!', 54],
  ['gone-out', 'Habis!', 54],
  ['bomb', 'Bom!', 54],
  ['special', 'Kartu Spesial!', 46],
  ['won', 'Menang!', 62],
  ['jackpot', 'Jackpot!', 62],
  ['lost', 'Kalah', 54],
  ['all-in', 'ALL IN', 38],
];

const word = ([path, words, size]: (typeof WORDS)[number]): Picture => {
  const written = words.replaceAll(' ', '\u00a0\u00a0');
  const fill = path === 'lost' ? '#CFC3E6' : 'url(#gold-text)';
  return {
    path: `words/${path}`,
    w: Math.ceil(measure(written, size)) + 24,
    h: Math.ceil(size * 1.3) + 8,
    draw: () => title(written, 0, -2, size, { fill, stroke: '#2A0622', sw: size * 0.16 }),
  };
};

const ring = (colour: string) =>
  `<circle r="43" fill="none" stroke="${colour}" stroke-width="14" opacity=".25"/>` +
  `<circle r="42" fill="none" stroke="${colour}" stroke-width="8" opacity=".5"/>` +
  '<circle r="41" fill="none" stroke="#FFFBE0" stroke-width="3.5"/>';

export const pictures: Picture[] = [
  ...WORDS.map(word),
  { path: 'effect/finger', w: 72, h: 72, draw: () => emoji('backhand-index-pointing-up-medium-light', 70) },
  { path: 'effect/collision', w: 120, h: 120, draw: () => emoji('collision', 116) },
  { path: 'effect/star', w: 44, h: 44, draw: () => star(20) },
  { path: 'effect/ring', w: 104, h: 104, draw: () => ring('#FFC23A') },
  { path: 'effect/puff', w: 40, h: 40, density: 1, draw: () => '<circle r="19" fill="url(#glow-white)"/>' },
  { path: 'effect/dot', w: 14, h: 14, draw: () => '<circle r="6" fill="#2A0622"/><circle r="5" fill="#FFD467"/>' },
  {
    path: 'effect/bulb',
    w: 24,
    h: 24,
    draw: () => '<circle r="12" fill="url(#glow-lantern)"/><circle r="6" fill="#FFF6C8"/>',
  },
];
