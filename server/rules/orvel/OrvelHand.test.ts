/*
 * Checks the order of speaking, the blinds and the cards in the middle of an Orvel hand. The hands
 * start with the first round of betting already open. A further round follows the order the game
 * needs: collect the bets, deal to the middle, open the betting again.
 */
import { expect, test } from 'vitest';
import { cardDeck } from '../../../src/shared/cards';
import { OrvelHand } from './OrvelHand';

/** Seats 0, 1, .. with these chips; 0 is the banker, the blinds are 5 and 10. */
function handOf(...chips: number[]): OrvelHand {
  const seats = chips.map((amount, seatId) => ({ seatId, chips: amount }));
  // The deck needn't be shuffled, as no test here looks at who wins.
  const hand = new OrvelHand(seats, { small: 5, big: 10 }, cardDeck);
  hand.openBetting(hand.bigBlind);
  return hand;
}

/** Whoever is on turn puts these in; the seats in the order in which they spoke. */
const spokenOrder = (hand: OrvelHand, ...bets: number[]) =>
  bets.map((chips) => {
    // Read before the bet, because the bet passes the turn on.
    const seatId = hand.speaker?.seatId;
    expect(hand.bet(chips)).toBe(true);
    return seatId;
  });

// With four players, seats 3 and 0 call 10, the small blind adds his missing 5 and the big blind
// checks with 0. With two, the banker himself is the small blind.
test.each([
  ['four', [500, 500, 500, 500], [1, 2], [3, 0, 1, 2], [10, 10, 5, 0], [1, 2, 3, 0]],
  ['three', [500, 500, 500], [1, 2], [0, 1, 2], [10, 5, 0], [1, 2, 0]],
  ['two', [500, 500], [0, 1], [0, 1], [5, 0], [1, 0]],
])(
  'among %s players the blinds speak last at first, and then the banker does',
  (_n, chips, blinds, first, bets, later) => {
    const hand = handOf(...chips);
    expect([hand.smallBlind.seatId, hand.bigBlind.seatId]).toEqual(blinds);
    expect(spokenOrder(hand, ...bets)).toEqual(first);
    expect(hand.speaker).toBeUndefined();
    hand.collectBets();
    hand.dealToMiddle();
    hand.openBetting();
    expect(spokenOrder(hand, ...chips.map(() => 0))).toEqual(later);
  },
);

test('the big blind may raise what was only called', () => {
  const hand = handOf(500, 500, 500);
  // Seat 0 calls 10 and seat 1 fills up to it; the big blind has 490 of his 500 left.
  spokenOrder(hand, 10, 5);
  expect(hand.optionsOf(hand.speaker!)).toMatchObject({ canCheck: true, minBet: 10, maxBet: 490 });
  spokenOrder(hand, 30);
  // The raise reopens the round for those who had only called.
  expect(hand.speaker?.seatId).toBe(0);
});

test('five cards come to the middle, and nobody holds one of them', () => {
  const hand = handOf(500, 500, 500);
  expect([hand.dealToMiddle(), hand.dealToMiddle(), hand.dealToMiddle()].map((cards) => cards.length)).toEqual([
    3, 1, 1,
  ]);
  expect(hand.isComplete).toBe(true);
  // Three players with two cards each and five in the middle make 11 different cards.
  expect(new Set([...hand.middle, ...hand.players.flatMap(({ cards }) => cards)]).size).toBe(11);
});
