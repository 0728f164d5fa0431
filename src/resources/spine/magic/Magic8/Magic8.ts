/*
 * Builds the rose effect as one clip, `boom`: the rose shoots up past its full height, settles,
 * sways and folds away at the end, in front of a glow that fades earlier. Two bursts are laid over
 * it, each adding its joints and its motions.
 */
import { clip, effect, joint } from '../../../../engine';
import { burst } from '../../burst';
import { fade, pop, waver } from '../../motions';

const SECONDS = 2;

/**
 * Begins at 0.4, once the rose has passed its greatest height at 0.35.
 */
const petals = burst('petal', {
  count: 14,
  pictures: ['magic/petal'],
  from: 0.4,
  to: 1.95,
  reach: 110,
  fall: 80,
  y: 50,
});
/**
 * `fall` has the opposite sign to that of the petals, so the two bursts part.
 */
const hearts = burst('heart', {
  count: 5,
  pictures: ['magic/red-heart', 'light/spark'],
  from: 0.5,
  to: 1.7,
  reach: 80,
  fall: -50,
  y: 40,
  seed: 4,
});

/** A rose grows out of the collar, bows to its chosen one and rains petals. */
export default effect(
  [
    joint('glow', { picture: 'light/glow', y: 20, scale: 0.8 }),
    joint('rose', { picture: 'magic/rose', x: 4, y: -34, anchorY: 0 }),
    ...petals.joints,
    ...hearts.joints,
  ],
  {
    boom: clip(SECONDS, {
      ...petals.motions,
      ...hearts.motions,
      glow: { scale: pop(0.1, 0.4), opacity: fade(1.5, 0.4) },
      rose: {
        scaleY: [
          [0, 0],
          [0.35, 1.25, 'quadOut'],
          [0.5, 1.05, 'sineInOut'],
          [1.7, 1.05],
          [SECONDS, 0, 'backIn'],
        ],
        scaleX: [
          [0, 0.4],
          [0.35, 0.9, 'quadOut'],
          [0.5, 1.1, 'backOut'],
          [1.7, 1.1],
          [SECONDS, 0, 'backIn'],
        ],
        rotation: waver(0.5, 1.7, 0.8, 14),
      },
    }),
  },
);
