import { expect, test } from 'vitest';
import { ManualClock, useClock } from '../../shared/clock';
import { CountDown } from './CountDown';

const MINUTE = 60_000;

/** Browsers let pages in the background tick once a minute. */
class BackgroundClock extends ManualClock {
  override every(_ms: number, run: () => void): number {
    return super.every(MINUTE, run);
  }
}

function count(clock: ManualClock, seconds: number, ms: number): (number | string)[] {
  useClock(clock);
  const shown: (number | string)[] = [];
  const countDown = new CountDown(
    (left) => shown.push(left),
    () => shown.push('over'),
  );
  countDown.start(seconds);
  clock.advance(ms);
  return shown;
}

test('counts every second, and is over one after 0', () => {
  expect(count(new ManualClock(), 3, 10_000)).toEqual([3, 3, 2, 1, 0, 'over']);
});

test('keeps the time in the background', () => {
  expect(count(new BackgroundClock(), 150, 10 * MINUTE)).toEqual([150, 91, 31, 'over']);
});
