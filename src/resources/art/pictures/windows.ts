import { windowFrame } from '../lib/frames';
import type { Picture } from '../Picture';

/** Window frames carry batik, which must not be stretched: each size that is used is drawn. Room of 8 on each side. */
const SIZES: [number, number][] = [
  [860, 572],
  [880, 572],
  [860, 520],
  [790, 476],
  [720, 524],
  [640, 440],
  [614, 512],
  [600, 420],
  [600, 380],
  [560, 320],
];

export const pictures: Picture[] = SIZES.map(([w, h]) => ({
  path: `window/${w}x${h}`,
  w: w + 16,
  h: h + 16,
  draw: () => windowFrame(w, h, h < 400 ? 66 : 74),
  density: 1.5,
  alone: true,
}));
