import { clip, type JointMotion, joint, type SkeletonData, skeleton } from '../../engine';

const SECONDS = 1.5;
const HOP = 0.44;

/** Each turns round in the air and lands as it stood, so that the next round begins without a jump. */
const hop = (from: number): JointMotion => ({
  y: [
    [from, 0],
    [from + HOP / 2, 40, 'quadOut'],
    [from + HOP, 0, 'quadIn'],
  ],
  scaleX: [
    [from, 1],
    [from + HOP / 2, 0.05, 'sineIn'],
    [from + HOP, 1, 'sineOut'],
  ],
  scaleY: [
    [from + HOP, 1],
    [from + HOP + 0.05, 0.92],
    [from + HOP + 0.15, 1, 'backOut'],
  ],
});

/** Three pieces of a game hop one after the other while something loads. */
export const hopping = (pieces: readonly string[], apart: number, scale: number): SkeletonData =>
  skeleton(
    pieces.map((picture, i) => joint(`piece${i}`, { picture, x: (i - 1) * apart, scale })),
    { play: clip(SECONDS, Object.fromEntries(pieces.map((_, i) => [`piece${i}`, hop(0.1 + i * 0.3)]))) },
  );
