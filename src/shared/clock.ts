/** The one source of time. Plain timers (milliseconds) outlive scenes and are cleared by hand. */
export interface Clock {
  /** Milliseconds since the epoch. */
  now(): number;
  after(ms: number, run: () => void): TimerId;
  every(ms: number, run: () => void): TimerId;
  clear(id: TimerId | undefined): void;
}

export type TimerId = number;

/** Milliseconds left of the day. */
export function untilTomorrow(clock: Clock): number {
  const now = clock.now();
  return new Date(now).setHours(24, 0, 0, 0) - now;
}

/** At each full hour, and so also when a day or a week begins; later after the machine has slept, never earlier. */
export function everyHour(clock: Clock, run: () => void): void {
  const now = clock.now();
  const due = new Date(now).setMinutes(60, 0, 0);
  clock.after(due - now, () => {
    everyHour(clock, run);
    if (clock.now() >= due) run();
  });
}

/** The machine's own time, however it is set. */
export class SystemClock implements Clock {
  private lastId = 0;
  private readonly running = new Map<TimerId, { handle: ReturnType<typeof setTimeout>; repeats: boolean }>();

  now(): number {
    return Date.now();
  }

  after(ms: number, run: () => void): TimerId {
    const id = ++this.lastId;
    const handle = setTimeout(() => {
      this.running.delete(id);
      run();
    }, ms);
    this.running.set(id, { handle, repeats: false });
    return id;
  }

  every(ms: number, run: () => void): TimerId {
    const id = ++this.lastId;
    this.running.set(id, { handle: setInterval(run, ms), repeats: true });
    return id;
  }

  clear(id: TimerId | undefined): void {
    const timer = id === undefined ? undefined : this.running.get(id);
    if (!timer) return;
    if (timer.repeats) clearInterval(timer.handle);
    else clearTimeout(timer.handle);
    this.running.delete(id!);
  }

  /** Whoever lives by this clock stops for good. */
  stop(): void {
    for (const id of [...this.running.keys()]) this.clear(id);
    this.after = this.every = () => 0;
  }
}

/**
 * Never runs backwards: whatever counts down would stand still for as long. Once the machine's time has caught up, it
 * holds again.
 */
export class SteadyClock extends SystemClock {
  private latest = 0;
  /** Milliseconds by which the machine's time is behind. */
  private ahead = 0;

  override now(): number {
    const now = super.now();
    this.ahead = now >= this.latest ? 0 : Math.max(this.ahead, this.latest - now);
    this.latest = now + this.ahead;
    return this.latest;
  }
}

interface ManualTimer {
  due: number;
  order: number;
  every?: number;
  run: () => void;
}

const MINUTE = 60_000;

/**
 * A clock moved by hand: `advance` runs everything that falls due, in order, at its own moment. Long timers ring a
 * millisecond early, as real ones do now and then.
 */
export class ManualClock implements Clock {
  private lastId = 0;
  private readonly timers = new Map<TimerId, ManualTimer>();

  constructor(private time = Date.UTC(2026, 0, 5, 12)) {}

  now(): number {
    return this.time;
  }

  after(ms: number, run: () => void): TimerId {
    return this.add(ms < MINUTE ? ms : ms - 1, run);
  }

  every(ms: number, run: () => void): TimerId {
    return this.add(ms, run, Math.max(1, ms));
  }

  clear(id: TimerId | undefined): void {
    if (id !== undefined) this.timers.delete(id);
  }

  advance(ms: number): void {
    const end = this.time + ms;
    for (let next = this.nextDue(end); next; next = this.nextDue(end)) {
      const [id, timer] = next;
      this.time = Math.max(this.time, timer.due);
      if (timer.every) timer.due += timer.every;
      else this.timers.delete(id);
      timer.run();
    }
    this.time = end;
  }

  private add(ms: number, run: () => void, every?: number): TimerId {
    const id = ++this.lastId;
    this.timers.set(id, { due: this.time + Math.max(0, ms), order: id, every, run });
    return id;
  }

  private nextDue(end: number): [TimerId, ManualTimer] | undefined {
    let best: [TimerId, ManualTimer] | undefined;
    for (const entry of this.timers) {
      const timer = entry[1];
      if (timer.due > end) continue;
      if (!best || timer.due < best[1].due || (timer.due === best[1].due && timer.order < best[1].order)) best = entry;
    }
    return best;
  }
}

/** The app's clock. Tests replace it before the app starts. */
export let clock: Clock = new SteadyClock();

export function useClock(next: Clock): void {
  clock = next;
}
