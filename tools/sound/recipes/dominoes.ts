import { line, rnd, type SoundEvent } from '../dsp';
import { air, drum, tile, wood } from '../voices';
import { EVENT, knock, MOVE, type Recipes, TICK } from './phrases';

/** Domino tiles. */
export const dominoes: Recipes = {
  DEAL_CARD: [
    'pz_table_deal',
    TICK,
    'a tile lands on felt; heard 28 times a hand',
    () => [
      [0, tile({ size: 0.95, force: 0.7 }), 0.8],
      [0, drum(240, { ring: 0.04, slap: 0 }), 0.15],
    ],
    { room: 0.03, last: 0.09 },
  ],
  DISCARD: [
    'pz_table_discard',
    MOVE,
    'a tile slapped on the table with a grin',
    () => [
      [0, tile({ size: 1.08, force: 1.3 }), 1],
      [0.001, drum(205, { ring: 0.1, slap: 0.4 }), 0.35],
    ],
    { room: 0.12, last: 0.24 },
  ],
  KORRIN_HUNDRED_SHOW_CARD: [
    'korrin_hundred/korrin_hundred_show_card',
    MOVE,
    'a row of tiles turned over, left to right',
    () => [
      [0, air(0.2, line([0, 1500], [0.2, 2600]), line([0, 0], [0.1, 1], [0.2, 0]), 2), 0.12],
      ...[0.14, 0.2, 0.26, 0.33].map((t, i): SoundEvent => [t, tile({ size: 1.02 - i * 0.03 }), 0.6 + i * 0.12]),
    ],
    { last: 0.5 },
  ],
  DICE_HUNDRED_HILO_SHAKE: [
    'korrin_hundred/hilo_hundred_shake',
    EVENT,
    'three dice in a bamboo cup, then the cup on the table',
    () => [
      ...Array.from(
        { length: 26 },
        (_, i): SoundEvent => [
          i * 0.042 + rnd(0, 0.016),
          tile({ size: rnd(0.6, 0.75), force: 0.4 }),
          0.3 + 0.35 * Math.sin(i * 0.9) ** 2,
        ],
      ),
      ...Array.from({ length: 6 }, (_, i): SoundEvent => [i * 0.18 + 0.04, wood(430, { ring: 0.06, hard: 0.2 }), 0.35]),
      ...knock(1.22, 300, 1),
    ],
    { last: 1.5 },
  ],
};
