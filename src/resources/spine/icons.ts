import {
  type ClipData,
  clip,
  type JointMotion,
  joint,
  type NumberKey,
  type SkeletonData,
  skeleton,
} from '../../engine';

/** Seconds in which every icon of a bar has its turn: never do two of them move at once. */
const ROUND = 14;
const TURN = 1.15;

/** Comes up to itself between `from` and `from + 1.2`: a small hop with a wink of light. */
export function hop(from: number, height = 7): Record<'icon' | 'spark', JointMotion> {
  return {
    icon: {
      y: [
        [from, 0],
        [from + 0.18, height, 'quadOut'],
        [from + 0.36, 0, 'quadIn'],
      ],
      rotation: [
        [from + 0.1, 0],
        [from + 0.25, -7, 'sineInOut'],
        [from + 0.45, 6, 'sineInOut'],
        [from + 0.65, 0, 'sineOut'],
      ],
      scaleY: [
        [from + 0.36, 1],
        [from + 0.42, 0.94, 'quadOut'],
        [from + 0.56, 1, 'backOut'],
      ],
    },
    spark: wink(from + 0.4),
  };
}

/** A sparkle that grows and fades. */
export function wink(from: number): JointMotion {
  return {
    scale: [
      [from, 0],
      [from + 0.35, 1, 'sineOut'],
      [from + 0.7, 0, 'sineIn'],
    ],
    rotation: [
      [from, 0],
      [from + 0.7, 60],
    ],
  };
}

/** A slow float that ends where it began. `phase` sets neighbours apart, 0 to 1. */
export function float(seconds: number, way: number, period: number, phase = 0): NumberKey[] {
  const steps = Math.round((seconds / period) * 12);
  return Array.from({ length: steps + 1 }, (_, i): NumberKey => {
    const time = (i * seconds) / steps;
    return [time, way * Math.sin((time / period + phase) * 2 * Math.PI)];
  });
}

/** An icon of a bar that stands still but for its turn, the n-th of the round. */
export function barIcon(picture: string, turn: number, clipName: string, scale = 1): SkeletonData {
  return skeleton(iconJoints(picture, scale), { [clipName]: clip(ROUND, hop(turn * TURN)) });
}

export const iconJoints = (picture: string, scale = 1) => [
  joint('icon', { picture, scale }),
  joint('spark', { picture: 'light/spark', x: 20, y: 22, scale: 0.7 }),
];

/** The icon at rest, for clips in which it waits. */
export const still: ClipData = clip(ROUND, { spark: { scale: [[0, 0]] } });
