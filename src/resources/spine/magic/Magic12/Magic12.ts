/*
 * Shows a rocket in two clips over one joint list: in "fly" it trembles, with everything after the
 * hit hidden. In "boom" it is turned round and gone at HITS, where blast and sparks take over and
 * smoke follows. The soot appears from 0.7, and the dizzy stars circle once it has its full width.
 */
import { clip, effect, type JointMotion, joint } from '../../../../engine';
import { burst } from '../../burst';
import { fade, hidden, orbit, without } from '../../motions';

/**
 * Length of "boom" alone. The soot's last shrink runs from 2.2 to this time, so it must stay above
 * 2.2.
 */
const SECONDS = 2.4;
/** The way down from the display's edge. */
const HITS = 0.4;

/**
 * Starts just after the blast and, with its negative fall, rises by 50 where the sparks sink by
 * 60.
 */
const smoke = burst('smoke', {
  count: 9,
  pictures: ['magic/smoke'],
  from: HITS + 0.05,
  to: 1.7,
  reach: 120,
  fall: -50,
  y: 12,
});
const sparks = burst('spark', {
  count: 8,
  pictures: ['effect/star', 'light/spark'],
  from: HITS,
  to: 1.2,
  reach: 160,
  fall: 60,
  y: 12,
  seed: 3,
});

/**
 * Begins and ends at 1 and fills the 0.2 seconds of "fly", so a repeat shows no jump. In "boom"
 * the flame also moves by 112, from -56 to 56, to the other side of the turned rocket.
 */
const flicker: JointMotion['scaleY'] = [
  [0, 1],
  [0.05, 1.5],
  [0.1, 0.9],
  [0.15, 1.35],
  [0.2, 1],
];
/**
 * Rocket and flame share it to vanish together. The key at 0.39 keeps them fully visible until the
 * last hundredth of a second.
 */
const untilHit: JointMotion['opacity'] = [
  [HITS - 0.01, 1],
  [HITS, 0],
];
const dizzy = (phase: number): JointMotion => ({
  ...orbit(0.9, 2.1, 0.8, { x: 44, y: 10 }, phase),
  scale: [
    [0.9, 0],
    [1, 0.8],
    [2, 0.8],
    [2.15, 0],
  ],
});

/** "fly" is the way up; "boom" begins with the way down. What the smoke leaves is black and blinks. */
export default effect(
  [
    joint('soot', { picture: 'magic/soot', y: 12 }),
    joint('dizzy1', { picture: 'magic/dizzy', y: 62 }),
    joint('dizzy2', { picture: 'magic/dizzy', y: 62 }),
    joint('flame', { picture: 'magic/flame', y: -56, anchorY: 0.9 }),
    joint('rocket', { picture: 'magic/rocket', rotation: -45 }),
    joint('blast', { picture: 'magic/collision', y: 12 }),
    ...smoke.joints,
    ...sparks.joints,
  ],
  {
    fly: clip(0.2, {
      ...without([...smoke.joints, ...sparks.joints]),
      soot: hidden,
      dizzy1: hidden,
      dizzy2: hidden,
      blast: hidden,
      flame: { scaleY: flicker },
      rocket: {
        x: [
          [0, -1.5],
          [0.1, 1.5],
          [0.2, -1.5],
        ],
      },
    }),
    boom: clip(SECONDS, {
      ...smoke.motions,
      ...sparks.motions,
      rocket: { rotation: [[0, 180]], opacity: untilHit },
      flame: { y: [[0, 112]], rotation: [[0, 180]], scaleY: flicker, opacity: untilHit },
      blast: {
        scale: [
          [HITS, 0],
          [HITS + 0.1, 1.35, 'quadOut'],
          [HITS + 0.2, 1.1],
          [HITS + 0.45, 1.3],
        ],
        rotation: [
          [HITS, -20],
          [HITS + 0.45, 12],
        ],
        opacity: fade(HITS + 0.3, 0.2),
      },
      soot: {
        scaleX: [
          [HITS + 0.3, 0],
          [HITS + 0.45, 1, 'backOut'],
          [2.2, 1],
          [SECONDS, 0, 'backIn'],
        ],
        // two blinks
        scaleY: [
          [1.3, 1],
          [1.36, 0.86],
          [1.42, 1],
          [1.6, 1],
          [1.66, 0.86],
          [1.72, 1],
          [2.2, 1],
          [SECONDS, 0, 'backIn'],
        ],
      },
      dizzy1: dizzy(0),
      dizzy2: dizzy(0.5),
    }),
  },
);
