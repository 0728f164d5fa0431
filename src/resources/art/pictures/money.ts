import { LARGEST_PILE, pilePath } from '../../../shared/chipPile';
import { chip, lyingChip } from '../lib/money';
import { CHIPS, type ChipKind } from '../lib/palette';
import { pilePicture } from '../lib/piles';
import type { Picture } from '../Picture';

/**
 * Chips facing the player and lying on the table. A stack is built of lying ones, 8 above each other, every second one
 * the turned kind.
 */
export const pictures: Picture[] = [
  ...(Object.keys(CHIPS) as ChipKind[]).flatMap((kind): Picture[] => [
    { path: `chip/${kind}`, w: 64, h: 76, draw: () => chip(kind) },
    { path: `chip/${kind}-lying`, w: 64, h: 62, draw: () => lyingChip(kind) },
    { path: `chip/${kind}-lying-turned`, w: 64, h: 62, draw: () => lyingChip(kind, true) },
  ]),
  ...Array.from({ length: LARGEST_PILE }, (_, i) => ({
    path: `texture/package/${pilePath(i + 1)}`,
    w: 104,
    h: 96,
    draw: () => pilePicture(i + 1),
  })),
];
