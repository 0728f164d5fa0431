import type { Clock } from '../../src/shared/clock';

/** Milliseconds left of the day. */
export function untilTomorrow(clock: Clock): number {
  const now = clock.now();
  return new Date(now).setHours(24, 0, 0, 0) - now;
}
