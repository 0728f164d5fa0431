/*
 * Rules of a betting game on three dice, in the form that the other hundred-player rules share. A
 * draw gives three faces, and both the odds of a region and the opening of the jackpot are worked
 * out from that throw alone, without any state. The number of a region carries its meaning: taking
 * an offset away leaves the total or the face that was bet on.
 */
import { DiceRegion, diceRegions } from '../../../src/protocol/games/diceHundred';
import { randomInt } from '../../../src/shared/random';
import type { HundredRules } from './HundredRules';

export type Dice = readonly [number, number, number];

/** What the totals 4 to 10 pay; 11 to 17 mirror them. */
const TOTAL_ODDS: Record<number, number> = { 4: 50, 5: 18, 6: 14, 7: 12, 8: 8, 9: 6, 10: 6 };
const ANY_TRIPLE_ODDS = 24;
const TRIPLE_ODDS = 150;
const LOST = -1;

/** Regions are numbered in rows. */
const FIRST_TOTAL = 14;
const LAST_TOTAL = 27;
const TOTAL_OFFSET = 10;
const TRIPLE_OFFSET = 30;

/** Of the jackpot, by the total of the dice; 17 stands for 4 as well. */
const JACKPOT = { 3: 50, 17: 10, 18: 50 };

const totalOf = (dice: Dice) => dice[0] + dice[1] + dice[2];
const isTriple = ([a, b, c]: Dice) => a === b && b === c;

function appealOf(regionId: number): number {
  if (regionId === DiceRegion.SMALL || regionId === DiceRegion.BIG) return 30;
  if (regionId < DiceRegion.BIG) return 5;
  return regionId >= FIRST_TOTAL && regionId <= LAST_TOTAL ? 3 : 1;
}

/** Three dice under a bowl. */
export const diceHundred: HundredRules<Dice> = {
  appeal: new Map(diceRegions.map((regionId) => [regionId, appealOf(regionId)])),
  jackpotRule: JACKPOT,
  jackpotLimit: { 3: 20, 17: 20, 18: 20 },

  draw: (random) => [randomInt(1, 6, random), randomInt(1, 6, random), randomInt(1, 6, random)],

  oddsOf(dice, regionId) {
    const total = totalOf(dice);
    // A triple loses here whatever its total, so 2-2-2 pays neither small nor big.
    if (regionId === DiceRegion.SMALL) return !isTriple(dice) && total <= 10 ? 1 : LOST;
    if (regionId === DiceRegion.BIG) return !isTriple(dice) && total > 10 ? 1 : LOST;
    // Pays once for each die that shows the number: 5-5-2 pays 2 on region 5. No match counts 0,
    // which would hand the stake back, so it becomes a loss.
    if (regionId < DiceRegion.BIG) return dice.filter((face) => face === regionId).length || LOST;
    // Region 27 is total 17, and min(17, 21 - 17) = 4 finds its odds of 50.
    if (regionId <= LAST_TOTAL)
      return regionId - TOTAL_OFFSET === total ? TOTAL_ODDS[Math.min(total, 21 - total)]! : LOST;
    if (regionId === DiceRegion.ANY_TRIPLE) return isTriple(dice) ? ANY_TRIPLE_ODDS : LOST;
    return isTriple(dice) && dice[0] === regionId - TRIPLE_OFFSET ? TRIPLE_ODDS : LOST;
  },

  opensJackpot(dice) {
    const total = totalOf(dice);
    // These totals are always triples, so any die names the region: 1-1-1 opens 31, 6-6-6 opens
    // 36.
    if (total === 3 || total === 18) return { regionId: TRIPLE_OFFSET + dice[0], rule: total };
    return total === 4 || total === 17 ? { regionId: TOTAL_OFFSET + total, rule: 17 } : undefined;
  },
};
