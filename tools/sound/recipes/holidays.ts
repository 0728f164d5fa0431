import { mix, type SoundEvent } from '../dsp';
import { bar, coin, drum, kettle, pluck, wood } from '../voices';
import { CLICK, call, EVENT, MOVE, type Recipes, run, swish, WIN } from './phrases';

/** Holidays. */
export const holidays: Recipes = {
  CHRISTMAS: [
    'christmas',
    EVENT,
    'small bells on a cart, a tune of our own',
    () => [
      ...Array.from(
        { length: 16 },
        (_, i): SoundEvent => [
          i * 0.15,
          mix([
            [0, coin({ ring: 0.12 })],
            [0.008, coin({ ring: 0.12 })],
            [0.015, coin({ ring: 0.1 }), 0.7],
          ]),
          i % 2 ? 0.12 : 0.22,
        ],
      ),
      ...run(bar, [5, null, 8, 7, 5, null, 4, null, 5, 7, 8, null, 10], 0.15, { peak: 0.6 }),
      [0, pluck(0), 0.4],
      [0.6, pluck(-1), 0.4],
      [1.2, pluck(0), 0.4],
      [1.8, pluck(3), 0.4],
    ],
    { last: 3 },
  ],
  CHRISTMASWIN: [
    'christmas_win',
    WIN,
    'the call on little bells',
    () => [
      ...call(bar, 0.09, { felt: 0.25 }),
      [0.36, bar(12, { felt: 0.25 }), 0.6],
      ...Array.from({ length: 8 }, (_, i): SoundEvent => [0.36 + i * 0.07, coin({ ring: 0.15 }), 0.25 - i * 0.02]),
    ],
    { last: 1.6 },
  ],
  CHRISTMASTHROW: [
    'christmas_throw',
    MOVE,
    'a snowball leaves the hand',
    () => [swish(0.32, 700, 2300, 0.6)],
    { last: 0.36 },
  ],
  CHRISTMASGET: [
    'christmas_get',
    EVENT,
    'caught one: two bells',
    () => [...run(bar, [8, 10], 0.07, { felt: 0.25, ring: 0.8 }), [0.07, coin({ ring: 0.2 }), 0.15]],
    { last: 0.7 },
  ],
  CHRISTMASREADYGO: [
    'christmas_ready',
    EVENT,
    'ready, steady, go',
    () => [
      ...[0, 0.45].flatMap((t): SoundEvent[] => [
        [t, kettle(2, { ring: 0.4 }), 0.7],
        [t, drum(130), 0.6],
      ]),
      [0.9, kettle(7), 0.8],
      [0.9, bar(10), 0.6],
      [0.9, drum(110, { slap: 0.7 }), 0.9],
      ...Array.from({ length: 5 }, (_, i): SoundEvent => [0.9 + i * 0.06, coin({ ring: 0.15 }), 0.2]),
    ],
    { last: 1.7 },
  ],
  CHRISTMASCLOCK: [
    'christmas_clock',
    CLICK,
    'a toy clock, one second a turn',
    () => [
      [0, wood(1050, { ring: 0.05 }), 0.9],
      [0, coin({ ring: 0.1 }), 0.15],
      [0.5, wood(840, { ring: 0.05 }), 0.7],
    ],
    { loop: 1, room: 0.04 },
  ],
};
