import { hasPips, isDouble, type LaidTile, pipsOf, type Tile } from '../../../src/shared/domino';
import type { Random } from '../../../src/shared/random';
import { openEnds } from './chain';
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
    .flatMap((card) => hand.waysToLay(card))
    .map((laid) => ({ card: laid.card, cardPos: laid.pos, worth: worth(hand, laid) }));
  moves.sort((a, b) => b.worth - a.worth);
  return moves.length > 1 && random() < ABSENT_MINDED ? moves[1] : moves[0];
}

function worth(hand: LudraHand, laid: LaidTile): number {
  const { card } = laid;
  const after = openEnds([...hand.chain, laid])!;
  const rest = hand.speaker.tiles.filter((tile) => tile !== card);
  const servable = rest.filter((tile) => hasPips(tile, after.head) || hasPips(tile, after.tail)).length;
  return pipsOf(card) + (isDouble(card) ? 5 : 0) + servable * 3;
}
