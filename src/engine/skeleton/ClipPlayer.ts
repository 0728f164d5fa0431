/*
 * Turns keyframed clips into joint poses. Each `ClipPlayer` keeps its own time and writes into
 * `Pose` objects that it shares with the players of other tracks. In a frame the poses have to be
 * cleared before the players add their shares, or the last frame's values would pile up. Offsets
 * and rotation add up, scales and opacity multiply, and a picture replaces the one before.
 */
import { easingsByName } from './easingNames';
import type { ClipData, JointMotion, NumberKey, PictureKey } from './SkeletonData';

/** What the clips of all tracks together make of one joint. */
export interface Pose {
  x: number;
  y: number;
  rotation: number;
  scaleX: number;
  scaleY: number;
  opacity: number;
  picture?: string;
}

export function clearPose(pose: Pose): void {
  pose.x = 0;
  pose.y = 0;
  pose.rotation = 0;
  pose.scaleX = 1;
  pose.scaleY = 1;
  pose.opacity = 1;
  pose.picture = undefined;
}

/** One clip on one track. */
export class ClipPlayer {
  time = 0;
  isOver = false;
  private readonly moved: { pose: Pose; motion: JointMotion }[] = [];

  constructor(
    readonly clip: ClipData,
    readonly isLooped: boolean,
    poses: ReadonlyMap<string, Pose>,
    readonly done?: () => void,
  ) {
    for (const [joint, motion] of Object.entries(clip.joints)) {
      // A joint that the clip moves but `poses` lacks is passed over, so a clip may name more
      // joints than the figure has.
      const pose = poses.get(joint);
      if (pose) this.moved.push({ pose, motion });
    }
  }

  /** True when the clip came to its end in this step. */
  advance(dt: number): boolean {
    if (this.isOver) return false;
    this.time += dt;
    const { duration } = this.clip;
    if (this.time < duration) return false;
    // A loop of no length ends like a single run, as the remainder by 0 would make the time NaN.
    // Otherwise the overshoot is kept: 1.5 s plus a step of 1 s in a 2 s loop gives 0.5.
    if (this.isLooped && duration > 0) {
      this.time %= duration;
      return false;
    }
    // Held exactly at the end, so later calls of `addToPoses` keep adding the final pose.
    this.time = duration;
    this.isOver = true;
    return true;
  }

  /** Adds this clip's share to the poses of the joints it moves. */
  addToPoses(): void {
    for (let i = 0; i < this.moved.length; i++) {
      const { pose, motion } = this.moved[i]!;
      this.addMotion(pose, motion);
    }
  }

  private addMotion(pose: Pose, motion: JointMotion): void {
    const { time } = this;
    if (motion.x) pose.x += valueAt(motion.x, time);
    if (motion.y) pose.y += valueAt(motion.y, time);
    if (motion.rotation) pose.rotation += valueAt(motion.rotation, time);
    if (motion.scale) {
      const scale = valueAt(motion.scale, time);
      pose.scaleX *= scale;
      pose.scaleY *= scale;
    }
    if (motion.scaleX) pose.scaleX *= valueAt(motion.scaleX, time);
    if (motion.scaleY) pose.scaleY *= valueAt(motion.scaleY, time);
    if (motion.opacity) pose.opacity *= valueAt(motion.opacity, time);
    // Before its first picture key a clip leaves the picture of an earlier player in place.
    if (motion.picture) pose.picture = pictureAt(motion.picture, time) ?? pose.picture;
  }
}

/**
 * Needs at least one key, in order of time; outside their range the nearest end value holds.
 */
function valueAt(keys: readonly NumberKey[], time: number): number {
  let before = keys[0]!;
  if (time <= before[0]) return before[1];
  for (let i = 1; i < keys.length; i++) {
    const key = keys[i]!;
    if (time < key[0]) {
      // The easing belongs to the key being approached. Between 10 at 0 s and 30 at 2 s, linear,
      // 0.5 s gives part 0.25 and value 15.
      const part = (time - before[0]) / (key[0] - before[0]);
      return before[1] + (key[1] - before[1]) * easingsByName[key[2] ?? 'linear'](part);
    }
    before = key;
  }
  return before[1];
}

function pictureAt(keys: readonly PictureKey[], time: number): string | undefined {
  let shown: string | undefined;
  for (const [from, path] of keys) if (from <= time) shown = path;
  return shown;
}
