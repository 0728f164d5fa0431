import { clip, effect, joint } from '../../../engine';
import { burst } from '../burst';
import { glimpse, without } from '../motions';

const SECONDS = 1.4;

const stars = burst('star', {
  count: 9,
  pictures: ['light/spark', 'effect/star'],
  from: 0.35,
  to: 1.3,
  reach: 92,
  scale: 0.55,
});

/** A ring of light falls round the head. */
const arrive = clip(SECONDS, {
  ...stars.motions,
  glow: { opacity: glimpse(0.2, SECONDS) },
  ring: {
    opacity: glimpse(0, SECONDS, 0.2),
    scale: [
      [0, 2.2],
      [0.35, 1, 'quadIn'],
      [0.45, 1.1, 'quadOut'],
      [0.6, 1, 'sineInOut'],
    ],
    y: [
      [0, 70],
      [0.35, 0, 'quadIn'],
    ],
  },
});

/** Only the light: he was here before. */
const comeBack = clip(1, {
  ...without(stars.joints),
  glow: { opacity: glimpse(0, 1) },
  ring: { opacity: glimpse(0, 1) },
});

/** The own player takes his seat ("1") or comes back into a running hand ("2"). */
export default effect(
  [joint('glow', { picture: 'light/glow', scale: 0.75 }), joint('ring', { picture: 'effect/ring' }), ...stars.joints],
  {
    ludra1: arrive,
    ludra2: comeBack,
    korrin1: arrive,
    korrin2: comeBack,
    orvel1: arrive,
    orvel2: comeBack,
    vindle1: arrive,
    vindle2: comeBack,
  },
);
