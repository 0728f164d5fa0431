/*
 * Checks the odds of the slot machine over the whole reel and line by line, and that a turn needs
 * a seat at a table. The first two parts call the rules directly, the last goes through the route.
 */
import { expect, test } from 'vitest';
import { ErrorCode } from '../../src/protocol/errorCode';
import { SLOT_REEL, slotOdds } from '../rules/slots';
import { startOperator } from '../testing/startOperator';

test('players get back nearly what they bet, and win often enough to go on', () => {
  // Runs through every combination of three reel positions. A symbol that stands on the reel twice
  // is counted twice, so the average respects how often it comes up.
  const results = SLOT_REEL.flatMap((left) =>
    SLOT_REEL.flatMap((middle) => SLOT_REEL.map((right) => slotOdds(left + middle + right))),
  );
  // The average win for a bet of 1; below 1 the machine keeps a little.
  const paid = results.reduce((sum, odds) => sum + odds, 0) / results.length;
  expect(paid).toBeGreaterThan(0.95);
  expect(paid).toBeLessThan(1);
  expect(results.filter((odds) => odds > 0).length / results.length).toBeGreaterThan(0.2);
});

// AAB and BAA hold the same symbols but pay 5 and 0, so the order of the reels counts.
test.each([
  ['JJJ', 1000],
  ['AAA', 10],
  ['AAB', 5],
  ['ABA', 2],
  ['BAA', 0],
  ['BBA', 0],
])('%s pays %i times the bet', (slots, odds) => {
  expect(slotOdds(slots)).toBe(odds);
});

test('nobody plays the machine who sits at no table', () => {
  const { operator, signIn } = startOperator();
  const player = signIn('a');
  const { chips } = operator.world.accounts.byUid(player.uid)!;
  expect(player.post('slots/start', { bet: 1 }).ret).toBe(ErrorCode.ERR_NOT_SIT);
  // The size of the bet is checked before the seat, hence a different code for the same player.
  expect(player.post('slots/start', { bet: 1000 }).ret).toBe(ErrorCode.ERR_PARAM);
  expect(operator.world.accounts.byUid(player.uid)!.chips).toBe(chips);
});
