/*
 * Draws the jackpot with two clips over the same joints, so each clip has to say what becomes of
 * every light and coin.
 */
import { clip, joint, skeleton } from '../../../../engine';
import { burst } from '../../burst';
import { wink } from '../../icons';
import { glimpse, hidden, turn, without } from '../../motions';

/**
 * The length of the quiet clip, in which only the spark shows.
 */
const REST = 5;
const FEAST = 2.3;

/**
 * The coins finish at 2.2, inside the 2.3 seconds of FEAST.
 */
const coins = burst('coin', {
  count: 18,
  pictures: ['kit/coin'],
  from: 0.2,
  to: 2.2,
  reach: 230,
  fall: 160,
  scale: 0.7,
});

/** The jackpot: "play1" winks now and then, "play2" throws out its coins. */
export default skeleton(
  [
    joint('rays', { picture: 'light/rays', scale: 0.45, opacity: 0.8 }),
    joint('glow', { picture: 'light/glow', scale: 1.3 }),
    ...coins.joints,
    joint('spark', { picture: 'light/spark', x: 34, y: 22 }),
  ],
  {
    play1: clip(REST, { ...without(coins.joints), rays: hidden, glow: hidden, spark: wink(2) }),
    play2: clip(FEAST, {
      ...coins.motions,
      rays: { rotation: turn(FEAST, 30), opacity: glimpse(0, FEAST) },
      glow: { opacity: glimpse(0, FEAST) },
      spark: wink(0.1),
    }),
  },
);
