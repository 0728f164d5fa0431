import { type ClipData, clip, type JointData, type JointMotion, joint, skeleton } from '../../../engine';

const SECONDS = 2;
const CONFETTI = 30;

/** The same scatter every time, without a wheel of numbers in sight. */
const scattered = (i: number, salt: number): number => Math.abs(Math.sin(i * 12.9898 + salt * 78.233) * 43758.5453) % 1;

const confetti: JointData[] = Array.from({ length: CONFETTI }, (_, i) =>
  joint(`confetti${i}`, {
    picture: `prize/confetti-${(i % 5) + 1}`,
    y: 60,
    scale: 0.9 + scattered(i, 1) * 0.6,
    rotation: scattered(i, 2) * 180,
  }),
);

const burst = (i: number): JointMotion => {
  const angle = scattered(i, 3) * Math.PI * 2;
  const reach = 180 + scattered(i, 4) * 270;
  const y = Math.sin(angle) * reach * 0.66;
  return {
    x: [
      [0.1, 0],
      [0.7, Math.cos(angle) * reach * 1.1, 'circleOut'],
      [SECONDS, Math.cos(angle) * reach * 1.2, 'linear'],
    ],
    y: [
      [0.1, 0],
      [0.7, y + 40, 'circleOut'],
      [SECONDS, y - 130, 'quadIn'],
    ],
    rotation: [
      [0.1, 0],
      [SECONDS, 360 + scattered(i, 5) * 400],
    ],
    opacity: [
      [0, 0],
      [0.1, 1, 'step'],
      [1.5, 1],
      [SECONDS, 0],
    ],
  };
};

const joints: JointData[] = [
  joint('rays', { picture: 'light/rays', opacity: 0.5, scale: 1 }),
  joint('glow', { picture: 'light/glow', scale: 2.6, opacity: 0.75 }),
  joint('crown', { picture: 'prize/crown', y: 226 }),
  joint('ribbon', { picture: 'prize/ribbon', y: 142 }),
  ...confetti,
];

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
  ...Object.fromEntries(confetti.map(({ name }, i) => [name, burst(i)])),
};

const crowned: JointMotion = {
  scale: [
    [0.2, 0],
    [0.5, 1, 'backOut'],
  ],
};

/** "play2" presents a prize, "play1" a new level with a crown on top. The view hangs its words on the ribbon. */
export default skeleton(joints, {
  play1: clip(SECONDS, { ...shine, crown: crowned }),
  play2: clip(SECONDS, { ...shine, crown: { opacity: [[0, 0]] } }),
});
