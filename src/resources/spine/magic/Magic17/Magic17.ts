/*
 * Builds the snowman effect as one clip, `boom`: the face slaps on, the eyes, carrot and mouth pop
 * up in turn, and from `MELTS` they all sink together. Joints and motions meet by joint name, and
 * `chunks` brings both halves for its own flying pieces.
 */
import { clip, effect, type JointMotion, joint, type NumberKey } from '../../../../engine';
import { burst } from '../../burst';
import { waver } from '../../motions';

const SECONDS = 2.2;
/**
 * Shared by `feature` and `melting`, so the parts slide just as the face flattens. The parts' last
 * key falls at `MELTS` + 0.5 = 2.1; a value above 1.7 would run past `SECONDS`.
 */
const MELTS = 1.6;

const chunks = burst('chunk', {
  count: 11,
  pictures: ['magic/snow'],
  to: 0.85,
  reach: 115,
  fall: 80,
  y: 12,
  scale: 0.6,
});

/** Put on with a pop, and sliding off when the face melts. */
const feature = (from: number, slides: number): JointMotion => ({
  scale: [
    [from, 0],
    [from + 0.16, 1, 'backOut'],
    [MELTS + 0.35, 1],
    [MELTS + 0.5, 0],
  ],
  y: [
    [MELTS, 0],
    [MELTS + 0.5, slides, 'quadIn'],
  ],
});
/**
 * Called with 1.2 for `scaleX` and 0 for `scaleY`: from 1.6 to 2.2 the face spreads while its
 * height goes to nothing.
 */
const melting = (width: number): NumberKey[] => [
  [0, 0.4],
  [0.08, 1.2, 'quadOut'],
  [0.2, 1, 'sineInOut'],
  [MELTS, 1],
  [SECONDS, width, 'quadIn'],
];

/** The snow sticks. Two coals, a carrot, and there sits a snowman until he melts. */
export default effect(
  [
    joint('face', { picture: 'magic/snow-face', y: 12 }),
    joint('eye1', { picture: 'magic/coal', x: -13, y: 24 }),
    joint('eye2', { picture: 'magic/coal', x: 13, y: 24 }),
    joint('mouth', { picture: 'magic/smile', y: -8 }),
    joint('carrot', { picture: 'magic/carrot', x: -14, y: 8, rotation: 42, scale: 0.9 }),
    ...chunks.joints,
  ],
  {
    boom: clip(SECONDS, {
      ...chunks.motions,
      face: {
        scaleX: melting(1.2),
        scaleY: melting(0),
        y: [
          [MELTS, 0],
          [SECONDS, -40, 'quadIn'],
        ],
      },
      eye1: feature(0.45, -40),
      eye2: feature(0.6, -34),
      carrot: { ...feature(0.8, -56), rotation: waver(0.95, 1.6, 0.3, 8) },
      mouth: feature(1, -26),
    }),
  },
);
