import type { EasingName } from './easingNames';

/**
 * A figure made of joints, and the clips in which it moves. Written by hand as a module under resources/spine:
 *
 *   export default skeleton(
 *     [
 *       joint('body', { picture: 'dealer/body', anchorY: 0 }),
 *       joint('head', { parent: 'body', picture: 'dealer/head', y: 90, anchorY: 0.1 }),
 *     ],
 *     { nod: clip(1.2, { head: { rotation: [[0, 0], [0.5, 3, 'sineInOut'], [1.2, 0, 'sineInOut']] } }) },
 *   );
 */
export interface SkeletonData {
  joints: readonly JointData[];
  clips: Readonly<Record<string, ClipData>>;
  /** Nothing of it is seen before the first clip or after `clearTracks`. */
  isEffect?: boolean;
}

/** One part in its rest pose. Parts are drawn in the order they are written; `z` breaks it among brothers. */
export interface JointData {
  name: string;
  /** The part it hangs on; written before it. */
  parent?: string;
  picture?: string;
  x?: number;
  y?: number;
  /** Where the picture is pinned: 0 left or bottom, 1 right or top. */
  anchorX?: number;
  anchorY?: number;
  width?: number;
  height?: number;
  rotation?: number;
  scale?: number;
  scaleX?: number;
  scaleY?: number;
  /** 0 to 1. */
  opacity?: number;
  z?: number;
}

/** Seconds, value, and how the value is reached from the key before. */
export type NumberKey = readonly [time: number, value: number, easing?: EasingName];
export type PictureKey = readonly [time: number, path: string];

/**
 * How a part moves. x, y and rotation are added to the rest pose, scales and opacity multiply it, so that one motion
 * serves many parts.
 */
export interface JointMotion {
  x?: readonly NumberKey[];
  y?: readonly NumberKey[];
  rotation?: readonly NumberKey[];
  scale?: readonly NumberKey[];
  scaleX?: readonly NumberKey[];
  scaleY?: readonly NumberKey[];
  opacity?: readonly NumberKey[];
  picture?: readonly PictureKey[];
}

export interface ClipData {
  duration: number;
  joints: Readonly<Record<string, JointMotion>>;
}

export const joint = (name: string, data: Omit<JointData, 'name'> = {}): JointData => ({ name, ...data });

export const clip = (duration: number, joints: ClipData['joints']): ClipData => ({ duration, joints });

export const skeleton = (joints: readonly JointData[], clips: SkeletonData['clips']): SkeletonData => ({
  joints,
  clips,
});

/** A skeleton that is there only while it moves: a light, a burst, a call over the table. */
export const effect = (joints: readonly JointData[], clips: SkeletonData['clips']): SkeletonData => ({
  joints,
  clips,
  isEffect: true,
});
