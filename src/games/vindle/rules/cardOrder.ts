import { ACE, type Card, rankOf, suitOf } from '../../../shared/cards';

/** Aces lead, then the twos; suits of one rank lie side by side. */
const orderOf = (card: Card): number => 4 * (rankOf(card) % ACE || 1) + suitOf(card);

/** As a hand is held: the cheapest card first. */
export const inOrder = (cards: readonly Card[]): Card[] => [...cards].sort((a, b) => orderOf(a) - orderOf(b));
