import { line, rnd, type SoundEvent } from '../dsp';
import { air, bar, kettle, shaker, whistle, wood } from '../voices';
import { CLICK, call, chips, coins, EVENT, knock, MOVE, type Recipes, run, swish, ticks, WIN } from './phrases';

/** Wheels, reels and draws. */
export const draws: Recipes = {
  ROULETTE: [
    'roulette',
    MOVE,
    "the wheel's pegs against a bamboo tongue",
    () => [
      swish(0.5, 400, 1500, 0.12),
      ...ticks(
        Array.from({ length: 120 }, (_, i) => (i < 60 ? 2.5 * Math.cbrt(i / 60) : 5 - 2.5 * Math.cbrt((120 - i) / 60))),
        () => wood(rnd(1050, 1150), { ring: 0.04, hard: 0.6 }),
      ),
    ],
    { room: 0.08 },
  ],
  SLOT_LOOP: [
    'slot_loop',
    CLICK,
    'little wooden drums turning',
    () => [
      ...Array.from(
        { length: 16 },
        (_, i): SoundEvent => [
          i * 0.05 + rnd(0, 0.004),
          wood(i % 4 ? 620 : 780, { ring: 0.04, hard: 0.3 }),
          i % 4 ? 0.4 : 0.7,
        ],
      ),
      ...Array.from({ length: 8 }, (_, i): SoundEvent => [i * 0.1, shaker(0.09, { bright: 0.7 }), 0.12]),
    ],
    { loop: 0.8, room: 0.04 },
  ],
  LUDRA_SLOT_LOOP: [
    'ludra_slot_loop',
    CLICK,
    'three reels run, then slow down one by one',
    () =>
      [...Array.from({ length: 15 }, (_, i) => i * 0.2), 3.08, 3.2, 3.4, 3.7].flatMap((t): SoundEvent[] => [
        [t, wood(780, { ring: 0.05 }), 0.7],
        [t, bar(5 + (Math.round(t * 5) % 5), { ring: 0.3, felt: 0.6 }), 0.2],
        ...(t < 2.4 ? [0.05, 0.1, 0.15] : [0.1]).map(
          (d): SoundEvent => [t + d, wood(620, { ring: 0.04, hard: 0.3 }), 0.35],
        ),
      ]),
    { room: 0.05 },
  ],
  SLOT_START: [
    'slot_start',
    MOVE,
    'the little machine slides out of the wall',
    () => [
      [0, wood(700, { ring: 0.05, hard: 0.3 }), 0.8],
      [0, air(0.26, line([0, 600], [0.26, 1500]), line([0, 0], [0.14, 1], [0.26, 0]), 1.5), 0.4],
      ...knock(0.25, 620, 0.8),
    ],
    { last: 0.42 },
  ],
  SLOT_END: [
    'slot_end',
    MOVE,
    'a reel drops into place',
    () => [...knock(0, 520, 0.9), [0.004, kettle(5, { ring: 0.25 }), 0.4]],
    { last: 0.28 },
  ],
  SLOT_AUTO_BET: [
    'slot_auto_bet',
    MOVE,
    'the lever: five teeth and a spring',
    () => [
      ...[0, 0.035, 0.065, 0.092, 0.115].map(
        (t, i): SoundEvent => [t, wood(900 + i * 90, { ring: 0.025, hard: 0.6 }), 0.5],
      ),
      [0.15, whistle(0.2, line([0, 420], [0.2, 780]), (t) => Math.exp(-t * 16) * (0.6 + 0.4 * Math.sin(180 * t))), 0.3],
      ...knock(0.15, 420, 0.7),
    ],
    { last: 0.4 },
  ],
  SLOT_WIN: [
    'slot_win',
    WIN,
    'three of a kind, coins in the tray',
    () => [
      ...call(kettle, 0.08, { peak: 0.6 }),
      ...run(bar, [10, 8, 10, 12], 0.1, { at: 0.32, peak: 0.5 }),
      ...coins(20, 1, 0.5, 0.25),
      ...chips(6, 0.8, 0.5, 0.15),
    ],
    { last: 2 },
  ],
  LUDRA_PLAY_DRAW_LOOP: [
    'ludra_play_draw_loop',
    MOVE,
    'the light runs round: slow, fast, and holds its breath',
    () => {
      const step = (k: number) => Math.abs(Math.sin((Math.PI * (k + 1)) / 54) - Math.sin((Math.PI * k) / 54));
      let t = 0;
      return Array.from({ length: 55 }, (_, k): SoundEvent => {
        const at = t;
        t += k > 49 ? 5 * step(k) : step(k) + 0.03;
        return [at, bar([5, 7, 8, 10, 8, 7][k % 6]!, { ring: 0.16, felt: 0.4 }), 0.5 + (k % 10 ? 0 : 0.3)];
      });
    },
    { room: 0.08 },
  ],
  HAJRA_TEST: [
    'hajra_test',
    CLICK,
    'the prayer light flickers along a row of small bells',
    () =>
      [5, 7, 8, 10, 12, 10, 8, 7, 5, 8, 7, 10, 8, 12, 10, 7].map(
        (n, i): SoundEvent => [i * 0.045, bar(n, { ring: 0.2, felt: 0.4 }), i % 4 ? 0.5 : 0.75],
      ),
    { loop: 0.72, room: 0.1 },
  ],
  HAJRA_TEST2: [
    'hajra_test2',
    EVENT,
    'it stays; the cell blinks five times',
    () => [
      ...[0, 0.2, 0.4, 0.6, 0.8].map((t, i): SoundEvent => [t, bar(i % 2 ? 8 : 10, { ring: 0.9 }), 0.75 * 0.85 ** i]),
      [0, kettle(5), 0.4],
    ],
    { last: 1.4 },
  ],
};
