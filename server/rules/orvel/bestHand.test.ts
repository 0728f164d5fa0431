/*
 * Checks the search for the best hand in two ways: against written examples of each type, and
 * against a slow count over random deals. The slow way tries every choice of five and ranks it
 * with code of its own, so that an error in the rules can't hide in both. Strengths are compared
 * by sign only, as their size has no counterpart there.
 */
import { expect, test } from 'vitest';
import { OrvelCardType } from '../../../src/protocol/games/orvelCodes';
import { type Card, cardDeck, rankOf, suitOf } from '../../../src/shared/cards';
import { seededRandom, shuffled } from '../../../src/shared/random';
import { bestHand } from './bestHand';

/**
 * The place in the text is the code: the blanks fill the unused 0 here, and 0 and 1 among the
 * ranks.
 */
const SUITS = ' dchs';
const RANKS = '  23456789TJQKA';
const cards = (text: string): Card[] =>
  text.split(' ').map((card) => (SUITS.indexOf(card[1]!) << 4) | RANKS.indexOf(card[0]!));
const written = (hand: readonly Card[]) => hand.map((card) => RANKS[rankOf(card)]! + SUITS[suitOf(card)]).join(' ');

// Cards of equal rank are expected in the order in which they were held. Some rows hold a trap: an
// ace below the two, two threes of a kind that make one full house, a sixth heart, a third pair
// that loses to a higher single card.
test.each([
  ['ROYAL_FLUSH', '2d As Ks Qs Js Ts 9s', 'As Ks Qs Js Ts'],
  ['STRAIGHT_FLUSH', 'Ah 2s 3s 4s 5s As Kd', '5s 4s 3s 2s As'],
  ['FOUR_OF_A_KIND', '9d 9c 9h 9s Kd Kc 2h', '9d 9c 9h 9s Kd'],
  ['FULL_HOUSE', '9d 9c 9h Ks Kd Kc 2h', 'Ks Kd Kc 9d 9c'],
  ['FLUSH', '2h 9h 4h Kh 7h 3h Ad', 'Kh 9h 7h 4h 3h'],
  ['STRAIGHT', 'Ad Kc 5h 4s 3d 2c 2h', '5h 4s 3d 2c Ad'],
  ['STRAIGHT', '6d 7c 8h 9s Td Jc Jh', 'Jc Td 9s 8h 7c'],
  ['THREE_OF_A_KIND', '7d 7c 7h As Kd 2c 3h', '7d 7c 7h As Kd'],
  ['TWO_PAIRS', '7d 7c Kh Ks 5d 5c 6h', 'Kh Ks 7d 7c 6h'],
  ['PAIR', '2d 2c', '2d 2c'],
  ['HIGH_CARD', 'Qd Kc Ah 2s 3d 9c 7h', 'Ah Kc Qd 9c 7h'],
] as const)('%s of %s', (type, held, five) => {
  const hand = bestHand(cards(held));
  expect([hand.cardType, written(hand.cards)]).toEqual([OrvelCardType[type], five]);
});

test('of any seven cards the best of all 21 choices is found', () => {
  const random = seededRandom(5);
  for (let deal = 0; deal < 4000; deal++) {
    const held = shuffled(cardDeck, random).slice(0, 7);
    const best = choices(held).reduce((one, other) => (compare(plainWorth(one), plainWorth(other)) < 0 ? other : one));
    const found = bestHand(held);
    // The ranks are compared and not the cards, since different suits can make equally good hands.
    expect(compare(plainWorth(found.cards), plainWorth(best)), written(held)).toBe(0);
    // The type codes are expected in steps of ten, in the order of plainWorth.
    expect(found.cardType).toBe(plainWorth(best)[0]! * 10);
  }
});

test('two hands compare as their cards do', () => {
  const random = seededRandom(6);
  for (let deal = 0; deal < 4000; deal++) {
    const table = shuffled(cardDeck, random);
    // Cards 2 to 6 are shared and each side has two of its own, as at a table; ties occur too.
    const [one, other] = [bestHand(table.slice(0, 7)), bestHand([...table.slice(2, 7), ...table.slice(7, 9)])];
    const expected = compare(plainWorth(one.cards), plainWorth(other.cards));
    expect(Math.sign(one.strength - other.strength)).toBe(expected);
  }
});

function choices(held: readonly Card[]): Card[][] {
  // Leaves out each pair of cards once: 6 + 5 + 4 + 3 + 2 + 1 = 21 choices.
  return held.flatMap((_, a) => held.slice(a + 1).map((__, b) => held.filter((___, i) => i !== a && i !== a + 1 + b)));
}

/** Type and ranks of five cards, worked out from how often each rank is there, with nothing shared with the rules. */
function plainWorth(five: readonly Card[]): number[] {
  const ranks = five.map((card) => card % 16);
  const times = (rank: number) => ranks.filter((other) => other === rank).length;
  // The larger group comes first, then the higher rank: 9 9 9 K K has the shape 33322.
  const order = [...ranks].sort((a, b) => times(b) - times(a) || b - a);
  const shape = order.map(times).join('');
  const isFlush = five.every((card) => card - (card % 16) === five[0]! - (five[0]! % 16));
  const isWheel = String(order) === '14,5,4,3,2';
  const isStraight = shape === '11111' && (isWheel || order[0]! - order[4]! === 4);
  const shapes: Record<string, number> = { '44441': 7, '33322': 6, '33311': 3, '22221': 2, '22111': 1, '11111': 0 };
  // The ace counts as 1 here, or the lowest straight would beat all others.
  const top = isWheel ? [5, 4, 3, 2, 1] : order;
  if (isStraight && isFlush) return [top[0] === 14 ? 9 : 8, ...top];
  if (isFlush) return [5, ...top];
  return [isStraight ? 4 : shapes[shape]!, ...top];
}

/**
 * The first difference decides, so the type outweighs the ranks behind it.
 */
function compare(one: readonly number[], other: readonly number[]): number {
  const at = one.findIndex((value, i) => value !== other[i]);
  return at < 0 ? 0 : Math.sign(one[at]! - other[at]!);
}
