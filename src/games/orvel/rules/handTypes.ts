import { OrvelCardType } from '../../../protocol/games/orvelCodes';
import { rankOf } from '../../../shared/cards';

interface HandType {
  /** Its name's key among the texts `cardType`. */
  text: string;
  /** The clip that calls it out over a seat; lesser hands have none. */
  clip?: string;
  /** How many of the best five make it; the others only decide between equals. */
  made: number;
}

const TYPES: Readonly<Record<number, HandType>> = {
  [OrvelCardType.ROYAL_FLUSH]: { text: 'royalFlush', clip: 'Royal flush', made: 5 },
  [OrvelCardType.STRAIGHT_FLUSH]: { text: 'straightFlush', clip: 'Straight flush', made: 5 },
  [OrvelCardType.FOUR_OF_A_KIND]: { text: 'fourKind', clip: 'Quad', made: 5 },
  [OrvelCardType.FULL_HOUSE]: { text: 'fullHouse', clip: 'Full house', made: 5 },
  [OrvelCardType.FLUSH]: { text: 'orvel_flush', clip: 'Flush', made: 5 },
  [OrvelCardType.STRAIGHT]: { text: 'orvel_straight', clip: 'Straight', made: 5 },
  [OrvelCardType.THREE_OF_A_KIND]: { text: 'threeKind', clip: 'Set', made: 3 },
  [OrvelCardType.TWO_PAIRS]: { text: 'twoPair', made: 4 },
  [OrvelCardType.PAIR]: { text: 'pair', made: 2 },
  [OrvelCardType.HIGH_CARD]: { text: 'highCard', made: 0 },
};

export const handType = (cardType: number): HandType | undefined => TYPES[cardType];

/** Of the best five, those that make the hand; they come first. */
export const madeOf = (cardType: number, best: readonly number[]): readonly number[] =>
  best.slice(0, handType(cardType)?.made ?? 0);

const LETTERS: Readonly<Record<number, string>> = { 11: 'J', 12: 'Q', 13: 'K', 14: 'A' };

/** The ranks of a hand as players write them. */
export const ranksOf = (cards: readonly number[]): string =>
  cards.map((card) => LETTERS[rankOf(card)] ?? String(rankOf(card))).join(' ');
