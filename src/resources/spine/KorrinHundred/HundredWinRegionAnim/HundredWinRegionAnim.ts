/*
 * Lights up a winning field with a glow and a burst of stars.
 */
import { clip, effect, joint } from '../../../../engine';
import { burst } from '../../burst';

/**
 * Ends at 1, together with the clip; the glow stops at 0.8 opacity, not at zero.
 */
const stars = burst('star', {
  count: 10,
  pictures: ['light/spark', 'effect/star'],
  to: 1,
  reach: 120,
  height: 0.6,
  scale: 0.6,
});

/** A field that won: light comes up in it and stays. */
export default effect([joint('glow', { picture: 'light/glow', width: 250, height: 190 }), ...stars.joints], {
  play: clip(1, {
    ...stars.motions,
    glow: {
      opacity: [
        [0, 0],
        [0.2, 1, 'sineOut'],
        [0.5, 0.6, 'sineInOut'],
        [0.75, 1, 'sineInOut'],
        [1, 0.8, 'sineInOut'],
      ],
    },
  }),
});
