/*
 * Builds the toast as one clip, `boom`: two mugs mirror each other's swing, meet at `CLINK` and
 * throw up spray, after which foam settles as wig and moustache. The mugs share `swingIn` with
 * opposite signs, and all four large parts shrink away through `leave`.
 */
import { clip, effect, joint, type NumberKey } from '../../../../engine';
import { burst } from '../../burst';
import { pop, waver } from '../../motions';

const SECONDS = 2.1;
/**
 * Times the mugs' x and rotation keys and the start of the spray, so that they stay in step. It
 * has to remain below 0.6, the fixed time of the next rotation key.
 */
const CLINK = 0.3;

const spray = burst('spray', {
  count: 9,
  pictures: ['magic/foam', 'light/spark'],
  from: CLINK,
  to: 1.1,
  reach: 100,
  fall: 70,
  y: 34,
  scale: 0.6,
});

/** From one side in, against the other mug, and a little back. */
const swingIn = (side: number): NumberKey[] => [
  [0, side * 110],
  [CLINK, side * 30, 'quadIn'],
  [CLINK + 0.2, side * 52, 'backOut'],
];

/**
 * The whole scale track of the mugs, but only the tail for the foam, where it follows `pop`.
 * Whatever stands in front of it must end by 1.75: the moustache, the later of the two, is full
 * size at 1.
 */
const leave: NumberKey[] = [
  [1.75, 1],
  [SECONDS, 0, 'backIn'],
];

/** Cheers! Half of it ends up as a white wig and moustache. */
export default effect(
  [
    joint('wig', { picture: 'magic/foam', y: 48, scale: 1.7 }),
    joint('moustache', { picture: 'magic/foam', y: 2, scale: 0.8, rotation: 180 }),
    joint('left', { picture: 'magic/beer-mug', y: 26, scaleX: -1 }),
    joint('right', { picture: 'magic/beer-mug', y: 26 }),
    ...spray.joints,
  ],
  {
    boom: clip(SECONDS, {
      ...spray.motions,
      left: {
        x: swingIn(-1),
        rotation: [
          [0, -30],
          [CLINK, 14, 'quadIn'],
          [0.6, -8, 'sineInOut'],
        ],
        scale: leave,
      },
      right: {
        x: swingIn(1),
        rotation: [
          [0, 30],
          [CLINK, -14, 'quadIn'],
          [0.6, 8, 'sineInOut'],
        ],
        scale: leave,
      },
      wig: {
        y: [
          [0.45, 50],
          [0.7, 0, 'quadIn'],
          [1.6, 0],
          [SECONDS, -16],
        ],
        scale: [...pop(0.45, 0.25), ...leave],
        rotation: waver(0.8, 1.6, 0.4, 5),
      },
      moustache: { scale: [...pop(0.8, 0.2), ...leave], rotation: waver(1, 1.7, 0.24, 6) },
    }),
  },
);
