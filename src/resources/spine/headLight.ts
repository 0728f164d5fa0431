import { type ClipData, clip, joint } from '../../engine';
import { burst } from './burst';
import { glimpse, swell, turn } from './motions';

const stars = burst('star', {
  count: 8,
  pictures: ['light/spark', 'effect/star'],
  from: 0.1,
  to: 1,
  reach: 84,
  scale: 0.5,
});

/** Light round a player's head, in the middle of the ring that frames it. */
export const headLight = [
  joint('rays', { picture: 'light/rays', scale: 0.2, opacity: 0.7 }),
  joint('glow', { picture: 'light/glow', scale: 0.8 }),
  joint('ring', { picture: 'effect/ring' }),
  ...stars.joints,
];

/** Flares up, throws stars and goes out. */
export const flare = (seconds = 1.6): ClipData =>
  clip(seconds, {
    ...stars.motions,
    rays: { rotation: turn(seconds, 50), opacity: glimpse(0, seconds) },
    glow: { opacity: glimpse(0, seconds) },
    ring: {
      opacity: glimpse(0, seconds, 0.15),
      scale: [
        [0, 1.5],
        [0.25, 1, 'backOut'],
      ],
    },
  });

/** Goes on breathing until it is taken away. */
export const lasting = (seconds = 2): ClipData =>
  clip(seconds, {
    ...stars.motions,
    // sixteen rays: after one of them it looks the same again
    rays: { rotation: turn(seconds, 22.5) },
    glow: { scale: swell(seconds, 1.15) },
    ring: { scale: swell(seconds, 1.04) },
  });
