import type { Clock, TimerId } from '../../src/shared/clock';

/** The clock of one side. While it rests that side answers, but nothing falls due: the other players sit still. */
export class RestingClock implements Clock {
  private isResting = false;
  private readonly overdue = new Map<TimerId, () => void>();

  constructor(private readonly clock: Clock) {}

  now(): number {
    return this.clock.now();
  }

  after(ms: number, run: () => void): TimerId {
    const id: TimerId = this.clock.after(ms, () => this.whenAwake(id, run));
    return id;
  }

  every(ms: number, run: () => void): TimerId {
    const id: TimerId = this.clock.every(ms, () => this.whenAwake(id, run));
    return id;
  }

  clear(id: TimerId | undefined): void {
    this.clock.clear(id);
    if (id !== undefined) this.overdue.delete(id);
  }

  rest(): void {
    this.isResting = true;
  }

  wake(): void {
    this.isResting = false;
    for (const [id, run] of this.overdue) if (this.overdue.delete(id)) run();
  }

  private whenAwake(id: TimerId, run: () => void): void {
    if (this.isResting) this.overdue.set(id, run);
    else run();
  }
}
