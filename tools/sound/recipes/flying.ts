import { line, rnd, type SoundEvent } from '../dsp';
import { air, bar, boom, kettle, whistle, wood } from '../voices';
import { call, EVENT, propeller, type Recipes } from './phrases';

/** Flying things. */
export const flying: Recipes = {
  CALL_BOMB: [
    'vindle/vx_call_bomb',
    EVENT + 1,
    'the called player gets the bomb',
    () => [
      [0, boom(0.8, { size: 0.85 }), 1],
      [0.1, kettle(0, { ring: 0.4 }), 0.2],
    ],
    { last: 1 },
  ],
  ROCKET_BOMB: [
    'vindle/vx_room_rocket_bomb',
    EVENT + 1,
    'a firework climbs for 1.4 s, then bursts over the table',
    () => [
      [
        0,
        whistle(1.4, line([0, 420], [1.4, 1700]), line([0, 0], [0.1, 0.5], [1.3, 1], [1.4, 0]), { vibrato: 0.015 }),
        0.25,
      ],
      [0, air(1.4, line([0, 900], [1.4, 3800]), line([0, 0], [0.08, 1], [1.4, 0.3]), 0.8), 0.3],
      [1.6, boom(1.2), 1],
      ...Array.from(
        { length: 22 },
        (): SoundEvent => [rnd(1.75, 2.7), wood(rnd(1700, 3800), { ring: 0.014, hard: 0.9 }), rnd(0.06, 0.25)],
      ),
    ],
  ],
  PLANE_FLY: [
    'vindle/vx_room_plane',
    EVENT,
    'a small propeller plane flies by with a banner',
    () => [[0, propeller(2.4), 1], ...call(bar, 0.1, { at: 1.2, peak: 0.3 })],
    { last: 2.4 },
  ],
};
