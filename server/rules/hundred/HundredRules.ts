import type { Random } from '../../../src/shared/random';

/** What one hundred-player game draws, and what it pays for it. */
export interface HundredRules<Outcome> {
  /** Everything that can be bet on, each with how much people like it. */
  appeal: ReadonlyMap<number, number>;
  draw(random: Random): Outcome;
  /** Below 0 the region lost, at 0 the stakes go back, else it pays so many times the stake. */
  oddsOf(outcome: Outcome, regionId: number): number;
  /** Percent of the jackpot, under the names that the record of it has for them. */
  jackpotRule: Readonly<Record<number, number>>;
  /** By the same names: how many times his stake somebody gets at most. One chip where nobody else bets would live on it. */
  jackpotLimit: Readonly<Record<number, number>>;
  /** The region whose players share in the jackpot now, and by which of its rules. */
  opensJackpot(outcome: Outcome): { regionId: number; rule: number } | undefined;
}
