import { BET_TINTS, betField, diceCup, diceDish, dieFace, wonBetField } from '../lib/dice';
import type { Picture } from '../Picture';

const INSETS = [12, 12, 12, 12] as const;

/** The dice table's own: faces, the dish and bet fields of any size. */
export const pictures: Picture[] = [
  ...[1, 2, 3, 4, 5, 6].map((n) => ({ path: `dice/${n}`, w: 66, h: 72, draw: () => dieFace(n) })),
  { path: 'dice/dish', w: 396, h: 164, draw: diceDish },
  { path: 'dice/cup', w: 176, h: 172, draw: diceCup },
  ...Object.entries(BET_TINTS).map(([name, tint]) => ({
    path: `dice/field-${name}`,
    w: 48,
    h: 48,
    draw: () => betField(48, 48, tint),
    insets: INSETS,
  })),
  { path: 'dice/field-won', w: 54, h: 54, draw: () => wonBetField(48, 48), insets: [16, 16, 16, 16] },
];
