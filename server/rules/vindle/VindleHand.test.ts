/*
 * Plays hands with known cards to check how each ending is reached and what it costs, then plays
 * thousands at random against a second, simpler statement of the rules. The known hands lie in
 * front of a known deck, so every take is foreseeable. What a hand costs isn't read from the hand
 * itself: debtsOf turns its end into debts, which are added up for each player, so the rules and
 * the prices are tested together. This works only once the hand has an end.
 */
import { describe, expect, it, test } from 'vitest';
import { VindleRoomDef } from '../../../src/protocol/games/vindleCodes';
import { type Card, cardDeck, rankOf } from '../../../src/shared/cards';
import { pick, type Random, randomInt, seededRandom, shuffled } from '../../../src/shared/random';
import { taemOf } from '../../../src/shared/vindle';
import { debtsOf } from './settlement';
import { VindleHand } from './VindleHand';

const { VINDLE_OPEN, VINDLE_FOLLOW_DRAW, VINDLE_SELF_DRAW, VINDLE_ALL_DRAW } = VindleRoomDef.gameoverType;

/** Nothing special in any of them: 22, 24 and 26 points. */
const LOW = [0x12, 0x23, 0x34, 0x46, 0x17];
/**
 * The low hex digit is the rank: 2 + 3 + 4 + 6 + 9 = 24. The jack 0x1b in HIGH counts 10, which
 * makes 26 there.
 */
const MIDDLE = [0x22, 0x33, 0x44, 0x16, 0x29];
const HIGH = [0x32, 0x43, 0x14, 0x27, 0x1b];
/**
 * Cards are taken from the end: 0x2b comes first, then 0x3c. Three passes leave two cards, so the
 * empty deck doesn't end these hands too soon.
 */
const DRAWN = [0x3d, 0x4d, 0x2c, 0x3c, 0x2b];

/**
 * The constructor cuts the hands off the front five by five, so each one given here needs exactly
 * five cards.
 */
const start = (hands: Card[][], deck: Card[] = DRAWN, hasOdds = false) =>
  new VindleHand(hands.length, [...hands.flat(), ...deck], hasOdds);

/** What everybody has won by the end of a hand, in stakes. */
function resultOf({ end, players }: VindleHand): number[] {
  const won = players.map(() => 0);
  for (const { from, to, stakes } of debtsOf(end!, players)) {
    won[players.indexOf(from)]! -= stakes;
    won[players.indexOf(to)]! += stakes;
  }
  return won;
}

/** Takes the next card and throws it again. */
const pass = (hand: VindleHand) => hand.throwCards([hand.take()!]);

describe('opening', () => {
  // When MIDDLE opens with 24 points in the first round, it pays 2 + 1 stakes to LOW with 22 and 2
  // to HIGH: -5. With equal points the opener wins, because the search for the lowest hand starts
  // with him.
  it.each([
    ['wins in the first round', [LOW, MIDDLE, HIGH], 0, [4, -2, -2]],
    ['wins later', [LOW, MIDDLE, HIGH], 3, [2, -1, -1]],
    ['costs most towards fewer points', [MIDDLE, LOW, HIGH], 0, [-5, 3, 2]],
    ['costs less later', [MIDDLE, LOW, HIGH], 3, [-3, 2, 1]],
    ['wins with as many points as another', [MIDDLE, [0x42, 0x13, 0x24, 0x36, 0x49]], 0, [2, -2]],
  ])('%s', (_, hands, turnsBefore, result) => {
    const hand = start(hands);
    // A pass leaves the hand as it was and moves the turn on. After three the banker speaks again,
    // and 3 turns are no longer fewer than 3 players, so the price falls from 2 stakes to 1.
    for (let i = 0; i < turnsBefore; i++) pass(hand);
    expect(hand.open()).toBe(true);
    expect(hand.end!.type).toBe(VINDLE_OPEN);
    expect(resultOf(hand)).toEqual(result);
  });
});

const SET = [0x13, 0x23, 0x33, 0x46, 0x19];
it.each([
  ['a set', SET, 2],
  ['a straight that begins with the ace', [0x1e, 0x22, 0x33, 0x44, 0x45], 3],
  ['a flush', [0x12, 0x14, 0x16, 0x18, 0x1d], 4],
  ['a full house', [0x15, 0x25, 0x35, 0x18, 0x48], 5],
  ['a quad', [0x15, 0x25, 0x35, 0x45, 0x48], 6],
  ['a straight flush', [0x1a, 0x1b, 0x1c, 0x1d, 0x1e], 7],
])('%s at the deal wins at once, whoever holds it', (_, special, odds) => {
  // The special hand is not the banker's, and nobody makes a move: the constructor has already
  // ended the hand.
  const hand = start([HIGH, special]);
  expect(hand.end).toMatchObject({ type: VINDLE_OPEN, winner: hand.players[1], opener: hand.players[1] });
  expect(resultOf(hand)).toEqual([-odds, odds]);
});

test('of two special hands the stronger one wins', () => {
  // Three fours beat three threes; the beaten set earns nothing and pays 2 stakes, just as HIGH
  // does.
  const hand = start([SET, [0x14, 0x24, 0x34, 0x47, 0x2a], HIGH]);
  expect(resultOf(hand)).toEqual([-2, 4, -2]);
});

describe('calling', () => {
  it('answers the rank thrown last, may be answered again, and multiplies the odds by every card', () => {
    const hand = start([LOW, [0x22, 0x32, 0x44, 0x16, 0x29], [0x42, 0x43, 0x14, 0x27, 0x1b]], DRAWN, true);
    hand.take();
    expect(hand.throwCards([0x12])).toBe(true);
    expect(hand.callCards).toEqual([0x22, 0x32]);
    // A refused throw leaves the turn where it was, so the same player can still call below.
    expect(hand.throwCards([0x44])).toBe(false);
    expect(hand.throwCards([0x22, 0x32])).toBe(true);
    // 100 * 1.2 ** 2 = 144: both called cards count, the banker's throw after his take doesn't.
    expect(hand.odds).toBe(144);
    expect(hand.callCards).toEqual([0x42]);
    expect(pass(hand)).toBe(true);
    expect(hand.callCards).toEqual([]);
  });

  it('with the last cards is a bomb', () => {
    const hand = start([LOW, MIDDLE, HIGH]);
    // Replaced after the deal, since a hand can't be dealt short. The banker's 0x12 then lets this
    // last card go, so he pays 3 stakes and the third player 1.
    hand.players[1]!.cards = [0x22];
    hand.take();
    hand.throwCards([0x12]);
    expect(hand.throwCards([0x22])).toBe(true);
    expect(hand.end!.type).toBe(VINDLE_FOLLOW_DRAW);
    expect(resultOf(hand)).toEqual([-3, 4, -1]);
  });
});

test('who takes a card and can throw everything wins from everybody', () => {
  const hand = start([LOW, MIDDLE, HIGH]);
  // The first card of the deck is 0x2b, so the take makes a pair of jacks that can go in one
  // throw.
  hand.players[0]!.cards = [0x1b];
  hand.take();
  expect(hand.throwCards([0x1b, 0x2b])).toBe(true);
  expect(hand.end!.type).toBe(VINDLE_SELF_DRAW);
  expect(resultOf(hand)).toEqual([6, -3, -3]);
});

/** Anything at all, but often enough what players would try. */
function whim(hand: VindleHand, random: Random): Card[] {
  const { cards } = hand.speaker;
  const sameRank = cards.filter((card) => rankOf(card) === rankOf(pick(cards, random)));
  // Some of these have to be refused: an empty list when nothing can be called, a card of the
  // whole deck that the speaker doesn't hold, or two neighbours of different rank.
  return pick([hand.callCards, sameRank, [pick(cards, random)], [pick(cardDeck, random)], cards.slice(0, 2)], random);
}

/** The rule by itself: own cards of one rank, without a take that of the last throw. */
function isAllowed({ speaker, hasTaken, lastThrow }: VindleHand, cards: readonly Card[]): boolean {
  // An empty throw has no rank at all, so the size of 0 refuses it.
  const ranks = new Set(cards.map(rankOf));
  const isOwn = cards.every((card) => speaker.cards.includes(card));
  return isOwn && ranks.size === 1 && (hasTaken || ranks.has(rankOf(lastThrow[0] ?? 0)));
}

test('thousands of hands with random moves: all end, no card is lost, and what one wins others lose', () => {
  const random = seededRandom(5);
  const endings = new Set<number>();
  for (let i = 0; i < 3000; i++) {
    const hand = new VindleHand(randomInt(2, 5, random), shuffled(cardDeck, random), true);
    const gone = new Set<Card>();
    const surprises: Card[][] = [];
    while (!hand.end) {
      const cards = whim(hand, random);
      // Must be judged before the throw, which changes the speaker, his cards and the last throw.
      const expected = isAllowed(hand, cards);
      if (hand.throwCards(cards) !== expected) surprises.push(cards);
      if (expected) for (const card of cards) gone.add(card);
      else if (random() < 0.01) hand.open();
      else hand.take();
    }
    const held = hand.players.flatMap((player) => player.cards);
    const lowest = Math.min(...hand.players.map((player) => taemOf(player.cards)));
    const { winner, type } = hand.end;
    expect(surprises).toEqual([]);
    // A card both held and thrown would count once in the set and leave the sum short, just as a
    // lost one would.
    expect(new Set([...held, ...gone]).size + hand.cardsLeft).toBe(cardDeck.length);
    // A special deal wins whatever its points are; otherwise nobody may hold fewer than the
    // winner.
    expect(winner.cardType > 0 || taemOf(winner.cards) === lowest).toBe(true);
    expect(resultOf(hand).reduce((sum, won) => sum + won)).toBe(0);
    endings.add(type);
  }
  // Shows that the random moves reach all four endings, so the checks above have covered each.
  expect([...endings].sort()).toEqual([VINDLE_OPEN, VINDLE_FOLLOW_DRAW, VINDLE_SELF_DRAW, VINDLE_ALL_DRAW]);
});
