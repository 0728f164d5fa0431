import type { Clock } from '../src/shared/clock';

type Time = Pick<Clock, 'now'>;

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const DAYS_OF_WEEK = 7;
/** The day with the number 0 was a Thursday. */
const MONDAY = 4;

/** The number of the day by this machine's own calendar; the next one begins at midnight. */
export function dayOf(clock: Time): number {
  const now = clock.now();
  return Math.floor((now - new Date(now).getTimezoneOffset() * MINUTE) / DAY);
}

/** The number of the week; the next one begins on Monday. */
export function weekOf(clock: Time): number {
  return Math.floor((dayOf(clock) - MONDAY) / DAYS_OF_WEEK);
}

/** Whether a day or a week has gone. A clock that is set back a little takes nobody back to the one before. */
export const isOver = (period: number, now: number): boolean => now !== period && now !== period - 1;

/** First and last second, counted from 1970. */
export interface Span {
  from: number;
  to: number;
}

export function spanOfWeek(clock: Time): Span {
  return spanOfDays(clock, (new Date(clock.now()).getDay() + 6) % DAYS_OF_WEEK, DAYS_OF_WEEK);
}

/** An event that comes back: it lasts some days, then there is a pause. */
export interface Season {
  /** Days from one beginning to the next. */
  every: number;
  lasts: number;
  /** A day on which it begins, counted from the first one of 1970. */
  begins: number;
}

/** When the event that is on at present began and ends; nothing between two of them. */
export function spanOfSeason(clock: Time, { every, lasts, begins }: Season): Span | undefined {
  const daysGone = (dayOf(clock) - begins) % every;
  return daysGone < lasts ? spanOfDays(clock, daysGone, lasts) : undefined;
}

function spanOfDays(clock: Time, daysGone: number, days: number): Span {
  const today = new Date(clock.now());
  const first = today.getDate() - daysGone;
  const startOf = (day: number) => new Date(today.getFullYear(), today.getMonth(), day).getTime() / 1000;
  return { from: startOf(first), to: startOf(first + days) - 1 };
}
