import { type ClipData, clip, joint, skeleton } from '../../../engine';
import { float, wink } from '../icons';

const SECONDS = 9.6;
const FLOAT_SECONDS = 2.4;

/** Open: the game's picture floats, and light plays on it now here, now there. Each entry has its own time. */
const open = (n: number): ClipData =>
  clip(SECONDS, {
    hero: { y: float(SECONDS, 3, FLOAT_SECONDS, n * 0.23) },
    spark1: wink(0.4 + ((n * 1.7) % 3)),
    spark2: wink(3.6 + ((n * 1.1) % 2.4)),
    spark3: wink(6.6 + ((n * 0.9) % 2)),
    lock: { opacity: [[0, 0]] },
  });

/** Not open yet: the picture stands still in the shade behind a padlock. */
const shut: ClipData = clip(SECONDS, {
  hero: { opacity: [[0, 0.45]] },
  spark1: { scale: [[0, 0]] },
  spark2: { scale: [[0, 0]] },
  spark3: { scale: [[0, 0]] },
});

/** All entries share these clips; each hangs its own picture on the joint "hero". */
export default skeleton(
  [
    joint('hero'),
    joint('spark1', { picture: 'light/spark', x: -88, y: 44, scale: 0.8 }),
    joint('spark2', { picture: 'light/spark', x: 92, y: 38, scale: 0.65 }),
    joint('spark3', { picture: 'light/spark', x: 34, y: 62, scale: 0.55 }),
    joint('lock', { picture: 'lobby/lock', y: 6 }),
  ],
  {
    play1: open(1),
    play2: open(2),
    play3: open(3),
    play4: open(4),
    play5: open(5),
    play6: shut,
    play7: shut,
    play8: open(6),
    play9: shut,
  },
);
