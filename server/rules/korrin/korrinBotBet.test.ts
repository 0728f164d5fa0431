/*
 * Checks the betting habits of the Korrin bot by frequency, since single answers depend on luck.
 * Each measurement replays one fixed deal 200 times, lets the first player bet and counts what the
 * next one answers.
 */
import { expect, test } from 'vitest';
import { doubleSixSet, type Tile } from '../../../src/shared/domino';
import { seededRandom } from '../../../src/shared/random';
import { KorrinHand } from './KorrinHand';
import { korrinBotBet } from './korrinBotBet';

const GOOD: Tile[] = [0x03, 0x06, 0x36];
const BAD: Tile[] = [0x05, 0x14, 0x23];

/** How often in 200 deals a bot with these tiles raises and folds, after the first player bet `bet`. */
function habits(tiles: Tile[], bet: number) {
  // One seeded source serves all 200 rounds: the draws differ from round to round, but a rerun
  // gives the same shares.
  const random = seededRandom(3);
  // The tested tiles are taken out here, or they would be in the deck twice.
  const others = doubleSixSet.filter((tile) => !tiles.includes(tile));
  const seats = [0, 1, 2].map((seatId) => ({ seatId, chips: 4010 }));
  let raises = 0;
  let folds = 0;
  for (let i = 0; i < 200; i++) {
    const hand = new KorrinHand(seats, 10, [...others.slice(0, 3), ...tiles, ...others.slice(3)]);
    hand.openBetting();
    hand.bet(bet);
    // Boldness runs from 0 to 0.9, so each character is asked twenty times.
    const chips = korrinBotBet(hand, hand.speaker!, (i % 10) / 10, random);
    // A plain call counts as neither.
    if (chips === undefined) folds++;
    else if (chips > hand.optionsOf(hand.speaker!).toCall) raises++;
  }
  return { raises: raises / 200, folds: folds / 200 };
}

test('bots bet on good tiles, bluff now and then, and leave bad ones when it gets expensive', () => {
  expect(habits(GOOD, 0).raises).toBeGreaterThan(0.5);
  expect(habits(BAD, 0).raises).toBeGreaterThan(0);
  expect(habits(BAD, 0).raises).toBeLessThan(0.2);
  expect(habits(BAD, 0).folds).toBe(0);
  expect(habits(GOOD, 200).folds).toBeLessThan(0.3);
  expect(habits(BAD, 200).folds).toBeGreaterThan(0.7);
  // else nobody could bluff
  expect(habits(GOOD, 4000).folds).toBeGreaterThan(0.9);
});
