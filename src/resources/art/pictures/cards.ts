import { blankCard, type Court, cardBack, cardHalo, court, rankSign, type Suit, suitSign } from '../lib/cards';
import { box } from '../lib/svg';
import type { Picture } from '../Picture';

const SUITS: [string, Suit][] = [
  ['red_diamond', 'diamond'],
  ['black_club', 'club'],
  ['red_heart', 'heart'],
  ['black_spade', 'spade'],
];
const RANKS = ['A', '2', '3', '4', '5', '6', '7', '8', '9', '10', 'J', 'Q', 'K'];
const COURTS: [number, Court][] = [
  [11, 'J'],
  [12, 'Q'],
  [13, 'K'],
];
const INKS: [string, Suit][] = [
  ['red', 'heart'],
  ['black', 'spade'],
];

/** Where a card will lie on the felt. */
const place = box(
  84,
  116,
  10,
  'fill="#2A0622" fill-opacity=".22" stroke="#FFD1D8" stroke-opacity=".4" stroke-width="2.5" stroke-dasharray="7 6"',
);

/**
 * A card is 84 x 116, its picture 90 x 126 with the shadow. On it, from its middle, y down: the rank at (-25, -37), the
 * small suit at (-25, -10), the big suit at (13, 21) or the court picture at (11, 11).
 */
export const pictures: Picture[] = [
  { path: 'card/face', w: 90, h: 126, draw: blankCard },
  { path: 'card/back', w: 90, h: 126, draw: cardBack },
  { path: 'card/halo', w: 102, h: 134, draw: cardHalo },
  { path: 'card/cover', w: 84, h: 116, draw: () => box(84, 116, 10, 'fill="#2A0A33" opacity=".5"') },
  { path: 'card/place', w: 90, h: 122, draw: () => place },
  ...SUITS.flatMap(([name, k]): Picture[] => [
    { path: `card/card_variety_small_${name}`, w: 22, h: 22, draw: () => suitSign(k, 20) },
    { path: `card/card_variety_big_${name}`, w: 56, h: 56, draw: () => suitSign(k, 54) },
    ...COURTS.map(([n, rank]) => ({
      path: `card/card_variety_big_${name}_${n}`,
      w: 56,
      h: 90,
      draw: () => court(rank, k),
    })),
  ]),
  ...INKS.flatMap(([ink, k]) =>
    RANKS.map((rank, i) => ({
      path: `card/card_value_big_${ink}_${i + 1}`,
      w: 38,
      h: 34,
      draw: () => rankSign(rank, k),
    })),
  ),
];
