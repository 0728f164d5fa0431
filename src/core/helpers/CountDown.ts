import { clock, type TimerId } from '../../shared/clock';

const SECOND = 1000;

/**
 * Counts seconds down to a moment the server has named; a new number takes the place of the running one. The wall clock
 * tells how many are left: a page in the background ticks less often.
 */
export class CountDown {
  private seconds = 0;
  private startedAt = 0;
  private timer?: TimerId;

  constructor(
    private readonly show: (seconds: number) => void,
    /** A second after 0 has been shown. */
    private readonly over: () => void,
  ) {}

  start(seconds: number): void {
    this.show(seconds);
    if (!seconds) {
      this.stop();
      return;
    }
    this.seconds = seconds;
    this.startedAt = clock.now();
    this.timer ??= clock.every(SECOND, () => this.onSecond());
  }

  stop(): void {
    clock.clear(this.timer);
    this.timer = undefined;
  }

  private onSecond(): void {
    const gone = Math.max(0, Math.round((clock.now() - this.startedAt) / SECOND) - 1);
    if (gone <= this.seconds) {
      this.show(this.seconds - gone);
      return;
    }
    this.stop();
    this.over();
  }
}

/** 3725 reads 62:05. */
export function minutesAndSeconds(seconds: number): string {
  return `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`;
}

/** 3725 reads 01:02:05; hours are as many as they are. */
export function hoursMinutesSeconds(seconds: number): string {
  const whole = Math.floor(seconds);
  return `${twoDigits(Math.floor(whole / 3600))}:${minutesAndSeconds(whole % 3600)}`;
}

/** Of 90061 seconds 1, 1 and 1. */
export function daysHoursMinutes(seconds: number): [days: number, hours: number, minutes: number] {
  const minutes = Math.floor(seconds / 60);
  return [Math.floor(minutes / 1440), Math.floor(minutes / 60) % 24, minutes % 60];
}

export const twoDigits = (value: number): string => String(value).padStart(2, '0');
