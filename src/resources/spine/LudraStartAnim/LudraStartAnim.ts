import { type ClipData, clip, effect, type JointMotion, joint, type NumberKey } from '../../../engine';
import { burst } from '../burst';
import { fade, pop, turn } from '../motions';

const SECONDS = 2;
const TILES = 7;
const MIXED = 1;

const stars = burst('star', {
  count: 14,
  pictures: ['effect/star', 'light/spark', 'prize/confetti-1', 'prize/confetti-3'],
  from: MIXED,
  to: 1.9,
  reach: 260,
  height: 0.55,
  fall: 30,
  scale: 0.8,
});

/** Round the middle of the table in a long oval, as hands do that mix the tiles. */
const round = (i: number, read: (angle: number) => number): NumberKey[] => [
  ...Array.from({ length: 9 }, (_, step): NumberKey => {
    const angle = ((i / TILES) * 2 + (step / 8) * 1.6) * Math.PI;
    return [0.1 + (step / 8) * (MIXED - 0.25), read(angle)];
  }),
  [MIXED, 0, 'quadIn'],
];

const mix = (i: number): JointMotion => ({
  x: round(i, (angle) => Math.cos(angle) * (150 + (i % 3) * 30)),
  y: round(i, (angle) => Math.sin(angle) * (62 + (i % 2) * 26)),
  rotation: turn(MIXED, i % 2 ? 300 : -260),
  scale: pop(0, 0.2),
  opacity: [
    [MIXED, 1],
    [MIXED + 0.12, 0],
  ],
});

const motions: ClipData['joints'] = {
  ...stars.motions,
  ...Object.fromEntries(Array.from({ length: TILES }, (_, i) => [`tile${i}`, mix(i)])),
  glow: { scale: pop(MIXED - 0.05, 0.3), opacity: fade(1.7) },
  words: { scale: pop(MIXED, 0.3), opacity: fade(1.75, 0.25) },
};

/** Before a hand: the tiles are mixed, and out of them leaps the call to begin. */
export default effect(
  [
    joint('glow', { picture: 'light/glow', width: 560, height: 280 }),
    ...Array.from({ length: TILES }, (_, i) => joint(`tile${i}`, { picture: 'domino_card/back', scale: 0.62 })),
    ...stars.joints,
    joint('words', { picture: 'words/start' }),
  ],
  { play: clip(SECONDS, motions) },
);
