/** One playing card: the suit in the high four bits (1 diamond, 2 club, 3 heart, 4 spade), the rank in the low four. */
export type Card = number;

const LOWEST = 2;
export const ACE = 14;

export const suitOf = (card: Card): number => card >> 4;
/** From 2 to 14, the ace. */
export const rankOf = (card: Card): number => card & 0x0f;
export const isCard = (byte: number): boolean =>
  suitOf(byte) >= 1 && suitOf(byte) <= 4 && rankOf(byte) >= LOWEST && rankOf(byte) <= ACE;

/** All 52. */
export const cardDeck: readonly Card[] = Array.from({ length: 0x50 }, (_, byte) => byte).filter(isCard);

/** Cards as a text, as packets and web replies carry a hand. */
export const cardText = (cards: readonly Card[]): string => cards.map((card) => card.toString(16)).join(',');
export const cardsOf = (text: string): Card[] =>
  text.split(',').flatMap((card) => (card ? Number.parseInt(card, 16) : []));
