import type { Clock, TimerId } from '../../src/shared/clock';

/**
 * The clock of one side. While it rests nothing falls due there: at the operator's side the other players sit still, at
 * the app's side the phone has stopped the page.
 */
export class RestingClock implements Clock {
  private isResting = false;
  /** In the order in which it fell due. A timer that repeats itself waits once. */
  private readonly overdue = new Map<TimerId | symbol, () => void>();

  constructor(private readonly clock: Clock) {}

  now(): number {
    return this.clock.now();
  }

  after(ms: number, run: () => void): TimerId {
    const id: TimerId = this.clock.after(ms, () => this.dueNow(id, run));
    return id;
  }

  every(ms: number, run: () => void): TimerId {
    const id: TimerId = this.clock.every(ms, () => this.dueNow(id, run));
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

  /** At once, or as soon as it wakes. */
  whenAwake(run: () => void): void {
    this.dueNow(Symbol(), run);
  }

  private dueNow(id: TimerId | symbol, run: () => void): void {
    if (this.isResting) this.overdue.set(id, run);
    else run();
  }
}
