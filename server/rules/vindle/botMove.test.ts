/*
 * Lets four bots play the first round of many seeded deals and counts how many hands are over by
 * the end of it, which keeps the bots' daring in bounds.
 */
import { expect, test } from 'vitest';
import { cardDeck } from '../../../src/shared/cards';
import { seededRandom, shuffled } from '../../../src/shared/random';
import { botChoice, botThrow } from './botMove';
import { VindleHand } from './VindleHand';

const HANDS = 400;
const PLAYERS = 4;

test('bots seldom end a hand before everybody has had a turn', () => {
  const random = seededRandom(3);
  let cutShort = 0;
  for (let i = 0; i < HANDS; i++) {
    const hand = new VindleHand(PLAYERS, shuffled(cardDeck, random), false);
    // whoever is dealt a special one has won without a bot’s doing
    if (hand.end) continue;
    while (!hand.end && hand.turns < PLAYERS) {
      const choice = botChoice(hand, random);
      if (choice === 'open') hand.open();
      else if (choice === 'take') hand.take();
      // After an open the hand has ended and this throw is refused without effect.
      hand.throwCards(choice === 'call' ? hand.callCards : botThrow(hand, random));
    }
    if (hand.end) cutShort++;
  }
  // Deals won at once still count among the 400, so at most 19 hands may be cut short.
  expect(cutShort / HANDS).toBeLessThan(0.05);
});
