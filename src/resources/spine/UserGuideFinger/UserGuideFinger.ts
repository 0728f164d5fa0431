import { clip, joint, skeleton } from '../../../engine';

const SECONDS = 1.2;

/** A finger that taps what it points at, with its tip at (0, 0). */
export default skeleton(
  [
    joint('ring', { picture: 'light/glow', width: 70, height: 70 }),
    joint('hand', { picture: 'lobby/finger', anchorX: 0.13, anchorY: 0.9 }),
  ],
  {
    play: clip(SECONDS, {
      hand: {
        x: [
          [0, 14],
          [0.35, 0, 'quadIn'],
          [0.5, 0],
          [SECONDS, 14, 'sineInOut'],
        ],
        y: [
          [0, -14],
          [0.35, 0, 'quadIn'],
          [0.5, 0],
          [SECONDS, -14, 'sineInOut'],
        ],
      },
      ring: {
        scale: [
          [0.35, 0.2],
          [0.9, 1.5, 'quadOut'],
        ],
        opacity: [
          [0, 0],
          [0.35, 1, 'step'],
          [0.9, 0, 'quadOut'],
        ],
      },
    }),
  },
);
