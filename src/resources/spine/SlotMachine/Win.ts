/*
 * Plays coins, light and a ribbon over one shared joint list. Both clips use those joints, so each
 * puts away what belongs to the other: play1 hides rays, ribbon and the large shower, play2 the
 * small one. The motions find their pieces by joint name.
 */
import { clip, effect, joint } from '../../../engine';
import { burst } from '../burst';
import { fade, glimpse, hidden, pop, swell, turn, without } from '../motions';

const SMALL = 1.5;
const BIG = 2.8;

const shower = (name: string, count: number, from: number, to: number, reach: number, seed: number) =>
  burst(name, {
    count,
    pictures: ['kit/coin', 'effect/star'],
    from,
    to,
    reach,
    height: 0.7,
    fall: 150,
    scale: 0.8,
    seed,
  });

const few = shower('few', 8, 0, SMALL, 150, 1);
/**
 * Flies from 0.1 to 2.8, so the pieces are fully out at 0.1 + 2.7 / 3 = 1 second and sink after
 * that. The name must differ from "few", since both bursts share one joint list.
 */
const many = shower('many', 18, 0.1, BIG, 240, 2);

const shine = (seconds: number) => ({
  rays: { rotation: turn(seconds, seconds * 14), opacity: glimpse(0, seconds) },
  glow: { scale: pop(), opacity: fade(seconds - 0.3) },
  ribbon: { scale: pop(0.1), opacity: fade(seconds - 0.3) },
});

/** Over the reels when they pay: some coins, or a shower and a ribbon with words on it. */
export default effect(
  [
    joint('rays', { picture: 'light/rays', scale: 0.42, opacity: 0.75 }),
    joint('glow', { picture: 'light/glow', width: 460, height: 230 }),
    joint('ribbon', { picture: 'prize/ribbon', y: 24, scale: 0.78 }),
    ...many.joints,
    ...few.joints,
  ],
  {
    play1: clip(SMALL, {
      rays: hidden,
      ribbon: hidden,
      glow: { scale: swell(SMALL, 1.1), opacity: glimpse(0, SMALL) },
      ...few.motions,
      ...without(many.joints),
    }),
    play2: clip(BIG, {
      ...shine(BIG),
      ...many.motions,
      ...without(few.joints),
    }),
  },
);
