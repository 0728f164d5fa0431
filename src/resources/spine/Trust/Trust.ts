import { clip, type JointMotion, joint, skeleton } from '../../../engine';

const SECONDS = 1.5;

const hop = (from: number): JointMotion => ({
  y: [
    [from, 0],
    [from + 0.18, 9, 'quadOut'],
    [from + 0.36, 0, 'quadIn'],
  ],
});

/** The table plays for somebody who is away: three patient dots on his head. */
export default skeleton(
  [
    joint('cover', { picture: 'table/out' }),
    ...[-1, 0, 1].map((i) => joint(`dot${i}`, { picture: 'effect/dot', x: i * 17 })),
  ],
  { play: clip(SECONDS, { 'dot-1': hop(0), dot0: hop(0.18), dot1: hop(0.36) }) },
);
