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

/** The number of the week; the next one begins on Monday. */
export function weekOf(clock: Clock): number {
  return Math.floor((dayOf(clock) - MONDAY) / DAYS_OF_WEEK);
}

/** First and last second, counted from 1970. */
export interface Span {
  from: number;
  to: number;
}

export function spanOfWeek(clock: Clock): Span {
  return spanOfDays(clock, (new Date(clock.now()).getDay() + 6) % DAYS_OF_WEEK, DAYS_OF_WEEK);
}

/** An event that comes back: it lasts some days, then there is a pause. */
export interface Season {
  /** Days from one beginning to the next. */
  every: number;
  lasts: number;
  /** Number of a day on which it begins. */
  begins: number;
}

/** When the event that is on at present began and ends; nothing between two of them. */
export function spanOfSeason(clock: Clock, { every, lasts, begins }: Season): Span | undefined {
  const daysGone = (dayOf(clock) - begins) % every;
  return daysGone < lasts ? spanOfDays(clock, daysGone, lasts) : undefined;
}

function spanOfDays(clock: Clock, daysGone: number, days: number): Span {
  const today = new Date(clock.now());
  const first = today.getDate() - daysGone;
  const startOf = (day: number) => new Date(today.getFullYear(), today.getMonth(), day).getTime() / 1000;
  return { from: startOf(first), to: startOf(first + days) - 1 };
}
