import { clip, type JointMotion, joint, skeleton } from '../../../engine';

const SECONDS = 1.5;
const TILES = ['loading/tile-6-6', 'loading/tile-5-3', 'loading/tile-1-2'];

/** Each tile hops over when its moment comes, and the last pulls the first along. */
const hop = (from: number): JointMotion => ({
  y: [
    [from, 0],
    [from + 0.2, 34, 'quadOut'],
    [from + 0.4, 0, 'quadIn'],
  ],
  rotation: [
    [from, 0],
    [from + 0.4, 180, 'sineInOut'],
  ],
  scaleY: [
    [from + 0.4, 1],
    [from + 0.45, 0.92],
    [from + 0.55, 1, 'backOut'],
  ],
});

export default skeleton(
  TILES.map((picture, i) => joint(`tile${i}`, { picture, x: (i - 1) * 58, scale: 0.62 })),
  { play: clip(SECONDS, Object.fromEntries(TILES.map((_, i) => [`tile${i}`, hop(0.1 + i * 0.3)]))) },
);
