import { line } from '../dsp';
import { air, bar, chip, drum, glass, kettle, pluck, shaker, wood } from '../voices';
import { chips, coins, EVENT, MOVE, type Recipes, run, swish, TICK } from './phrases';

/** Chips and coins. */
export const money: Recipes = {
  BET: [
    'pz_table_bet',
    MOVE,
    'three chips put down',
    () => [
      [0, chip(), 0.9],
      [0.045, chip(), 0.7],
      [0.1, chip(), 0.85],
      [0.1, drum(220, { ring: 0.06, slap: 0 }), 0.25],
    ],
    { room: 0.06, last: 0.22 },
  ],
  KORRIN_HUNDRED_BET_CHIP: [
    'korrin_hundred/korrin_hundred_bet_chip',
    TICK,
    "one chip among a hundred players' chips",
    () => [[0, chip({ bright: 1.06 })]],
    { room: 0.03, last: 0.09 },
  ],
  MOVE_CHIP: [
    'pz_table_chipmove',
    MOVE,
    'a row of chips flies over and lands',
    () => [swish(0.3, 900, 1900, 0.1), ...chips(9, 0.42)],
    { last: 0.55 },
  ],
  KORRIN_HUNDRED_CHIP_MOVE: [
    'korrin_hundred/korrin_hundred_chip_move',
    MOVE,
    'many chips cross the table at once',
    () => [swish(0.45, 800, 2200, 0.14), ...chips(18, 0.6)],
    { last: 0.75 },
  ],
  COLLECT_POT: [
    'pz_table_collect_pot',
    MOVE,
    'chips raked together into a pile',
    () => [
      [0, air(0.34, line([0, 1300], [0.34, 800]), line([0, 0], [0.12, 1], [0.34, 0])), 0.2],
      ...chips(15, 0.5, 0.05),
      [0.56, chip(), 0.9],
    ],
    { last: 0.72 },
  ],
  CHANGE_CHIPS: [
    'vindle/vx_change_chips',
    MOVE,
    'chips change hands, one string agrees',
    () => [...chips(8, 0.34), [0.3, pluck(7, { ring: 0.5 }), 0.35]],
    { last: 0.7 },
  ],
  KORRIN_RIASE_PANEL_SLIDE: [
    'pz_raise_panel_slide',
    TICK - 2,
    'one notch of the bet slider',
    () => [
      [0, wood(1250, { ring: 0.025, hard: 0.6 }), 0.7],
      [0, chip({ bright: 1.2 }), 0.25],
    ],
    { room: 0.01, last: 0.05 },
  ],
  KORRIN_RIASE_PANEL_ALLIN: [
    'pz_raise_panel_allIn',
    EVENT,
    'the whole pile pushed in, a drum dares you',
    () => [
      ...chips(12, 0.3),
      [0, air(0.35, line([0, 500], [0.35, 2600]), line([0, 0], [0.3, 1], [0.35, 0])), 0.35],
      [0.35, drum(110, { ring: 0.35, slap: 0.6 }), 1],
      [0.35, kettle(5), 0.6],
      [0.35, kettle(8), 0.5],
    ],
    { last: 1.1 },
  ],
  ODDS_ADD: [
    'vindle/vx_odds_add',
    EVENT,
    'the multiplier grows with each step',
    () => [
      ...run(kettle, [3, 5, 7], 0.08, { peak: 0.6, grow: 1.15 }),
      [0.24, bar(10, { ring: 0.9 }), 0.6],
      [0.24, shaker(0.12), 0.2],
    ],
    { last: 0.85 },
  ],
  LOTTERY_COIN: [
    'lotterytimed_coin',
    EVENT,
    'coins fall into a bowl',
    () => [...coins(16, 0.8), [0.1, glass(1180, { ring: 0.4 }), 0.2], [0.5, glass(1330, { ring: 0.4 }), 0.2]],
    { last: 1.2 },
  ],
};
