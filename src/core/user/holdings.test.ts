/*
 * Checks how answers and pushes about a player's holdings are ranked by the moment they were asked
 * for or heard, not by their arrival.
 */
import { expect, test } from 'vitest';
import { startCore } from '../../../tests/harness/startCore';
import { g } from '../context';
import { askNow } from '../news';
import { answerOwns, nowOwns } from './holdings';

test('of two answers the one to the later question counts; when the other differs, nobody knows which is true', () => {
  startCore();
  const [first, second] = [askNow(), askNow()];
  expect(answerOwns({ boxChips: 20 }, second)).toBe(true);
  expect(answerOwns({ boxChips: 70 }, first)).toBe(false);
  expect(g.user.boxChips).toBe(20);
  expect(answerOwns({ boxChips: 20 }, first)).toBe(true);
});

test('a reply that was overtaken by news changes nothing that they told', () => {
  startCore();
  nowOwns({ chips: 100, ticket: 1 });
  const asked = askNow();
  nowOwns({ chips: 150 });
  expect(answerOwns({ chips: 100, exp: 35, ticket: 2 }, asked)).toBe(true);
  expect(g.user).toMatchObject({ chips: 150, exp: 35, level: 3, ticket: 2 });
  // The push of 150 came after `asked`, so 50 isn't written. An ordinary answer passes as certain
  // in that case, as above; a wish with a differing value doesn't.
  expect(answerOwns({ chips: 50 }, asked, true), 'the push may have come before the chips were moved').toBe(false);
  answerOwns({ chips: 90 }, askNow());
  expect(g.user.chips).toBe(90);
});
