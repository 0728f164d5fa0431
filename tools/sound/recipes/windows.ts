import { line } from '../dsp';
import { air, bar, gong, kettle, pluck, wood } from '../voices';
import { CLICK, call, EVENT, knock, MOVE, type Recipes, run, sparkle, swish, WIN } from './phrases';

/** Buttons and windows. */
export const windows: Recipes = {
  CLICK_BUTTON: [
    'pz_button_click',
    CLICK,
    'fingertip on a glazed sweet',
    () => [
      [0, wood(880, { ring: 0.045, hard: 0.5 }), 0.8],
      [0, bar(7, { ring: 0.09, felt: 0.6, beat: 0 }), 0.35],
    ],
    { room: 0.03, last: 0.11 },
  ],
  WINDOW_CLOSE: [
    'pz_button_return',
    CLICK,
    'the same fingertip, a step lower and back',
    () => [
      [0, wood(700, { ring: 0.04, hard: 0.4 }), 0.6],
      [0.045, wood(520, { ring: 0.05, hard: 0.4 }), 0.8],
      [0.045, bar(3, { ring: 0.1, felt: 0.8, beat: 0 }), 0.3],
    ],
    { room: 0.03, last: 0.14 },
  ],
  SCENE_SWITCH: [
    'pz_scene_switch',
    MOVE,
    'a tap on the frame, a cloth curtain drawn aside, two strings behind it',
    () => [
      [0, wood(760, { ring: 0.05, hard: 0.3 }), 0.8],
      swish(0.42, 500, 2400, 0.5),
      [0.2, pluck(3, { ring: 0.7 }), 0.6],
      [0.3, pluck(7, { ring: 0.8 }), 0.6],
    ],
  ],
  SHOW_PRIZE: [
    'pz_show_prize',
    WIN,
    'ribbon drops, the call rings, lights twinkle',
    () => [
      swish(0.25, 900, 3200, 0.25),
      ...call(bar, 0.09, { at: 0.16 }),
      [0.52, kettle(7), 0.7],
      [0.52, gong(-5, { ring: 1.6 }), 0.5],
      [0.52, bar(10), 0.6],
      ...sparkle(9, 0.9, 0.65),
    ],
    { last: 2.2 },
  ],
  OPEN_BOX: [
    'pz_open_box',
    EVENT,
    'latch, lid, and light coming out',
    () => [
      ...knock(0, 900, 0.6),
      [0.09, air(0.28, line([0, 420], [0.28, 900]), line([0, 0], [0.1, 1], [0.28, 0]), 5), 0.25],
      ...run(bar, [3, 5, 7, 8, 10], 0.055, { at: 0.22, peak: 0.5 }),
      ...sparkle(7, 0.5, 0.5),
    ],
    { last: 1.5 },
  ],
};
