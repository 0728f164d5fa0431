import { OrvelCardType } from '../../../src/protocol/games/orvelCodes';
import { type VindleCardType, VindleRoomDef } from '../../../src/protocol/games/vindleCodes';
import type { Card } from '../../../src/shared/cards';
import { bestHand } from '../orvel/bestHand';

const Kind = VindleRoomDef.cardType;

/** Hands of five rank here as in the poker game, but two pairs and less are nothing special. */
const KINDS: Partial<Record<OrvelCardType, VindleCardType>> = {
  [OrvelCardType.ROYAL_FLUSH]: Kind.VINDLE_STRAIGHT_FLUSH,
  [OrvelCardType.STRAIGHT_FLUSH]: Kind.VINDLE_STRAIGHT_FLUSH,
  [OrvelCardType.FOUR_OF_A_KIND]: Kind.VINDLE_4_OF_A_KIND,
  [OrvelCardType.FULL_HOUSE]: Kind.VINDLE_FULL_HOUSE,
  [OrvelCardType.FLUSH]: Kind.VINDLE_FLUSH,
  [OrvelCardType.STRAIGHT]: Kind.VINDLE_STRAIGHT,
  [OrvelCardType.THREE_OF_A_KIND]: Kind.VINDLE_3_OF_A_KIND,
};

export interface SpecialKind {
  cardType: VindleCardType;
  /** The higher one wins; 0 when the points count. */
  strength: number;
}

/** What five dealt cards are. */
export function specialKindOf(cards: readonly Card[]): SpecialKind {
  const { cardType, strength } = bestHand(cards);
  const kind = KINDS[cardType];
  return kind ? { cardType: kind, strength } : { cardType: Kind.VINDLE_TAEM, strength: 0 };
}
