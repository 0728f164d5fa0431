/*
 * Makes a card at the given place, binds its value and only then lets it show itself.
 */
import type { NodeOptions } from '../../engine';
import type { Card } from '../../shared/cards';
import { type Poker, poker } from '../../table/cards/Poker';

export function openPoker(value: Card, place?: NodeOptions): Poker {
  const card = poker(place);
  card.bindData(value);
  card.showPokerInfo();
  return card;
}
