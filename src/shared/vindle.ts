import { ACE, type Card, rankOf, suitOf } from './cards';

/** Cards that each player gets. */
export const VINDLE_HAND = 5;

/** An ace is worth 1, a picture 10. */
const pointsOf = (card: Card): number => (rankOf(card) === ACE ? 1 : Math.min(10, rankOf(card)));

/** The points of a hand; the fewest win. */
export const taemOf = (cards: readonly Card[]): number => cards.reduce((sum, card) => sum + pointsOf(card), 0);

const placeOf = (card: Card): number => suitOf(card) + (rankOf(card) === ACE ? 0 : (rankOf(card) - 1) * 4);

/** As a hand is held: aces first, then from the twos to the kings, cards of one rank by suit. */
export const inOrder = (cards: readonly Card[]): Card[] => [...cards].sort((a, b) => placeOf(a) - placeOf(b));

/** Only cards of one rank may be thrown together. */
export const isThrowable = (cards: readonly Card[]): boolean =>
  cards.length > 0 && cards.every((card) => rankOf(card) === rankOf(cards[0]!)) && new Set(cards).size === cards.length;

/** Cards of a hand by rank, in the order of the hand. */
export function ranksOf(hand: readonly Card[]): Card[][] {
  const groups = new Map<number, Card[]>();
  for (const card of inOrder(hand)) groups.set(rankOf(card), [...(groups.get(rankOf(card)) ?? []), card]);
  return [...groups.values()];
}

/** What can be thrown at once beside single cards. */
export const multiSetsOf = (hand: readonly Card[]): Card[][] => ranksOf(hand).filter((cards) => cards.length > 1);

/** The throw that takes most points off a hand; of equal ones that with the highest rank. */
export const suggestOf = (hand: readonly Card[]): Card[] =>
  ranksOf(hand).reduce((best, cards) => (taemOf(cards) >= taemOf(best) ? cards : best), []);

/** What somebody may answer to the cards thrown before his turn, without taking one. */
export const callCardsOf = (hand: readonly Card[], thrown: readonly Card[]): Card[] =>
  hand.filter((card) => thrown.length > 0 && rankOf(card) === rankOf(thrown[0]!));
