/*
 * Presses large lips on the face, then shrinks and tilts them into a small print beside the
 * middle. The print has settled at 0.62 and fades from 1.2 to 1.5. Hearts fly meanwhile from the
 * same height as the lips, 12.
 */
import { clip, effect, joint } from '../../../../engine';
import { burst } from '../../burst';
import { fade, pop } from '../../motions';

/**
 * The negative fall makes them rise: burst subtracts it, so they end 46 higher. They are fully out
 * at 0.25 + 1.15 / 3 = 0.63, about when the print settles.
 */
const hearts = burst('heart', {
  count: 8,
  pictures: ['magic/red-heart'],
  from: 0.25,
  to: 1.4,
  reach: 84,
  fall: -46,
  y: 12,
});

/** A kiss that presses itself on the whole face. The print stays a while, and so do the red cheeks. */
export default effect(
  [joint('blush', { picture: 'magic/blush', y: 4 }), joint('lips', { picture: 'magic/kiss', y: 12 }), ...hearts.joints],
  {
    boom: clip(1.5, {
      ...hearts.motions,
      blush: { scale: pop(0.3), opacity: fade(1.2) },
      lips: {
        scaleX: [
          [0, 2.1],
          [0.14, 0.86, 'quadIn'],
          [0.24, 1.12, 'sineOut'],
          [0.42, 0.94, 'sineInOut'],
          [0.62, 0.52, 'backIn'],
        ],
        scaleY: [
          [0, 2.1],
          [0.14, 1.08, 'quadIn'],
          [0.24, 0.72, 'sineOut'],
          [0.42, 1, 'sineInOut'],
          [0.62, 0.52, 'backIn'],
        ],
        x: [
          [0.42, 0],
          [0.62, 16, 'quadIn'],
        ],
        rotation: [
          [0.42, 0],
          [0.62, 18, 'quadIn'],
        ],
        opacity: [
          [0, 0],
          [0.1, 1],
          [1.2, 1],
          [1.5, 0],
        ],
      },
    }),
  },
);
