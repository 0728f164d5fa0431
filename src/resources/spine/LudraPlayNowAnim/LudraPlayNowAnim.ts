import { clip, joint, skeleton } from '../../../engine';
import { wink } from '../icons';

const SECONDS = 8;

/** The light behind the play-now button; it swells between the turns of the stall beside it. */
export default skeleton(
  [
    joint('glow', { picture: 'light/glow', width: 330, height: 150, opacity: 0.75 }),
    joint('spark', { picture: 'light/spark', x: -104, y: 26 }),
  ],
  {
    play: clip(SECONDS, {
      glow: {
        scale: [
          [3, 1],
          [4, 1.12, 'sineInOut'],
          [5, 1, 'sineInOut'],
        ],
      },
      spark: wink(3.8),
    }),
  },
);
