import { line, rnd, type SoundEvent } from '../dsp';
import { air, bar, boom, bubble, card, drum, flute, glass, kettle, pluck, splash, whistle, wood } from '../voices';
import { BLEBLE, call, EVENT, KUKURUYUK, MMM, MOVE, PRRT, type Recipes, run, say, sparkle, WOOF } from './phrases';

/** Magic emoji. */
export const magic: Recipes = {
  KISS: [
    'pz_magic_kiss',
    EVENT,
    'a big wet kiss, and hearts',
    () => [
      [0, say(MMM), 0.35],
      [0.17, air(0.05, line([0, 2200], [0.05, 4800]), line([0, 0], [0.04, 1], [0.05, 0]), 3), 0.5],
      [0.215, bubble(1000, 0.06), 1],
      ...run(bar, [7, 8, 10], 0.07, { at: 0.32, peak: 0.3 }),
    ],
    { last: 1 },
  ],
  ROSE: [
    'pz_magic_rose',
    EVENT,
    'a rose opens: strings upwards, one flute note',
    () => [...run(pluck, [0, 2, 3, 5, 7, 8, 10, 12], 0.06, { peak: 0.5, ring: 1.3 }), [0.42, flute(7, 0.8), 0.3]],
    { room: 0.2, last: 1.6 },
  ],
  WATER: [
    'pz_magic_water',
    EVENT,
    'a bucket of water',
    () => [
      [0, splash(1.1), 1],
      [0.01, drum(150, { ring: 0.12, slap: 0.9 }), 0.5],
      ...[0.8, 0.95, 1.15].map((t): SoundEvent => [t, bubble(rnd(700, 1300), 0.07), 0.3]),
    ],
    { last: 1.4 },
  ],
  TOMATO: [
    'pz_magic_tomato',
    EVENT,
    'splat, and some of it slides down',
    () => [
      [0, drum(140, { ring: 0.1, slap: 1 }), 0.8],
      [0.004, air(0.16, line([0, 2600], [0.16, 700]), line([0, 1], [0.16, 0]), 0.8), 0.8],
      ...[0.05, 0.09, 0.15].map((t): SoundEvent => [t, bubble(rnd(300, 600), 0.05), 0.45]),
      [0.3, whistle(0.35, line([0, 560], [0.35, 300]), line([0, 0], [0.05, 1], [0.35, 0])), 0.14],
    ],
    { last: 0.75 },
  ],
  COCK: ['pz_magic_cock', EVENT, 'kukuruyuk!', () => [[0, say(KUKURUYUK, { rough: 0.5 })]], { last: 1.6 }],
  DOG: [
    'pz_magic_dog',
    EVENT,
    'two friendly barks',
    () => [
      [0, say(WOOF, { rough: 0.9 }), 0.9],
      [0.27, say(WOOF, { pitch: 1.06, rough: 0.9 }), 0.9],
    ],
    { last: 0.6 },
  ],
  BEER: [
    'pz_magic_beer',
    EVENT,
    'cheers: two mugs, then foam',
    () => [
      [0, glass(1250, { ring: 0.35 }), 0.8],
      [0.01, glass(1480, { ring: 0.35 }), 0.7],
      ...[0.25, 0.34, 0.43, 0.53].map((t, i): SoundEvent => [t, bubble(330 + i * 45, 0.08), 0.6]),
      [0.25, air(1, line([0, 5200], [1, 7800]), line([0, 0], [0.15, 1], [1, 0]), 0.6), 0.22],
      ...Array.from({ length: 40 }, (): SoundEvent => [rnd(0.3, 1.2), bubble(rnd(1800, 4200), 0.012), rnd(0.03, 0.12)]),
    ],
    { last: 1.4 },
  ],
  LIKE: [
    'pz_magic_like',
    EVENT,
    'a thumb pops up',
    () => [
      [0, whistle(0.09, line([0, 300], [0.09, 900]), line([0, 0], [0.03, 1], [0.09, 0])), 0.7],
      ...run(kettle, [7, 10], 0.09, { at: 0.09, peak: 0.6 }),
    ],
    { last: 0.8 },
  ],
  HAMMER: [
    'pz_magic_hammer',
    EVENT,
    'bonk on the head, stars',
    () => [
      [0, wood(300, { ring: 0.16, hard: 0.3 }), 1],
      [0, drum(150, { ring: 0.15, slap: 0.5 }), 0.8],
      [
        0.06,
        whistle(
          0.45,
          (t) => 520 + 90 * Math.sin(52 * t) * Math.exp(-3 * t),
          (t) => Math.exp(-6 * t),
        ),
        0.35,
      ],
      ...run(bar, [12, 10, 12], 0.1, { at: 0.2, peak: 0.2, ring: 0.5 }),
    ],
    { last: 0.95 },
  ],
  DABIAN: [
    'pz_magic_dabian',
    EVENT,
    'something fell from above; nobody asks what',
    () => [
      [0, whistle(0.34, line([0, 1250], [0.34, 340]), line([0, 0], [0.04, 1], [0.34, 0.5])), 0.4],
      [0.35, bubble(210, 0.13), 1],
      [0.352, air(0.1, line([0, 1400], [0.1, 500]), line([0, 1], [0.1, 0]), 0.8), 0.5],
      [0.52, say(PRRT, { rough: 1 }), 0.55],
    ],
    { last: 0.95 },
  ],
  DAODAN: [
    'pz_magic_daodan',
    EVENT,
    'a missile climbs, is gone, comes down, bang',
    () => [
      [0, air(0.9, line([0, 500], [0.25, 1300], [0.9, 2600]), line([0, 0], [0.06, 1], [0.9, 0]), 0.8), 0.5],
      [0, drum(90, { ring: 0.3, slap: 0.6 }), 0.5],
      [
        1.3,
        whistle(0.8, line([0, 1900], [0.8, 620]), line([0, 0], [0.5, 0.6], [0.78, 1], [0.8, 0]), { vibrato: 0.01 }),
        0.3,
      ],
      [2.1, boom(0.9), 1],
    ],
  ],
  GIFTMAGIC: [
    'magic_gift',
    EVENT,
    'ribbon, paper, surprise',
    () => [
      [0, card(0.12, { snap: 0.2, from: 1600, to: 4800 }), 0.5],
      [0.1, card(0.1, { snap: 0.8, from: 3000 }), 0.5],
      [0.24, bubble(520, 0.06), 0.6],
      ...call(bar, 0.07, { at: 0.28, peak: 0.5 }),
      ...sparkle(8, 0.5, 0.55),
    ],
    { last: 1.5 },
  ],
  SNOWBALLMAGIC: [
    'snowball',
    EVENT,
    'a soft snowball, crumbs of ice',
    () => [
      [0, drum(130, { ring: 0.09, slap: 0.4 }), 0.7],
      [0, air(0.2, line([0, 3400], [0.2, 1300]), line([0, 1], [0.07, 0.5], [0.2, 0]), 0.6), 0.8],
      ...Array.from(
        { length: 12 },
        (): SoundEvent => [rnd(0.04, 0.35), glass(rnd(2600, 4800), { ring: 0.06 }), rnd(0.04, 0.14)],
      ),
    ],
    { last: 0.6 },
  ],
  BOMB_FLY: [
    'pz_magic_bomb_fly',
    MOVE,
    'a round bomb with a fizzing fuse flies over',
    () => [
      [
        0,
        air(
          0.75,
          (t) => 5200 + 900 * Math.sin(70 * t),
          (t) => Math.min(1, t * 30, (0.75 - t) * 20) * rnd(0.4, 1),
          0.7,
        ),
        0.3,
      ],
      [0, whistle(0.75, line([0, 520], [0.3, 900], [0.75, 430]), line([0, 0], [0.1, 1], [0.75, 0])), 0.4],
    ],
    { last: 0.85 },
  ],
  BOMB: [
    'pz_magic_bomb',
    EVENT + 1,
    'bang, soot in the face',
    () => [
      [0, boom(1.1), 1],
      [0.75, bubble(500, 0.05), 0.15],
    ],
    { last: 1.2 },
  ],
  GAIZHANG: [
    'pz_magic_gaizhang',
    EVENT - 2,
    'a rubber stamp, twice for good measure',
    () => [
      ...[0, 0.22].flatMap((t, i): SoundEvent[] => [
        [t, drum(170, { ring: 0.1, slap: 0.9 }), 0.7 + 0.3 * i],
        [t, wood(420, { ring: 0.06, hard: 0.2 }), 0.7],
        [t + 0.07, air(0.04, () => 2600, line([0, 0], [0.02, 1], [0.04, 0])), 0.08],
      ]),
    ],
    { last: 0.5 },
  ],
  GUILIAN: [
    'pz_magic_guilian',
    EVENT,
    'tongue out: bleblebleh',
    () => [[0, say(BLEBLE, { rough: 0.2 }), 1]],
    { last: 0.95 },
  ],
  PENHUO: [
    'pz_magic_penhuo',
    EVENT,
    'a breath of fire',
    () => [
      [
        0,
        air(
          1.2,
          line([0, 380], [0.25, 950], [1.2, 420]),
          (t) => Math.min(1, t * 7, (1.2 - t) * 2.2) * (0.75 + 0.25 * Math.sin(47 * t + 3 * Math.sin(19 * t))),
          0.7,
        ),
        1,
      ],
      [
        0,
        air(
          1.1,
          () => 3200,
          (t) => Math.min(1, t * 6, (1.1 - t) * 2) * (rnd() < 0.004 ? 3 : 0.25),
          0.7,
        ),
        0.35,
      ],
      ...Array.from(
        { length: 22 },
        (): SoundEvent => [rnd(0.15, 1.2), wood(rnd(1300, 2800), { ring: 0.012, hard: 0.9 }), rnd(0.08, 0.3)],
      ),
    ],
    { last: 1.4 },
  ],
};
