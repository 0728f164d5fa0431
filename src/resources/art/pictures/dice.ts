import { diceCup, diceDish, dieFace } from '../lib/dice';
import type { Picture } from '../Picture';

/** The dice table's own: faces, the dish and the cup. */
export const pictures: Picture[] = [
  ...[1, 2, 3, 4, 5, 6].map((n) => ({ path: `dice/${n}`, w: 66, h: 72, draw: () => dieFace(n) })),
  { path: 'dice/dish', w: 396, h: 164, draw: diceDish },
  { path: 'dice/cup', w: 176, h: 172, draw: diceCup },
];
