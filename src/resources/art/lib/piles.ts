import { stack } from './money';
import type { ChipKind } from './palette';
import { at } from './svg';
import { bars, bowl, chest, sack } from './treasures';

/** The stacks of each pile: the middle one, left and right of it, and in front of them. */
const PILES: ChipKind[][][] = [
  [['blue', 'red']],
  [['blue', 'red', 'green']],
  [
    ['green', 'red', 'blue', 'red'],
    ['blue', 'green'],
  ],
  [
    ['violet', 'red', 'gold', 'violet'],
    ['red', 'violet', 'red'],
  ],
  [
    ['violet', 'gold', 'night', 'gold', 'violet'],
    ['violet', 'gold', 'violet'],
    ['red', 'violet'],
  ],
  [
    ['gold', 'night', 'gold', 'night', 'gold', 'night'],
    ['night', 'gold', 'night', 'night'],
    ['violet', 'gold', 'night'],
  ],
  [
    ['gold', 'gold', 'night', 'gold', 'gold', 'night', 'gold', 'gold'],
    ['gold', 'night', 'gold', 'gold', 'night', 'gold', 'gold'],
    ['night', 'gold', 'gold', 'night', 'gold', 'gold'],
    ['night', 'gold', 'gold'],
    ['violet', 'night', 'gold'],
  ],
];
const PLACES = [
  [0, 15],
  [-24, 9],
  [25, 9],
  [-13, 24],
  [15, 25],
] as const;

/** What chips can't show any more. */
const TREASURES = [bowl, sack, bars, chest];

/** A pile of chips that grows with what it is worth; the dearest are treasures. */
export function pile(n: number, s = 1): string {
  const stacks = PILES[n - 1];
  if (!stacks) return at(0, -7 * s, TREASURES[n - 1 - PILES.length]!(), s);
  return [1, 2, 0, 3, 4]
    .flatMap((i) => {
      const chips = stacks[i];
      const [x, y] = PLACES[i]!;
      return chips ? at(x * s, y * s, stack(chips, (i === 0 ? 0.8 : i < 3 ? 0.62 : 0.5) * s)) : [];
    })
    .join('');
}

const PICTURE_SCALES = [1.16, 1.18, 1.12, 1.12, 1.06, 1.03, 0.97];

/** The same as a picture of 104 x 96, which small piles fill too. */
export function pilePicture(n: number): string {
  const scale = PICTURE_SCALES[n - 1] ?? 1;
  return at(0, 45 - 39 * scale, pile(n, scale));
}
