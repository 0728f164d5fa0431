import type { Clock } from '../../src/shared/clock';
import type { TableVisit, VisitBook } from '../contract';

interface Entry {
  visit: TableVisit;
  gameType: string;
  endedAt: number;
  isTold: boolean;
}

const WEEK = 7 * 24 * 3600 * 1000;

/** What every player's visits to the tables brought, for a week. */
export class Visits implements VisitBook {
  private readonly entries = new Map<number, Entry[]>();

  constructor(private readonly clock: Clock) {}

  end(uid: number, gameType: string, visit: TableVisit): void {
    const entry = { visit, gameType, endedAt: this.clock.now(), isTold: false };
    this.entries.set(uid, [...this.ofThisWeek(uid), entry]);
  }

  /** The last visit to a game's tables; it is told once. */
  takeLast(uid: number, gameType: string): TableVisit | undefined {
    const last = this.ofThisWeek(uid).at(-1);
    if (!last || last.isTold || last.gameType !== gameType) return undefined;
    last.isTold = true;
    return last.visit;
  }

  /** At one game, or at all of them. */
  wonThisWeek(uid: number, gameType?: string): number {
    return this.ofThisWeek(uid)
      .filter((entry) => !gameType || entry.gameType === gameType)
      .reduce((sum, { visit }) => sum + visit.winChips, 0);
  }

  private ofThisWeek(uid: number): Entry[] {
    return (this.entries.get(uid) ?? []).filter(({ endedAt }) => endedAt > this.clock.now() - WEEK);
  }
}
