import { type Clock, everyHour } from '../../src/shared/clock';
import { isOver } from '../days';

/**
 * What is kept for a day or a week, and ends with it. The calendar alone says when: whoever looks first afterwards ends
 * it, once. A timer only wakes somebody to look, as timers come early, or late after the machine has slept.
 */
export class Period<T> {
  private running: { period: number; state: T };

  constructor(
    clock: Clock,
    /** A number that grows with each one. */
    private readonly period: () => number,
    private readonly create: () => T,
    /** What is due then, such as prizes. */
    private readonly end: (state: T) => void = () => {},
  ) {
    this.running = { period: period(), state: create() };
    everyHour(clock, () => this.current);
  }

  get current(): T {
    const period = this.period();
    const { running } = this;
    if (isOver(running.period, period)) {
      this.running = { period, state: this.create() };
      this.end(running.state);
    }
    return this.running.state;
  }
}
