import { isDouble, pipsOf, type Tile } from '../../../src/shared/domino';
import type { Random } from '../../../src/shared/random';
import { fittingEnds, has, linkAt, openEnds } from './chain';
import type { LudraHand } from './LudraHand';

export interface LudraMove {
  card: Tile;
  cardPos: number;
}

/** How often a player doesn't see the best move. */
const ABSENT_MINDED = 0.18;

/** Gets rid of doubles and heavy tiles, and keeps numbers open that he can serve himself. */
export function botMove(hand: LudraHand, random: Random): LudraMove | undefined {
  const moves = hand
    .playableTiles()
    .flatMap((card) =>
      fittingEnds(hand.chain, card).map((cardPos) => ({ card, cardPos, worth: worth(hand, card, cardPos) })),
    );
  moves.sort((a, b) => b.worth - a.worth);
  return moves.length > 1 && random() < ABSENT_MINDED ? moves[1] : moves[0];
}

function worth(hand: LudraHand, card: Tile, cardPos: number): number {
  const after = openEnds([...hand.chain, linkAt(hand.chain, card, cardPos)])!;
  const rest = hand.speaker.tiles.filter((tile) => tile !== card);
  const servable = rest.filter((tile) => has(tile, after.head) || has(tile, after.tail)).length;
  return pipsOf(card) + (isDouble(card) ? 5 : 0) + servable * 3;
}
