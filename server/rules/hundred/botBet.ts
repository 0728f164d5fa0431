import type { Random } from '../../../src/shared/random';
import type { Bet } from './BetBook';

/** How often people reach for each chip, the smallest first. */
const HABIT = [35, 30, 20, 13, 2];
/** Nobody puts more than this part of his purse on one place. */
const BOLDNESS = 1 / 15;

/** One chip somewhere, as people lay them; nothing when even the smallest is too much. */
export function botBet(
  levels: readonly number[],
  purse: number,
  appeal: ReadonlyMap<number, number>,
  random: Random,
): Bet | undefined {
  const chips = new Map(levels.flatMap((level, i) => (level <= purse * BOLDNESS ? [[level, HABIT[i]!]] : [])));
  if (chips.size === 0) return undefined;
  return { regionId: weighted(appeal, random), chips: weighted(chips, random) };
}

function weighted(weights: ReadonlyMap<number, number>, random: Random): number {
  let left = random() * [...weights.values()].reduce((sum, weight) => sum + weight, 0);
  for (const [choice, weight] of weights) {
    left -= weight;
    if (left < 0) return choice;
  }
  return [...weights.keys()].at(-1)!;
}
