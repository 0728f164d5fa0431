import { clip, effect, joint } from '../../../engine';
import { burst } from '../burst';
import { pop, swell, turn, without } from '../motions';

const stars = burst('star', { count: 8, pictures: ['effect/star'], from: 0.05, to: 0.7, reach: 110, scale: 0.45 });

/** The raise slider stands at everything the player has: "play" bursts out, "repeat" goes on. */
export default effect(
  [
    joint('rays', { picture: 'light/rays', scale: 0.16, opacity: 0.7 }),
    ...stars.joints,
    joint('words', { picture: 'words/all-in', scale: 1.15 }),
  ],
  {
    play: clip(0.7, { ...stars.motions, rays: { scale: pop() }, words: { scale: pop() } }),
    repeat: clip(1.2, {
      ...without(stars.joints),
      rays: { rotation: turn(1.2, 22.5) },
      words: { scale: swell(1.2, 1.08) },
    }),
  },
);
