import type { Card } from '../../../shared/cards';

/** What the server lets the own player do with his cards now. */
export type Offer =
  /** Any of these may answer the card thrown last. */
  | { kind: 'call'; cards: readonly Card[] }
  /** One card, or one of these groups. */
  | { kind: 'discard'; groups: readonly (readonly Card[])[]; suggested: readonly Card[] };

/** What stands out of the hand before the player has touched it. */
export const firstChoice = (offer: Offer): readonly Card[] => (offer.kind === 'call' ? offer.cards : offer.suggested);

/**
 * After a tap on a card. A raised one goes down alone. In a discard, a lowered one comes up with the first group that
 * has it, and everything else goes down; cards for a call are chosen one by one.
 */
export function afterTap(raised: readonly Card[], card: Card, offer: Offer): readonly Card[] {
  if (raised.includes(card)) return raised.filter((other) => other !== card);
  if (offer.kind === 'call') return offer.cards.includes(card) ? [...raised, card] : raised;
  return offer.groups.find((group) => group.includes(card)) ?? [card];
}
