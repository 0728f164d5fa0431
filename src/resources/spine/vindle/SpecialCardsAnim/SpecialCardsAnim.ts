/*
 * Builds four clips from one `light` function, pairing two sizes with won or not won. The size is
 * a constant scale on `all`, which reaches rays, glow and stars because they hang on it. Without a
 * win the stars and rays are hidden and the glow is halved.
 */
import { type ClipData, clip, effect, joint } from '../../../../engine';
import { burst } from '../../burst';
import { pop, turn, without } from '../../motions';

const SECONDS = 2;

const stars = burst('star', {
  count: 14,
  pictures: ['effect/star', 'light/spark'],
  to: 1.3,
  reach: 230,
  height: 0.6,
  scale: 0.8,
});

/** Light behind the cards, with stars for the winner; other players' cards are smaller. */
const light = (size: number, hasWon: boolean): ClipData =>
  clip(SECONDS, {
    ...(hasWon ? stars.motions : without(stars.joints)),
    all: { scale: [[0, size]] },
    rays: { rotation: turn(SECONDS, 22.5), scale: pop(), opacity: [[0, hasWon ? 1 : 0]] },
    glow: { scale: pop(), opacity: [[0, hasWon ? 1 : 0.5]] },
  });

/**
 * `all` stands first because a parent has to be written before its children. The stars come
 * without that parent, so each is copied with it; otherwise they would keep full size in `play3`.
 */
export default effect(
  [
    joint('all'),
    joint('rays', { parent: 'all', picture: 'light/rays', scale: 0.42, opacity: 0.7 }),
    joint('glow', { parent: 'all', picture: 'light/glow', width: 460, height: 260 }),
    ...stars.joints.map((star) => ({ ...star, parent: 'all' })),
  ],
  { play1: light(1, true), play2: light(1, false), play3: light(0.6, true), play4: light(0.6, false) },
);
