interface Schedule {
  run: (dt: number) => void;
  wait: number;
  interval: number;
  left: number;
  removed: boolean;
}

/** The timed calls of one component, in seconds of frame time. All that falls due within a frame runs in it. */
export class Schedules {
  private readonly list: Schedule[] = [];

  add(run: (dt: number) => void, delay: number, interval: number, times: number): void {
    this.list.push({ run, wait: delay, interval, left: times, removed: false });
  }

  remove(run: (dt: number) => void): void {
    for (const schedule of this.list) if (schedule.run === run) schedule.removed = true;
  }

  clear(): void {
    for (const schedule of this.list) schedule.removed = true;
  }

  tick(dt: number): void {
    const known = this.list.length;
    for (let i = 0; i < known; i++) this.advance(this.list[i]!, dt);
    for (let i = this.list.length - 1; i >= 0; i--) if (this.list[i]!.removed) this.list.splice(i, 1);
  }

  private advance(schedule: Schedule, dt: number): void {
    schedule.wait -= dt;
    while (!schedule.removed && schedule.wait <= EPSILON) {
      if (--schedule.left <= 0) schedule.removed = true;
      schedule.run(schedule.interval || dt);
      if (schedule.interval <= 0) {
        schedule.wait = 0;
        return;
      }
      schedule.wait += schedule.interval;
    }
  }
}

/** Summed frame times miss round numbers by a hair. */
const EPSILON = 1e-6;
