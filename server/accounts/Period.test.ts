/*
 * Moves a clock by hand past a Period of days and collects what each ended day held. Each step
 * adds its number to the state, so the strings tell which steps shared a day.
 */
import { expect, test } from 'vitest';
import { dayOf } from '../days';
import { Period } from './Period';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

test.each([
  ['stays as long as its day', [11 * HOUR], []],
  ['ends once after a machine has slept for days', [3 * DAY, HOUR], ['0']],
  ['isn’t repeated when the clock is set back over midnight', [13 * HOUR, -2 * HOUR, 2 * HOUR, DAY], ['0', '123']],
  ['goes on when a clock that was a year ahead is put right', [365 * DAY, -365 * DAY, DAY], ['0', '1', '2']],
])('what belongs to a day %s', (_, moves, expected) => {
  // Noon on the last day of a year: 11 hours stay within it, 13 cross into the next year.
  let time = new Date(2026, 11, 31, 12).getTime();
  const ended: string[] = [];
  // its timers never ring: whoever looks is enough
  const clock = { now: () => time, after: () => 0, every: () => 0, clear: () => {} };
  const day = new Period(
    clock,
    () => dayOf(clock),
    () => ({ deeds: '' }),
    ({ deeds }) => ended.push(deeds),
  );
  for (const [i, ms] of [0, ...moves].entries()) {
    time += ms;
    day.current.deeds += i;
  }
  expect(ended).toEqual(expected);
});
