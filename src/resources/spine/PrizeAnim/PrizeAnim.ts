/*
 * Presents a prize or a new level with rays, glow, ribbon and confetti. Both clips spread the same
 * shine and differ only in what they do with the crown.
 */
import { type ClipData, clip, type JointData, type JointMotion, joint, skeleton } from '../../../engine';
import { burst } from '../burst';
import { hidden } from '../motions';

const SECONDS = 2;

/**
 * Thirty pieces from five pictures, flying until the clip ends.
 */
const confetti = burst('confetti', {
  count: 30,
  pictures: [1, 2, 3, 4, 5].map((n) => `prize/confetti-${n}`),
  from: 0.1,
  to: SECONDS,
  reach: 450,
  height: 0.66,
  fall: 170,
  y: 60,
  scale: 1.1,
});

/**
 * Both clips share this list, so the crown is present even where it is hidden.
 */
const joints: JointData[] = [
  joint('rays', { picture: 'light/rays', opacity: 0.5, scale: 1 }),
  joint('glow', { picture: 'light/glow', scale: 2.6, opacity: 0.75 }),
  joint('crown', { picture: 'prize/crown', y: 226 }),
  joint('ribbon', { picture: 'prize/ribbon', y: 142 }),
  ...confetti.joints,
];

/**
 * The ribbon drops from 240 above its place and lands at 0.25.
 */
const shine: ClipData['joints'] = {
  rays: {
    rotation: [
      [0, 0],
      [SECONDS, 24],
    ],
    scale: [
      [0, 0.3],
      [0.35, 1, 'circleOut'],
    ],
  },
  glow: {
    scale: [
      [0, 0.2],
      [0.3, 1, 'circleOut'],
    ],
  },
  ribbon: {
    y: [
      [0, 240],
      [0.25, 0, 'backOut'],
    ],
    scale: [
      [0, 0.7],
      [0.25, 1, 'backOut'],
    ],
  },
  ...confetti.motions,
};

/**
 * Starts growing at 0.2, just before the ribbon lands, and is full size at 0.5.
 */
const crowned: JointMotion = {
  scale: [
    [0.2, 0],
    [0.5, 1, 'backOut'],
  ],
};

/** "play2" presents a prize, "play1" a new level with a crown on top. The view hangs its words on the ribbon. */
export default skeleton(joints, {
  play1: clip(SECONDS, { ...shine, crown: crowned }),
  play2: clip(SECONDS, { ...shine, crown: hidden }),
});
