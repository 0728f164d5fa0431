import type { Clock } from '../src/shared/clock';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

/** The number of the day by this machine's own calendar; the next one begins at midnight. */
export function dayOf(clock: Clock): number {
  const now = clock.now();
  return Math.floor((now - new Date(now).getTimezoneOffset() * MINUTE) / DAY);
}
