/*
 * Builds a jack-in-the-box as one clip, `boom`. Box and lid shake until `OPENS`; then the lid
 * flies off, the spring stretches with the clown on top, and confetti bursts. Spring and clown are
 * separate joints that stay together only because their height keys share the same times, so a
 * bounce must be retimed in both.
 */
import { clip, effect, joint, type NumberKey } from '../../../../engine';
import { burst } from '../../burst';
import { pop, waver } from '../../motions';

const SECONDS = 2.2;
/**
 * Ends the shaking and starts the lid's flight, the spring, the clown and the confetti. The keys
 * after it are fixed times, the first at 0.64, so it has to stay below that for the keys to remain
 * in order.
 */
const OPENS = 0.5;

const confetti = burst('confetti', {
  count: 18,
  pictures: [1, 2, 3, 4, 5].map((i) => `prize/confetti-${i}`),
  from: OPENS,
  to: 1.9,
  reach: 130,
  fall: 110,
  y: 40,
  scale: 1.3,
});

/**
 * Added after `pop` in the box's scale. The key at 1.95 holds full size; without it the box would
 * start shrinking as soon as it had popped up at 0.2. By then the spring is down.
 */
const leave: NumberKey[] = [
  [1.95, 1],
  [SECONDS, 0, 'backIn'],
];

/** It rattles, it ticks, and then somebody jumps out of it. */
export default effect(
  [
    joint('spring', { picture: 'magic/spring', y: 14, anchorY: 0 }),
    joint('clown', { picture: 'magic/clown', y: 14 }),
    joint('box', { picture: 'magic/box', y: 0 }),
    joint('lid', { picture: 'magic/lid', y: 38 }),
    ...confetti.joints,
  ],
  {
    boom: clip(SECONDS, {
      ...confetti.motions,
      box: { scale: [...pop(0, 0.2), ...leave], rotation: waver(0.18, OPENS, 0.1, 7) },
      lid: {
        scale: pop(0, 0.2),
        rotation: [...waver(0.18, OPENS, 0.1, 9), [1.2, 260]],
        x: [
          [OPENS, 0],
          [1.2, 96],
        ],
        y: [
          [OPENS, 0],
          [0.78, 96, 'quadOut'],
          [1.2, -30, 'quadIn'],
        ],
        opacity: [
          [1, 1],
          [1.2, 0],
        ],
      },
      spring: {
        scaleY: [
          [OPENS, 0],
          [0.64, 1.5, 'quadOut'],
          [0.8, 0.85, 'sineInOut'],
          [0.96, 1.2, 'sineInOut'],
          [1.12, 1, 'sineInOut'],
          [1.8, 1],
          [1.95, 0, 'quadIn'],
        ],
      },
      clown: {
        y: [
          [OPENS, 0],
          [0.64, 122, 'quadOut'],
          [0.8, 80, 'sineInOut'],
          [0.96, 104, 'sineInOut'],
          [1.12, 90, 'sineInOut'],
          [1.8, 90],
          [1.95, 0, 'quadIn'],
        ],
        scale: [
          [OPENS, 0.3],
          [0.64, 1.1],
          [1.8, 1],
          [1.95, 0.3],
          [2, 0],
        ],
        rotation: waver(1, 1.8, 0.24, 12),
      },
    }),
  },
);
