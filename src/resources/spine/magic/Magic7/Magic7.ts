/*
 * Builds the bucket prank as one clip, `boom`. The bucket rocks, turns over at `TIPS`, drops and
 * settles upside down, while the water stretches downwards and a fish tumbles out. The fish
 * bounces between -118 and ever lower peaks, -90, -98 and -106, before it shrinks away together
 * with the bucket.
 */
import { clip, effect, joint } from '../../../../engine';
import { burst } from '../../burst';
import { fade, pop, waver } from '../../motions';

const SECONDS = 2.3;
/**
 * Water, fish and splash are timed from here: the pour starts at 0.5, the fish at 0.55, the splash
 * at 0.65. The bucket's own keys around it are fixed, so it has to lie between 0.35 and 0.85 to
 * keep them in order.
 */
const TIPS = 0.45;

/**
 * Starts 0.2 after the tipping, when the pour is already partly stretched, so that the drops don't
 * fly before there is water.
 */
const splash = burst('drop', {
  count: 14,
  pictures: ['magic/water'],
  from: TIPS + 0.2,
  to: 1.6,
  reach: 120,
  fall: 90,
  height: 0.7,
  y: 20,
});

/** A bucket is emptied over the head, with a fish in it, and then stays on the head. */
export default effect(
  [
    joint('pour', { picture: 'magic/pour', y: 104, anchorY: 1 }),
    ...splash.joints,
    joint('fish', { picture: 'magic/tropical-fish', x: 4, y: 70 }),
    joint('bucket', { picture: 'magic/bucket', y: 122 }),
  ],
  {
    boom: clip(SECONDS, {
      ...splash.motions,
      bucket: {
        scale: [...pop(), [2.05, 1], [SECONDS, 0, 'backIn']],
        rotation: [
          [0.25, 0],
          [0.35, 12, 'sineInOut'],
          [TIPS, -10, 'sineInOut'],
          [TIPS + 0.25, 168, 'quadInOut'],
          [1.1, 180],
          [1.3, 172],
          [1.45, 186, 'sineInOut'],
          [1.6, 180, 'sineInOut'],
        ],
        y: [
          [1, 0],
          [1.25, -98, 'quadIn'],
          [1.35, -90, 'quadOut'],
          [1.45, -98, 'quadIn'],
        ],
      },
      pour: {
        scaleY: [
          [TIPS + 0.05, 0],
          [TIPS + 0.3, 1.15, 'quadIn'],
        ],
        opacity: fade(0.95, 0.15),
      },
      fish: {
        scale: [...pop(TIPS + 0.1, 0.15), [2.05, 1], [SECONDS, 0, 'backIn']],
        x: [
          [0.6, 0],
          [1.1, 62, 'quadOut'],
        ],
        y: [
          [0.6, 0],
          [0.8, 20, 'quadOut'],
          [1.15, -118, 'quadIn'],
          [1.3, -90, 'quadOut'],
          [1.45, -118, 'quadIn'],
          [1.58, -98, 'quadOut'],
          [1.7, -118, 'quadIn'],
          [1.82, -106, 'quadOut'],
          [1.94, -118, 'quadIn'],
        ],
        rotation: waver(0.7, 2.05, 0.28, 32),
      },
    }),
  },
);
