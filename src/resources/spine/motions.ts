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

/** To one side and the other, from rest to rest: shaking, swaying, trembling. */
export function waver(from: number, to: number, period: number, way: number): NumberKey[] {
  const turns = Math.max(1, Math.floor(((to - from) / period) * 2));
  const side = (i: number): NumberKey => [from + (i + 0.5) * (period / 2), i % 2 ? -way : way, 'sineInOut'];
  return [[from, 0], ...Array.from({ length: turns }, (_, i) => side(i)), [to, 0, 'sineInOut']];
}

/** Round and round something, `phase` of a round ahead. */
export function orbit(from: number, to: number, period: number, reach: { x: number; y: number }, phase = 0) {
  const steps = Math.round(((to - from) / period) * 12);
  const along = (way: number, wave: (angle: number) => number): NumberKey[] =>
    Array.from({ length: steps + 1 }, (_, i): NumberKey => {
      return [from + (i * (to - from)) / steps, way * wave((i / 12 + phase) * Math.PI * 2)];
    });
  return { x: along(reach.x, Math.cos), y: along(reach.y, Math.sin) };
}
