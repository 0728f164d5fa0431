import { Component } from '../Component';
import { Node } from '../Node';
import { type LoadId, loader } from '../resources/Loader';
import { ASK_AGAIN } from '../resources/PictureFile';
import { Sprite } from '../widgets/Sprite';
import { ClipPlayer, clearPose, type Pose } from './ClipPlayer';
import type { JointData, SkeletonData } from './SkeletonData';

export interface SkeletonOptions {
  /** Played as soon as the data is there. */
  clip?: string;
  isLooped?: boolean;
}

interface Joint {
  data: JointData;
  node: Node;
  sprite?: Sprite;
  pose: Pose;
  shown: Pose;
}

interface Wish {
  track: number;
  clip: string;
  isLooped: boolean;
  done?: () => void;
}

const TRACKS = 3;

/**
 * Plays the clips of a jointed figure, on up to three tracks that add up. Whoever waits for the end of a clip is
 * always told, also when the data or the clip is missing.
 */
export class Skeleton extends Component {
  private path?: string;
  private data?: SkeletonData;
  private joints: Joint[] = [];
  private readonly poses = new Map<string, Pose>();
  private readonly tracks: (ClipPlayer | undefined)[] = new Array(TRACKS).fill(undefined);
  private wishes: Wish[] = [];
  private readonly attached: [joint: string, node: Node][] = [];
  private loading?: LoadId;
  private isStill = true;

  constructor(
    source?: string | SkeletonData,
    private readonly options: SkeletonOptions = {},
  ) {
    super();
    if (typeof source === 'string') this.path = source;
    else this.data = source;
  }

  override onAdded(): void {
    if (this.data) this.setData(this.data);
    else if (this.path) this.load(this.path);
    if (this.options.clip) this.play(0, this.options.clip, this.options.isLooped ?? true);
  }

  load(path: string): void {
    loader.cancel(this.loading);
    this.path = path;
    this.loading = loader.load('skeleton', path, (data) => {
      this.loading = undefined;
      if (!this.isValid) return;
      if (data) this.setData(data);
      else this.miss(path);
    });
  }

  /** Another figure takes the place of the one before; clips that were asked for meanwhile begin. */
  setData(data: SkeletonData): void {
    this.data = data;
    this.tracks.fill(undefined);
    this.build(data);
    const { wishes } = this;
    this.wishes = [];
    for (const { track, clip, isLooped, done } of wishes) this.play(track, clip, isLooped, done);
  }

  /** A clip that doesn't loop stays at its end. Another one on the same track takes its place. */
  play(track: number, clip: string, isLooped = false, done?: () => void): void {
    if (!this.data) {
      this.wishes = this.wishes.filter((wish) => wish.track !== track);
      this.wishes.push({ track, clip, isLooped, done });
      if (!this.isDataComing) this.giveUpWishes();
      return;
    }
    const clipData = this.data.clips[clip];
    if (!clipData) {
      console.warn(`Skeleton "${this.path ?? this.node.name}" has no clip "${clip}"`);
      this.answerSoon(done);
      return;
    }
    this.tracks[track] = new ClipPlayer(clipData, isLooped, this.poses, done);
    this.isStill = false;
    this.pose();
  }

  /** Hangs a node of one's own on a joint, to move with it. */
  attach(joint: string, node: Node): void {
    this.attached.push([joint, node]);
    this.hang(joint, node);
  }

  /** Back to the rest pose; nobody is told. */
  clearTracks(): void {
    this.tracks.fill(undefined);
    this.wishes = [];
    this.pose();
  }

  override update(dt: number): void {
    if (this.isStill) return;
    let isStill = true;
    for (let i = 0; i < TRACKS; i++) {
      const player = this.tracks[i];
      if (!player || player.isOver) continue;
      const isEnd = player.advance(dt);
      if (!isEnd) isStill = false;
      else if (player.done) {
        this.pose();
        player.done();
        if (!this.isValid) return;
        isStill = false; // the answer may have started something
      }
    }
    this.isStill = isStill;
    this.pose();
  }

  override onDestroy(): void {
    loader.cancel(this.loading);
  }

  private get isDataComing(): boolean {
    return this.loading !== undefined || (this.path !== undefined && !this.node);
  }

  private miss(path: string): void {
    this.giveUpWishes();
    const again = () => this.path === path && !this.data && this.load(path);
    if (loader.has('skeleton', path)) this.scheduleOnce(again, ASK_AGAIN);
  }

  /** Whoever waits is told now; should data come after all, the clips still play. */
  private giveUpWishes(): void {
    for (const wish of this.wishes) {
      this.answerSoon(wish.done);
      wish.done = undefined;
    }
  }

  /** Never within the call itself: callers set their own state after it. */
  private answerSoon(done: (() => void) | undefined): void {
    if (done) this.scheduleOnce(done);
  }

  private build(data: SkeletonData): void {
    for (const { node } of this.joints) if (node.parent === this.node) node.destroy();
    this.joints = [];
    this.poses.clear();
    const byName = new Map<string, Node>();
    for (const part of data.joints) {
      const sprite = part.picture || movesPicture(data, part.name) ? new Sprite(part.picture) : undefined;
      const node = new Node({
        name: part.name,
        width: part.width,
        height: part.height,
        anchorX: part.anchorX,
        anchorY: part.anchorY,
        z: part.z,
        components: sprite ? [sprite] : [],
      });
      (byName.get(part.parent ?? '') ?? this.node).addChild(node);
      byName.set(part.name, node);
      const pose = { x: 0, y: 0, rotation: 0, scaleX: 1, scaleY: 1, opacity: 1 };
      this.joints.push({ data: part, node, sprite, pose, shown: { ...pose, x: Number.NaN } });
      this.poses.set(part.name, pose);
    }
    for (const [joint, node] of this.attached) this.hang(joint, node);
    this.pose();
  }

  private hang(joint: string, node: Node): void {
    const found = this.joints.find(({ data }) => data.name === joint);
    if (found) found.node.addChild(node);
    else node.removeFromParent();
  }

  private pose(): void {
    for (const joint of this.joints) clearPose(joint.pose);
    let isShown = !this.data?.isEffect;
    for (let i = 0; i < TRACKS; i++) {
      const player = this.tracks[i];
      if (!player) continue;
      player.addToPoses();
      isShown = true;
    }
    if (!isShown) for (const joint of this.joints) joint.pose.opacity = 0;
    for (const joint of this.joints) showPose(joint);
  }
}

function movesPicture(data: SkeletonData, joint: string): boolean {
  return Object.values(data.clips).some((clip) => clip.joints[joint]?.picture);
}

/** Touches only what changed since the last frame. */
function showPose({ data, node, sprite, pose, shown }: Joint): void {
  if (pose.x !== shown.x || pose.y !== shown.y) node.setPosition((data.x ?? 0) + pose.x, (data.y ?? 0) + pose.y);
  if (pose.rotation !== shown.rotation || Number.isNaN(shown.x)) node.rotation = (data.rotation ?? 0) + pose.rotation;
  if (pose.scaleX !== shown.scaleX || pose.scaleY !== shown.scaleY || Number.isNaN(shown.x)) {
    node.scaleX = (data.scaleX ?? data.scale ?? 1) * pose.scaleX;
    node.scaleY = (data.scaleY ?? data.scale ?? 1) * pose.scaleY;
  }
  if (pose.opacity !== shown.opacity || Number.isNaN(shown.x)) node.opacity = (data.opacity ?? 1) * pose.opacity * 255;
  if (pose.picture !== shown.picture) sprite?.setPicture(pose.picture ?? data.picture);
  shown.x = pose.x;
  shown.y = pose.y;
  shown.rotation = pose.rotation;
  shown.scaleX = pose.scaleX;
  shown.scaleY = pose.scaleY;
  shown.opacity = pose.opacity;
  shown.picture = pose.picture;
}
