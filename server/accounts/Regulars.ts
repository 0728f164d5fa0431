import type { Clock } from '../../src/shared/clock';
import { type Random, randomInt } from '../../src/shared/random';
import type { Account } from '../contract';
import { weekOf } from '../days';
import type { Accounts } from './Accounts';
import { PerPeriod } from './PerPeriod';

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
  private people?: readonly Account[];
  private readonly wins = new PerPeriod(
    () => weekOf(this.clock),
    () => ({ chips: this.share(BEST_WEEK, randomInt(0, PEOPLE - 1, this.random), 1.6) }),
  );

  constructor(
    private readonly accounts: Accounts,
    private readonly clock: Clock,
    private readonly random: Random,
  ) {}

  /** A few have very much and most have little; the richest aren't always those who win. */
  get all(): readonly Regular[] {
    this.people ??= Array.from({ length: PEOPLE }, (_, place) =>
      this.accounts.createBot(this.share(MOST_CHIPS, place, 1.9)),
    );
    return this.people.map((player) => ({ player, wonThisWeek: this.wins.of(player).chips }));
  }

  get greeters(): Account[] {
    return this.all.slice(GREETERS.from, GREETERS.to).map(({ player }) => player);
  }

  private share(most: number, place: number, steepness: number): number {
    return Math.round((most / (place + 1) ** steepness) * (0.9 + 0.1 * this.random()));
  }
}
