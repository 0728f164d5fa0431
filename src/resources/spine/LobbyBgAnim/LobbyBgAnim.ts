import { type ClipData, clip, type JointData, type JointMotion, joint, skeleton } from '../../../engine';

const SECONDS = 12;

/** Lanterns that sway on their strings. */
const lanterns: [x: number, y: number, scale: number, swing: number][] = [
  [-434, 268, 0.95, 3],
  [446, 276, 0.8, -2.4],
];

/** Sparks that rise from the stalls, one after another. */
const sparks: [x: number, from: number][] = [
  [-380, 0],
  [-230, 4.2],
  [-60, 7.5],
  [130, 2.4],
  [290, 9.1],
  [410, 5.6],
];

const sway = (degrees: number): JointMotion => ({
  rotation: [
    [0, -degrees],
    [SECONDS / 4, degrees, 'sineInOut'],
    [SECONDS / 2, -degrees, 'sineInOut'],
    [(SECONDS * 3) / 4, degrees, 'sineInOut'],
    [SECONDS, -degrees, 'sineInOut'],
  ],
});

const rise = (from: number): JointMotion => {
  const to = Math.min(SECONDS, from + 2.8);
  return {
    y: [
      [from, 0],
      [to, 150, 'sineOut'],
    ],
    opacity: [
      [from, 0],
      [from + 0.4, 0.8, 'sineOut'],
      [to, 0, 'sineIn'],
    ],
  };
};

const joints: JointData[] = [
  ...lanterns.map(([x, y, scale], i) =>
    joint(`lantern${i}`, { picture: 'light/lantern', x, y: y + 60, scale, anchorY: 1 }),
  ),
  ...sparks.map(([x], i) => joint(`spark${i}`, { picture: 'light/spark', x, y: -210, scale: 0.5 })),
];

const motions: ClipData['joints'] = Object.fromEntries([
  ...lanterns.map(([, , , swing], i) => [`lantern${i}`, sway(swing)]),
  ...sparks.map(([, from], i) => [`spark${i}`, rise(from)]),
]);

const unlit: ClipData['joints'] = Object.fromEntries(lanterns.map((_, i) => [`lantern${i}`, { opacity: [[0, 0]] }]));

/** The evening behind login ("play") and lobby, where the lanterns would hang among the icons. */
export default skeleton(joints, {
  play: clip(SECONDS, motions),
  lobby: clip(SECONDS, { ...motions, ...unlit }),
});
