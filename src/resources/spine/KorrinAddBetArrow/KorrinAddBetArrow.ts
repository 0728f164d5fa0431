/*
 * Stacks three arrows and lights them in turn, each 0.16 seconds after the one before.
 */
import { clip, type JointMotion, joint, skeleton } from '../../../engine';

/**
 * The last arrow is done at 0.87, which leaves a short rest before the clip ends.
 */
const SECONDS = 1.2;

/** Three arrows that rise one after another: push the chips up. */
const rise = (i: number): JointMotion => ({
  opacity: [
    [0, 0.25],
    [i * 0.16, 0.25],
    [i * 0.16 + 0.2, 1, 'sineOut'],
    [i * 0.16 + 0.55, 0.25, 'sineIn'],
  ],
  y: [
    [i * 0.16, 0],
    [i * 0.16 + 0.2, 4, 'sineOut'],
    [i * 0.16 + 0.55, 0, 'sineInOut'],
  ],
});

export default skeleton(
  [0, 1, 2].map((i) => joint(`arrow${i}`, { picture: 'korrin/raise-arrow', y: (i - 1) * 20 })),
  { play: clip(SECONDS, { arrow0: rise(0), arrow1: rise(1), arrow2: rise(2) }) },
);
