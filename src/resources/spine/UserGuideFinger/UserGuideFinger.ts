import { clip, joint, skeleton } from '../../../engine';

const SECONDS = 1.1;

/** A hand that taps on what is to be pressed; it comes from the lower right, its finger points up to the left. */
export default skeleton(
  [
    joint('ripple', { picture: 'effect/ring', x: -14, y: -8, scale: 0.5 }),
    joint('hand', { picture: 'effect/finger', x: 6, y: -36, rotation: -24 }),
  ],
  {
    play: clip(SECONDS, {
      hand: {
        x: [
          [0, 12],
          [0.35, 0, 'sineIn'],
          [0.5, 0],
          [SECONDS, 12, 'sineInOut'],
        ],
        y: [
          [0, -14],
          [0.35, 0, 'sineIn'],
          [0.5, 0],
          [SECONDS, -14, 'sineInOut'],
        ],
      },
      ripple: {
        scale: [
          [0.35, 0.2],
          [0.85, 1.1, 'circleOut'],
        ],
        opacity: [
          [0.35, 0],
          [0.37, 1],
          [0.85, 0, 'sineIn'],
        ],
      },
    }),
  },
);
