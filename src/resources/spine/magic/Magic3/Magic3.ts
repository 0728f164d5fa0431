/*
 * Builds the tomato splat as one clip, `boom`: juice bursts off at once, two drips fall one after
 * the other, and the splat itself stretches, sinks and fades by 1.65, just before the clip ends.
 */
import { clip, effect, joint } from '../../../../engine';
import { burst } from '../../burst';
import { fade } from '../../motions';

const SECONDS = 1.7;

const juice = burst('juice', { count: 12, pictures: ['magic/juice'], to: 0.9, reach: 120, fall: 90, y: 12 });

/**
 * The drop swells for 0.15 before `from`, falls 70 and shrinks away in the last 0.05: with 0.7 it
 * appears at 0.55 and is gone at 1.15. `as const` keeps the keys as tuples with literal easing
 * names; otherwise they would widen to plain arrays.
 */
const dripping = (from: number) =>
  ({
    y: [
      [from, 0],
      [from + 0.45, -70, 'quadIn'],
    ],
    scale: [
      [from - 0.15, 0],
      [from, 1],
      [from + 0.4, 1],
      [from + 0.45, 0],
    ],
  }) as const;

/** Splat! What doesn't fly off slides slowly down the face and drips from the chin. */
export default effect(
  [
    joint('splat', { picture: 'magic/tomato-splat', y: 12 }),
    joint('drip1', { picture: 'magic/juice', x: -14, y: -30 }),
    joint('drip2', { picture: 'magic/juice', x: 12, y: -34 }),
    ...juice.joints,
  ],
  {
    boom: clip(SECONDS, {
      ...juice.motions,
      drip1: dripping(0.7),
      drip2: dripping(1),
      splat: {
        scaleX: [
          [0, 0.4],
          [0.08, 1.3, 'quadOut'],
          [0.2, 1, 'sineInOut'],
          [1.6, 0.8],
        ],
        scaleY: [
          [0, 0.4],
          [0.08, 1.1, 'quadOut'],
          [0.2, 1, 'sineInOut'],
          [0.5, 1],
          [1.6, 1.25, 'quadIn'],
        ],
        y: [
          [0.5, 0],
          [1.6, -40, 'quadIn'],
        ],
        opacity: fade(1.35, 0.3),
      },
    }),
  },
);
