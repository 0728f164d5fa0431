import { pick, type Random } from '../../src/shared/random';
import type { Account } from '../contract';
import type { Accounts } from './Accounts';

export interface Regular {
  player: Account;
  wonThisWeek: number;
}

const PEOPLE = 100;
const MOST_CHIPS = 8_000_000_000;
const BEST_WEEK = 900_000_000;
/** Neither the richest nor the poorest: newcomers feel at home with them. */
const GREETERS = { from: 40, to: 44 };

/** People who are there every week: they fill the lists of winners, and a newcomer finds his first friends among them. */
export class Regulars {
  private people?: readonly Regular[];

  constructor(
    private readonly accounts: Accounts,
    private readonly random: Random,
  ) {}

  get all(): readonly Regular[] {
    this.people ??= this.invent();
    return this.people;
  }

  get greeters(): Account[] {
    return this.all.slice(GREETERS.from, GREETERS.to).map(({ player }) => player);
  }

  /** A few have very much and most have little; the richest aren't always those who win. */
  private invent(): Regular[] {
    const wins = Array.from({ length: PEOPLE }, (_, place) => this.share(BEST_WEEK, place, 1.6));
    return Array.from({ length: PEOPLE }, (_, place) => {
      const wonThisWeek = pick(wins, this.random);
      wins.splice(wins.indexOf(wonThisWeek), 1);
      return { player: this.accounts.createBot(this.share(MOST_CHIPS, place, 1.9)), wonThisWeek };
    });
  }

  private share(most: number, place: number, steepness: number): number {
    return Math.round((most / (place + 1) ** steepness) * (0.9 + 0.1 * this.random()));
  }
}
