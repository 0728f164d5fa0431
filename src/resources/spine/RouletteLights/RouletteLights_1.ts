import { clip, effect, type JointMotion, joint, type NumberKey } from '../../../engine';

const BULBS = 20;
const RADIUS = 208;
const SECONDS = 1.6;
const CHASED = 1;

/** Light runs round the rim once, then all bulbs flash together three times. */
const shine = (i: number): JointMotion => {
  const turn = 0.05 + (i / BULBS) * (CHASED - 0.25);
  const flashes = [0, 0.2, 0.4].flatMap((later): NumberKey[] => [
    [CHASED + later, 0],
    [CHASED + later + 0.06, 1],
    [CHASED + later + 0.19, 0, 'sineIn'],
  ]);
  return {
    opacity: [[0, 0], [turn, 0], [turn + 0.05, 1], [turn + 0.2, 0, 'sineIn'], ...flashes],
  };
};

/** The bulbs of the lucky wheel when it has found a prize. */
export default effect(
  Array.from({ length: BULBS }, (_, i) => {
    const angle = ((i + 0.5) / BULBS) * Math.PI * 2;
    return joint(`bulb${i}`, {
      picture: 'effect/bulb',
      x: Math.sin(angle) * RADIUS,
      y: Math.cos(angle) * RADIUS,
      scale: 1.5,
    });
  }),
  { play: clip(SECONDS, Object.fromEntries(Array.from({ length: BULBS }, (_, i) => [`bulb${i}`, shine(i)]))) },
);
