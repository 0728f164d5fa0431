import { OrvelCardType } from '../../../src/protocol/games/orvelCodes';
import { ACE, type Card, rankOf, suitOf } from '../../../src/shared/cards';

export interface CardHand {
  cardType: OrvelCardType;
  /** At most five, those that make the hand first. */
  cards: Card[];
  /** The higher one wins, equal ones share. */
  strength: number;
}

const HAND = 5;

/** The best hand of five out of up to seven cards. Fewer than five give what they already are. */
export function bestHand(cards: readonly Card[]): CardHand {
  const sorted = [...cards].sort((a, b) => rankOf(b) - rankOf(a));
  const suited = fiveOfASuit(sorted);
  const straightFlush = suited && straightOf(suited);
  if (straightFlush) {
    const isRoyal = rankOf(straightFlush[0]!) === ACE;
    return handOf(isRoyal ? OrvelCardType.ROYAL_FLUSH : OrvelCardType.STRAIGHT_FLUSH, straightFlush);
  }
  const [first, second = []] = ranksTogether(sorted) as [Card[], Card[]?];
  if (first.length === 4) return completed(OrvelCardType.FOUR_OF_A_KIND, first, sorted);
  if (first.length === 3 && second.length > 1) {
    return handOf(OrvelCardType.FULL_HOUSE, [...first, ...second.slice(0, 2)]);
  }
  if (suited) return handOf(OrvelCardType.FLUSH, suited.slice(0, HAND));
  const straight = straightOf(sorted);
  if (straight) return handOf(OrvelCardType.STRAIGHT, straight);
  if (first.length === 3) return completed(OrvelCardType.THREE_OF_A_KIND, first, sorted);
  if (second.length === 2) return completed(OrvelCardType.TWO_PAIRS, [...first, ...second], sorted);
  return completed(first.length === 2 ? OrvelCardType.PAIR : OrvelCardType.HIGH_CARD, first, sorted);
}

function fiveOfASuit(sorted: readonly Card[]): Card[] | undefined {
  const counts = [0, 0, 0, 0, 0];
  for (const card of sorted) counts[suitOf(card)]!++;
  const suit = counts.findIndex((count) => count >= HAND);
  return suit < 0 ? undefined : sorted.filter((card) => suitOf(card) === suit);
}

/** The highest five in a row; the ace also stands below the two. */
function straightOf(sorted: readonly Card[]): Card[] | undefined {
  let row: Card[] = [];
  const lowAce = sorted[0]! && rankOf(sorted[0]!) === ACE ? [sorted[0]!] : [];
  for (const card of [...sorted, ...lowAce]) {
    const gap = row.length > 0 ? (rankOf(row.at(-1)!) - rankOf(card) + ACE - 1) % (ACE - 1) : 1;
    if (gap === 0) continue;
    if (gap > 1) row = [];
    row.push(card);
    if (row.length === HAND) return row;
  }
  return undefined;
}

/** Cards of the same rank, the largest group first. */
function ranksTogether(sorted: readonly Card[]): Card[][] {
  const groups: Card[][] = [];
  for (const card of sorted) {
    const last = groups.at(-1);
    if (last && rankOf(last[0]!) === rankOf(card)) last.push(card);
    else groups.push([card]);
  }
  return groups.sort((a, b) => b.length - a.length);
}

/** What makes the hand, filled up with the highest others. */
function completed(cardType: OrvelCardType, made: readonly Card[], sorted: readonly Card[]): CardHand {
  return handOf(cardType, [...made, ...sorted.filter((card) => !made.includes(card))].slice(0, HAND));
}

function handOf(cardType: OrvelCardType, cards: Card[]): CardHand {
  let strength: number = cardType;
  for (let i = 0; i < HAND; i++) strength = strength * 16 + rankOf(cards[i] ?? 0);
  return { cardType, cards, strength };
}
