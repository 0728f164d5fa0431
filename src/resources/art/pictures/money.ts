import { LARGEST_PILE, pilePath } from '../../../shared/chipPile';
import { chip, lyingChip } from '../lib/money';
import { CHIPS, type ChipKind } from '../lib/palette';
import { pilePicture } from '../lib/piles';
import type { Picture } from '../Picture';

const VALUES: [string, ChipKind][] = [
  ['1K', 'ivory'],
  ['5K', 'blue'],
  ['10K', 'green'],
  ['100K', 'red'],
  ['1M', 'violet'],
  ['10M', 'night'],
  ['100M', 'gold'],
];

/**
 * Chips facing the player and lying on the table. A stack is built of lying ones, 8 above each other, every second one
 * the turned kind; under the lowest lies the shadow.
 */
export const pictures: Picture[] = [
  ...VALUES.map(([value, kind]) => ({ path: `chip/${value}`, w: 64, h: 76, draw: () => chip(kind, 30, value) })),
  ...(Object.keys(CHIPS) as ChipKind[]).flatMap((kind): Picture[] => [
    { path: `chip/${kind}`, w: 64, h: 76, draw: () => chip(kind) },
    { path: `chip/${kind}-lying`, w: 64, h: 62, draw: () => lyingChip(kind) },
    { path: `chip/${kind}-lying-turned`, w: 64, h: 62, draw: () => lyingChip(kind, true) },
  ]),
  { path: 'chip/shadow', w: 68, h: 52, draw: () => '<ellipse rx="33" ry="25" fill="#120318" opacity=".42"/>' },
  ...Array.from({ length: LARGEST_PILE }, (_, i) => ({
    path: `texture/package/${pilePath(i + 1)}`,
    w: 104,
    h: 96,
    draw: () => pilePicture(i + 1),
  })),
];
