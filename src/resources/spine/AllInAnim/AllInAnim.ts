import { clip, effect, joint } from '../../../engine';
import { burst } from '../burst';
import { pop, swell, turn, without } from '../motions';

const stars = burst('star', { count: 8, pictures: ['effect/star'], from: 0.1, to: 0.8, reach: 90, scale: 0.5 });

const burning = clip(1.2, {
  ...without(stars.joints),
  rays: { rotation: turn(1.2, 22.5) },
  ring: { scale: swell(1.2, 1.05) },
  words: { scale: swell(1.2, 1.08) },
});

const bursting = clip(0.8, {
  ...stars.motions,
  rays: { scale: pop() },
  ring: { scale: pop() },
  words: { scale: pop(0.1) },
});

/** Everything at once: behind the head it shines, the words stand where the name was. "play1" bursts out, "play2" goes on burning. */
export default effect(
  [
    joint('rays', { picture: 'light/rays', scale: 0.19, opacity: 0.8 }),
    joint('ring', { picture: 'effect/ring' }),
    ...stars.joints,
    joint('words', { picture: 'words/all-in', y: -52, scale: 0.7 }),
  ],
  {
    play1: bursting,
    play2: burning,
  },
);
