import type { Clock } from '../src/shared/clock';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const DAYS_OF_WEEK = 7;
/** The day with the number 0 was a Thursday. */
const MONDAY = 4;

/** The number of the day by this machine's own calendar; the next one begins at midnight. */
export function dayOf(clock: Clock): number {
  const now = clock.now();
  return Math.floor((now - new Date(now).getTimezoneOffset() * MINUTE) / DAY);
}

export function untilTomorrow(clock: Clock): number {
  const now = new Date(clock.now());
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() + 1).getTime() - now.getTime();
}

/** The number of the week; the next one begins on Monday. */
export function weekOf(clock: Clock): number {
  return Math.floor((dayOf(clock) - MONDAY) / DAYS_OF_WEEK);
}

/** First and last second of the running week, counted from 1970. */
export function spanOfWeek(clock: Clock): { from: number; to: number } {
  const today = new Date(clock.now());
  const monday = today.getDate() - ((today.getDay() + 6) % DAYS_OF_WEEK);
  const startOf = (day: number) => new Date(today.getFullYear(), today.getMonth(), day).getTime() / 1000;
  return { from: startOf(monday), to: startOf(monday + DAYS_OF_WEEK) - 1 };
}
