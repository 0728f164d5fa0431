/*
 * Sends one burst of coins through both clips. The first adds rays, glow and words on top, the
 * second hides those three joints, because they stand in the joint list for both.
 */
import { clip, effect, joint } from '../../../engine';
import { burst } from '../burst';
import { fade, glimpse, hidden, pop, turn } from '../motions';

const SECONDS = 2.2;

/**
 * The last piece is gone at 1.9, just when glow and words begin to fade (2.2 - 0.3). Changing
 * SECONDS moves the fade but not this end.
 */
const coins = burst('coin', {
  count: 16,
  pictures: ['kit/coin', 'effect/star'],
  from: 0.15,
  to: 1.9,
  reach: 260,
  height: 0.6,
  fall: 120,
  scale: 0.8,
});
const shine = {
  rays: { rotation: turn(SECONDS, 30), opacity: glimpse(0, SECONDS) },
  glow: { scale: pop(), opacity: fade(SECONDS - 0.3) },
};

/** A pot is won: "play" with the call and flying coins, "play2" for the others, just the coins. */
export default effect(
  [
    joint('rays', { picture: 'light/rays', scale: 0.45, opacity: 0.6 }),
    joint('glow', { picture: 'light/glow', width: 480, height: 240 }),
    ...coins.joints,
    joint('words', { picture: 'words/won' }),
  ],
  {
    play: clip(SECONDS, { ...coins.motions, ...shine, words: { scale: pop(0.1), opacity: fade(SECONDS - 0.3) } }),
    play2: clip(SECONDS, { ...coins.motions, rays: hidden, glow: hidden, words: hidden }),
  },
);
