import { clip, type JointMotion, joint, skeleton } from '../../../engine';

const SECONDS = 2.7;
const FADE = { from: 1.8, to: 2.4 };
const HOP = 0.18;

/** Comes with a small hop and goes with the others. */
const dot = (from: number): JointMotion => ({
  opacity: [
    [from, 0],
    [from + 0.05, 1],
    [FADE.from, 1],
    [FADE.to, 0],
  ],
  y: [
    [from, 0],
    [from + HOP, 9, 'quadOut'],
    [from + 2 * HOP, 0, 'quadIn'],
  ],
});

/** The table plays for somebody who is away: three patient dots on his head. */
export default skeleton(
  [
    joint('cover', { picture: 'table/out' }),
    ...[-1, 0, 1].map((i) => joint(`dot${i}`, { picture: 'effect/dot', x: i * 17 })),
  ],
  { play: clip(SECONDS, { 'dot-1': dot(0.6), dot0: dot(1), dot1: dot(1.4) }) },
);
