/*
 * Checks SteadyClock against a faked system time that jumps back and later catches up.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { SteadyClock } from './clock';

// Fake timers apply to the whole test file, so they are removed even after a failed test.
afterEach(() => {
  vi.useRealTimers();
});

test('goes on where it was when the machine sets its clock back, and with the machine once that is put right', () => {
  vi.useFakeTimers({ now: 7_200_000 });
  const clock = new SteadyClock();
  // The clock only knows times it has been asked for. Without this first reading it would have
  // nothing to hold on to and would follow the jump back.
  clock.now();
  vi.setSystemTime(3_600_000);
  // The machine is now 3,600,000 ms behind the latest reading; that gap is stored and added to its
  // time.
  expect(clock.now()).toBe(7_200_000);
  vi.setSystemTime(3_605_000);
  // Five seconds pass on the machine and five on the clock: 3,605,000 + 3,600,000. The clock goes
  // on running instead of standing still until the machine catches up.
  expect(clock.now()).toBe(7_205_000);
  vi.setSystemTime(7_206_000);
  // The machine has passed the last reading of 7,205,000, so the stored gap drops to 0 and its own
  // time counts again.
  expect(clock.now()).toBe(7_206_000);
});
