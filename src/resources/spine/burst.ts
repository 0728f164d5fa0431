import { type ClipData, type JointData, type JointMotion, joint } from '../../engine';

export interface BurstOptions {
  count: number;
  /** Taken in turn. */
  pictures: readonly string[];
  /** When the pieces fly out, and when the last of them is gone. */
  from?: number;
  to: number;
  /** How far they fly. */
  reach: number;
  /** How far they sink afterwards. */
  fall?: number;
  /** Flatter than a circle below 1. */
  height?: number;
  x?: number;
  y?: number;
  scale?: number;
  /** Another scatter. */
  seed?: number;
}

/** Pieces that burst out of one point, sink and shrink away: confetti, stars, splashes. */
export interface Burst {
  joints: JointData[];
  motions: ClipData['joints'];
}

/** Always the same scatter, so that a figure looks the same every time. */
const scattered = (i: number, salt: number): number => Math.abs(Math.sin(i * 12.9898 + salt * 78.233) * 43758.5453) % 1;

export function burst(name: string, options: BurstOptions): Burst {
  const { count, pictures, x = 0, y = 0, scale = 1, seed = 0 } = options;
  const joints = Array.from({ length: count }, (_, i) =>
    joint(`${name}${i}`, {
      picture: pictures[i % pictures.length],
      x,
      y,
      scale: scale * (0.8 + scattered(i, seed + 1) * 0.5),
      rotation: scattered(i, seed + 2) * 180,
    }),
  );
  return { joints, motions: Object.fromEntries(joints.map((piece, i) => [piece.name, flight(i, options)])) };
}

/** Out in a third of the time, evenly round the circle with a little disorder. */
function flight(i: number, { count, from = 0, to, reach, fall = 0, height = 1, seed = 0 }: BurstOptions): JointMotion {
  const angle = ((i + scattered(i, seed + 3) * 0.8) / count) * Math.PI * 2;
  const way = reach * (0.55 + scattered(i, seed + 4) * 0.45);
  const [x, y] = [Math.cos(angle) * way, Math.sin(angle) * way * height];
  const out = from + (to - from) / 3;
  return {
    x: [
      [from, 0],
      [out, x, 'circleOut'],
      [to, x * 1.1],
    ],
    y: [
      [from, 0],
      [out, y, 'circleOut'],
      [to, y - fall, 'quadIn'],
    ],
    rotation: [
      [from, 0],
      [to, (scattered(i, seed + 5) - 0.5) * 720],
    ],
    opacity: [
      [from, 0],
      [from + 0.03, 1],
    ],
    // shrinking, not fading: half transparent colours turn to mud
    scale: [
      [out, 1],
      [to, 0, 'quadIn'],
    ],
  };
}
