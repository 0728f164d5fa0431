/*
 * Checks the odds, the jackpots and the settling of the hundred-player games. The dice have only
 * 216 throws, so their odds are counted over all of them, while Korrin rounds are sampled with a
 * fixed seed and its hands are listed in full for the jackpot. Smaller cases then follow stakes
 * from the book through settling, and a jackpot through being shared.
 */
import { expect, test } from 'vitest';
import { DiceRegion } from '../../../src/protocol/games/diceHundred';
import { doubleSixSet, type Tile } from '../../../src/shared/domino';
import { seededRandom } from '../../../src/shared/random';
import { arrangementsOf } from '../korrin/arrangements';
import { BetBook } from './BetBook';
import { type Dice, diceHundred } from './diceHundred';
import { Jackpot } from './Jackpot';
import { korrinHundred } from './korrinHundred';
import { settle } from './settle';

const FACES = [1, 2, 3, 4, 5, 6];
const everyThrow = FACES.flatMap((a) => FACES.flatMap((b) => FACES.map((c): Dice => [a, b, c])));

// Small wins on 105 throws: half of 216 is 108, less the triples 1-1-1, 2-2-2 and 3-3-3. A single
// number shows once in 75 throws, twice in 15 and three times in 1.
test.each([
  ['small', DiceRegion.SMALL, 105, 105],
  ['big', DiceRegion.BIG, 105, 105],
  ['any triple', DiceRegion.ANY_TRIPLE, 6, 144],
  ['triple of 6', 36, 1, 150],
  ['total 4', 14, 3, 150],
  ['total 10', 20, 27, 162],
  ['total 12', 22, 25, 150],
  ['total 17', 27, 3, 150],
  ['a single number', 5, 91, 75 + 2 * 15 + 3],
])('of all 216 throws, %s wins as often as it should and pays in all what is promised', (_, regionId, wins, paid) => {
  const odds = everyThrow.map((dice) => diceHundred.oddsOf(dice, regionId)).filter((times) => times > 0);
  expect(odds).toHaveLength(wins);
  expect(odds.reduce((sum, times) => sum + times, 0)).toBe(paid);
});

/** All that one chip on a region can get out of the jackpot. */
function jackpotFor(dice: Dice, regionId: number): number {
  const lucky = diceHundred.opensJackpot(dice);
  return lucky?.regionId === regionId ? diceHundred.jackpotLimit[lucky.rule]! : 0;
}

// A lost throw counts -1, so each sum is what one chip on every throw brings. The margin is thin
// for total 4: 3 throws bring 50 + 20 each, 210 in all, against 213 lost. Raising those odds or
// that limit by 1 would break the rule.
test('nobody can live on the dice: every region pays less than it takes, however full the jackpot is', () => {
  for (const regionId of diceHundred.appeal.keys()) {
    const paid = everyThrow.map((dice) => diceHundred.oddsOf(dice, regionId) + jackpotFor(dice, regionId));
    expect(paid.reduce((sum, chips) => sum + chips, 0)).toBeLessThan(0);
  }
});

test('the hands of a Korrin round share one set of tiles, and the banker has no better chances than the others', () => {
  const random = seededRandom(5);
  let balance = 0;
  for (let round = 0; round < 4_000; round++) {
    const hands = korrinHundred.draw(random);
    // Five hands of four tiles make 20 different ones only if no tile was dealt twice.
    expect(new Set(hands.flatMap(({ cards }) => cards)).size).toBe(20);
    for (const regionId of korrinHundred.appeal.keys()) balance += korrinHundred.oddsOf(hands, regionId);
  }
  // 4,000 rounds with four regions are 16,000 bets of one chip, so the average result of a bet has
  // to stay within 0.03.
  expect(Math.abs(balance / 16_000)).toBeLessThan(0.03);
});

test('nobody can live on the jackpot of the Korrin game: it pays less than the winners put in, however full it is', () => {
  // Adds only tiles that come later in the set than the last one, so each hand is built once and
  // not in all its orders.
  const addTile = (hands: Tile[][]) =>
    hands.flatMap((hand) => doubleSixSet.slice(doubleSixSet.indexOf(hand.at(-1)!) + 1).map((tile) => [...hand, tile]));
  const everyHand = addTile(addTile(addTile(doubleSixSet.map((tile) => [tile]))));
  const paid = everyHand.map((tiles) => korrinHundred.jackpotLimit[arrangementsOf(tiles)[0]!.cardType] ?? 0);
  const winning = 0.48;
  // A win of 100 costs a fee of 3, so with 0.48 of the bets winning the average limit must stay
  // below 0.0144 stakes.
  const { fee } = settle(0, new Map([[1, 100]]), 1);
  expect(paid.reduce((sum, times) => sum + times, 0) / everyHand.length).toBeLessThan((winning * fee) / 100);
});

// The two bets of uid 1 add up to 1,000 before settling. At odds 8 he wins 8,000 less 240, and uid
// 2 wins 400 less 12, which makes the fee 252.
test.each([
  ['lost', -1, { fee: 0, results: [-1_000, -50] }],
  ['drawn', 0, { fee: 0, results: [0, 0] }],
  ['won', 8, { fee: 252, results: [7_760, 388] }],
])('a region that is %s', (_, odds, { fee, results }) => {
  const book = new BetBook();
  book.lay(1, { regionId: 3, chips: 600 });
  book.lay(2, { regionId: 3, chips: 50 });
  book.lay(1, { regionId: 3, chips: 400 });
  const settled = settle(3, book.on(3), odds);
  expect(settled.fee).toBe(fee);
  expect([...settled.results.values()]).toEqual(results);
});

// Ten percent of 1,000 is 100, split 2 to 1 and rounded down to 66 and 33, so the odd chip stays.
// In the second case the limit of 20 stakes cuts the shares to 4,000 and 2,000.
test.each([
  ['as people had bet', 1_000, [66, 33], 901],
  ['but gives nobody more than so many times his stake', 1_000_000, [4_000, 2_000], 994_000],
])('the jackpot is shared %s, and what is left over stays in it', (_, chips, paid, left) => {
  const jackpot = new Jackpot(chips);
  const stakes = new Map([
    [1, 200],
    [2, 100],
  ]);
  const shares = jackpot.share(10, stakes, 20);
  expect([...shares.values()]).toEqual(paid);
  expect(jackpot.chips).toBe(left);
});
