/*
 * Checks by frequency how the Orvel bot opens before any card lies in the middle. The size of the
 * big blind sets the price of staying, and two opposite pairs of cards are tried at a low and a
 * high one.
 */
import { expect, test } from 'vitest';
import { type Card, cardDeck } from '../../../src/shared/cards';
import { seededRandom } from '../../../src/shared/random';
import { OrvelHand } from './OrvelHand';
import { orvelBotBet } from './orvelBotBet';

/**
 * Two aces, against a seven and a two of different suits.
 */
const ACES = [0x4e, 0x3e];
const RAGS = [0x27, 0x42];

/** How often in 200 deals the first of four players raises and folds with these cards, when so much is to be called. */
function habits(cards: Card[], blind: number) {
  const random = seededRandom(3);
  const others = cardDeck.filter((card) => !cards.includes(card));
  const seats = [0, 1, 2, 3].map((seatId) => ({ seatId, chips: 4000 }));
  const bets = Array.from({ length: 200 }, (_, i) => {
    // Seats 1 and 2, the blinds, get the first four cards; the next two go to seat 3, who speaks
    // first.
    const deck = [...others.slice(0, 4), ...cards, ...others.slice(4)];
    const hand = new OrvelHand(seats, { small: blind / 2, big: blind }, deck);
    hand.openBetting(hand.bigBlind);
    return orvelBotBet(hand, hand.speaker!, (i % 10) / 10, random);
  });
  const share = (isSo: (bet?: number) => boolean) => bets.filter(isSo).length / bets.length;
  // A fold counts as 0 and so not as a raise; a bet of just the blind is a call.
  return { raises: share((bet = 0) => bet > blind), folds: share((bet) => bet === undefined) };
}

test('bots stay with aces whatever it costs and raise with them often; with nothing they mostly go', () => {
  expect(habits(ACES, 40).raises).toBeGreaterThan(0.2);
  expect(habits(ACES, 2400).folds).toBe(0);
  expect(habits(RAGS, 40).folds).toBeGreaterThan(0.7);
  expect(habits(RAGS, 2400).folds).toBeGreaterThan(0.95);
});
