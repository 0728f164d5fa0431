import { card, type Suit } from '../lib/cards';
import type { Picture } from '../Picture';

const SUITS: Suit[] = ['diamond', 'club', 'heart', 'spade'];
const RANKS = ['A', '2', '3', '4', '5', '6', '7', '8', '9', '10', 'J', 'Q', 'K'];

/** All 52 in one piece each, with the shadow: for hands that only show cards and never build them. */
export const pictures: Picture[] = SUITS.flatMap((suit) =>
  RANKS.map((rank, i) => ({ path: `card/${suit}_${i + 1}`, w: 90, h: 126, draw: () => card(rank, suit) })),
);
