import { type ClipData, clip, type JointMotion, joint, type SkeletonData, skeleton } from '../../engine';

const SECONDS = 12;

interface Lantern {
  x: number;
  scale: number;
  /** Degrees. */
  swing: number;
}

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

/**
 * One side of the evening behind login ("play") and lobby, where the lantern would hang among the icons. It hangs from the
 * display's upper corner; sparks rise from the stalls, one after another.
 */
export function eveningSide(lantern: Lantern, sparks: readonly (readonly [x: number, from: number])[]): SkeletonData {
  const joints = [
    joint('lantern', { picture: 'light/lantern', x: lantern.x, y: 12, scale: lantern.scale, anchorY: 1 }),
    ...sparks.map(([x], i) => joint(`spark${i}`, { picture: 'light/spark', x, y: -530, scale: 0.5 })),
  ];
  const rising: ClipData['joints'] = Object.fromEntries(sparks.map(([, from], i) => [`spark${i}`, rise(from)]));
  return skeleton(joints, {
    play: clip(SECONDS, { ...rising, lantern: sway(lantern.swing) }),
    lobby: clip(SECONDS, { ...rising, lantern: { opacity: [[0, 0]] } }),
  });
}
