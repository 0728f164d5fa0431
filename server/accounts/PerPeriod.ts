import { isOver } from '../days';
import { PerPlayer } from './PerPlayer';

/** What one feature remembers of each player for a day, a week or a month; then it begins anew. */
export class PerPeriod<T> {
  private readonly states: PerPlayer<{ period: number; state: T }>;

  constructor(
    /** A number that changes when the period does. */
    private readonly period: () => number,
    private readonly create: () => T,
  ) {
    this.states = new PerPlayer(() => ({ period: period(), state: create() }));
  }

  of(player: { uid: number }): T {
    const own = this.states.of(player);
    const period = this.period();
    if (isOver(own.period, period)) Object.assign(own, { period, state: this.create() });
    return own.state;
  }
}
