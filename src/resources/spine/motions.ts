import type { ClipData, JointData, JointMotion, NumberKey } from '../../engine';

/** A part that a clip leaves out. */
export const hidden: JointMotion = { opacity: [[0, 0]] };
export const without = (joints: readonly JointData[]): ClipData['joints'] =>
  Object.fromEntries(joints.map(({ name }) => [name, hidden]));

/** Scale: comes up to full size with a small swing. */
export const pop = (from = 0, seconds = 0.28): NumberKey[] => [
  [from, 0],
  [from + seconds, 1, 'backOut'],
];

/** Opacity: there, then gone. */
export const fade = (from: number, seconds = 0.3): NumberKey[] => [
  [from, 1],
  [from + seconds, 0, 'sineIn'],
];

/** Opacity: comes, stays, goes. */
export const glimpse = (from: number, to: number, seconds = 0.25): NumberKey[] => [
  [from, 0],
  [from + seconds, 1, 'sineOut'],
  [to - seconds, 1],
  [to, 0, 'sineIn'],
];

/** Scale: swells once and comes back, so that it can go round. */
export const swell = (seconds: number, size: number): NumberKey[] => [
  [0, 1],
  [seconds / 2, size, 'sineInOut'],
  [seconds, 1, 'sineInOut'],
];

/** Rotation: turns evenly. */
export const turn = (seconds: number, degrees: number): NumberKey[] => [
  [0, 0],
  [seconds, degrees],
];
