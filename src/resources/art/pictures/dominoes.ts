import { pips, tile, tileBack, tileHalo } from '../lib/dominoes';
import { box, rect } from '../lib/svg';
import type { Picture } from '../Picture';

const POINTS = [1, 2, 3, 4, 5, 6];

const both = (path: string, [w, h]: [number, number], draw: (lying: boolean) => string): Picture[] => [
  { path, w, h, draw: () => draw(false) },
  { path: `${path}-lying`, w: h, h: w, draw: () => draw(true) },
];

/**
 * A tile is 71 x 131, or 131 x 71 lying, and its picture 79 x 147 with the shadow. The halves' points stand 30.6 above
 * and below a middle that lies 4 above the tile's; on lying tiles 32 left and right of it.
 */
export const pictures: Picture[] = [
  ...both('domino_card/tile', [79, 147], (lying) => tile(0, 0, lying)),
  ...both('domino_card/back', [79, 147], tileBack),
  ...both('domino_card/halo', [95, 155], tileHalo),
  ...both('domino_card/cover', [71, 131], (lying) =>
    lying ? box(131, 71, 11, 'fill="#2A0A33" opacity=".5"') : box(71, 131, 11, 'fill="#2A0A33" opacity=".5"'),
  ),
  ...POINTS.map((n) => ({ path: `domino_card/card_point_${n}`, w: 58, h: 58, draw: () => pips(n) })),
  ...POINTS.map((n) => ({ path: `domino_card/card_point_${n}-lying`, w: 58, h: 58, draw: () => pips(n, true) })),
  ...[0, ...POINTS].map((n) => ({
    path: `texture/package/ludra_pass_card/room_count_card_${n}`,
    w: 32,
    h: 34,
    draw: () => small(n),
  })),
];

/** One half of a tile, as a sign for its number. */
const small = (n: number) =>
  rect(-14.5, -13, 29, 29, 7, 'fill="#8A5A3A"') +
  rect(-14.5, -14.5, 29, 28, 7, 'fill="url(#ivory)"') +
  `<g transform="scale(.46)">${pips(n)}</g>`;
