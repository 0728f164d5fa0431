import { bar, drum, gong, kettle } from '../voices';
import { call, chips, coins, EVENT, type Recipes, run, WIN } from './phrases';

/** Hundred-player tables. */
export const hundred: Recipes = {
  KORRIN_HUNDRED_POT: [
    'korrin_hundred/korrin_hundred_pot',
    WIN + 1,
    'the jackpot bursts and keeps raining',
    () => [
      [0, drum(85, { ring: 0.5, slap: 0.8 }), 1],
      [0, gong(-5, { ring: 2 }), 0.8],
      ...run(bar, [2, 3, 5, 7, 8, 10, 12], 0.08, { at: 0.1, peak: 0.55 }),
      ...coins(40, 1.8, 0.2, 0.3),
      ...chips(16, 1.6, 0.3, 0.2),
    ],
    { last: 2.4 },
  ],
  KORRIN_HUNDRED_POT_WIN: [
    'korrin_hundred/korrin_hundred_pot_win',
    WIN + 1,
    'and part of it is yours',
    () => [
      ...call(kettle, 0.09),
      ...run(bar, [7, 8, 10, 12], 0.09, { at: 0.36, peak: 0.65 }),
      [0.72, gong(-5, { ring: 1.6 }), 0.7],
      ...coins(18, 1, 0.7, 0.25),
    ],
    { last: 2.3 },
  ],
  KORRIN_HUNDRED_TOTAL_WIN: [
    'korrin_hundred/korrin_hundred_total_win',
    WIN,
    'this round was yours',
    () => [...call(bar, 0.08), [0.32, kettle(8), 0.5], [0.32, bar(10), 0.5], ...chips(6, 0.3, 0.4, 0.2)],
    { last: 1.4 },
  ],
  KORRIN_HUNDRED_TOTAL_LOSE: [
    'korrin_hundred/korrin_hundred_total_lose',
    EVENT - 1,
    'this round was not',
    () => [...run(kettle, [3, 2, 0], 0.12, { peak: 0.5, ring: 0.6, felt: 1.2 }), [0.24, drum(100, { slap: 0 }), 0.4]],
    { last: 0.95 },
  ],
};
