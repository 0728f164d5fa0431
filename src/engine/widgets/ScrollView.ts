import { easing } from '../actions/easing';
import { Component } from '../Component';
import { director } from '../Director';
import type { Node } from '../Node';
import type { TouchEvent } from '../touch/TouchEvent';
import { setTouchWatcher, type TouchWatcher } from '../touch/TouchMap';

export interface ScrollViewOptions {
  /** What is moved; lies in the view's node. Its first end stands at the view's upper or left edge. */
  content: Node;
  direction?: 'vertical' | 'horizontal';
  /** May be drawn over its ends and springs back. */
  elastic?: boolean;
  scrolling?: (offset: number) => void;
  /** Came to rest after a drag or a glide. */
  ended?: () => void;
}

/** Screen pixels that a finger may slip during a tap: thumbs on a bus do. */
const SLIP = 14;
/** A throw is as strong as the finger was fast in its last seconds. */
const THROW = 0.1;
/** Units a second; rows that are no faster can be aimed at. */
const SLOW = 100;
/** Seconds that a finger is on its way to what it has aimed at. */
const AIM = 0.25;
const FRICTION = 3.2;
const STILL = 12;
const SPRING = 12;
const RUBBER = 0.4;

interface Glide {
  from: number;
  to: number;
  time: number;
  seconds: number;
}

/** A window on something larger, moved by a finger. Put a `Mask` on the same node to hide what lies outside. */
export class ScrollView extends Component implements TouchWatcher {
  private place = 0;
  private speed = 0;
  private readonly fingers = new Set<TouchEvent>();
  /** The one that moves the content; others rest. */
  private drag?: TouchEvent;
  /** Has moved since it last came to rest. */
  private isMoving = false;
  private glide?: Glide;
  /** Where the content stood in the last frames under a finger, the oldest first. */
  private trail: { place: number; age: number }[] = [];
  /** Seconds since its rows last moved by themselves. */
  private steadyFor = Number.POSITIVE_INFINITY;
  private knownContent = 0;
  private knownView = 0;

  constructor(private readonly options: ScrollViewOptions) {
    super();
  }

  get content(): Node {
    return this.options.content;
  }

  /** How far the view has moved from the content's first end. */
  get offset(): number {
    return this.place;
  }

  get longest(): number {
    return Math.max(0, this.lengthOf(this.content) - this.lengthOf(this.node));
  }

  onEnded(ended: () => void): void {
    this.options.ended = ended;
  }

  /** At once, or gliding for some seconds. */
  scrollTo(offset: number, seconds = 0): void {
    const to = Math.min(this.longest, Math.max(0, offset));
    this.speed = 0;
    this.glide = seconds > 0 ? { from: this.place, to, time: 0, seconds } : undefined;
    this.isMoving = seconds > 0;
    if (!this.glide) this.moveContent(to);
  }

  scrollToStart(seconds = 0): void {
    this.scrollTo(0, seconds);
  }

  scrollToEnd(seconds = 0): void {
    this.scrollTo(this.longest, seconds);
  }

  /** After the content changed its size: happens by itself in the next frame, or at once by this call. */
  fit(): void {
    this.knownContent = this.lengthOf(this.content);
    this.knownView = this.lengthOf(this.node);
    this.moveContent(this.isHeld ? this.place : Math.min(this.longest, Math.max(0, this.place)));
  }

  /** Rows have changed places: a finger may still be on its way to the one that was there. */
  jolt(): void {
    this.steadyFor = 0;
  }

  stopScrolling(): void {
    this.speed = 0;
    this.glide = undefined;
  }

  override onLoad(): void {
    setTouchWatcher(this.node, this);
    this.fit();
  }

  override onDisable(): void {
    this.stopScrolling();
    this.fingers.clear();
    this.drag = undefined;
    this.isMoving = false;
  }

  override onDestroy(): void {
    setTouchWatcher(this.node, undefined);
  }

  /** Too fast just now, or a moment ago, for anybody to mean a row. */
  get isRunning(): boolean {
    return this.steadyFor < AIM;
  }

  watchTouch(event: TouchEvent): void {
    if (event.kind === 'start') this.hold(event);
    else if (!this.fingers.has(event)) return;
    else if (event.kind === 'move') this.follow(event);
    else this.release(event);
  }

  watchWheel(way: number): void {
    this.scrollTo(this.place + way);
  }

  override update(dt: number): void {
    if (this.lengthOf(this.content) !== this.knownContent || this.lengthOf(this.node) !== this.knownView) this.fit();
    const { place } = this;
    if (this.glide) this.stepGlide(this.glide, dt);
    else if (this.isHeld) this.leaveTrail(dt);
    else if (this.isMoving) this.coast(dt);
    this.steadyFor = Math.abs(this.place - place) > SLOW * dt ? 0 : this.steadyFor + dt;
  }

  private get isHeld(): boolean {
    return this.fingers.size > 0;
  }

  private get isVertical(): boolean {
    return this.options.direction !== 'horizontal';
  }

  private lengthOf(node: Node): number {
    return this.isVertical ? node.height : node.width;
  }

  private hold(event: TouchEvent): void {
    if (!this.isHeld) this.trail = [{ place: this.place, age: 0 }];
    this.fingers.add(event);
    this.stopScrolling();
  }

  private follow(event: TouchEvent): void {
    if (event !== this.drag) {
      if (!this.isDrag(event)) return;
      this.drag = event;
      this.isMoving = true;
      // nor does a thumb that rests on a row mean it any more
      for (const finger of this.fingers) finger.dragged = true;
    }
    const way = this.isVertical ? event.deltaY : -event.deltaX;
    this.moveContent(this.place + way * (this.isOutside ? RUBBER : 1));
  }

  private isDrag({ x, y, startX, startY, dragged }: TouchEvent): boolean {
    const [byX, byY] = [Math.abs(x - startX), Math.abs(y - startY)];
    const [along, across] = this.isVertical ? [byY, byX] : [byX, byY];
    return !dragged && along * director.root.view.scale.x >= SLIP && across <= along && this.longest > 0;
  }

  private leaveTrail(dt: number): void {
    const { trail } = this;
    for (const step of trail) step.age += dt;
    trail.push({ place: this.place, age: 0 });
    while (trail[1]!.age >= THROW) trail.shift();
  }

  /** A finger that rests before it lifts leaves the content where it is. */
  private release(event: TouchEvent): void {
    this.fingers.delete(event);
    if (event === this.drag) this.drag = undefined;
    if (this.isHeld) return;
    const [from] = this.trail;
    this.speed = (this.place - from!.place) / Math.max(from!.age, THROW / 2);
    if (this.isMoving && Math.abs(this.speed) < STILL && !this.isOutside) this.rest();
  }

  private get isOutside(): boolean {
    return this.place < 0 || this.place > this.longest;
  }

  private stepGlide(glide: Glide, dt: number): void {
    glide.time += dt;
    const part = Math.min(1, glide.time / glide.seconds);
    this.moveContent(glide.from + (glide.to - glide.from) * easing.cubicOut(part));
    if (part < 1) return;
    this.glide = undefined;
    this.rest();
  }

  /** Rolls on after the finger has let go, and springs back from beyond the ends. */
  private coast(dt: number): void {
    if (this.isOutside) {
      const edge = this.place < 0 ? 0 : this.longest;
      const next = edge + (this.place - edge) * Math.exp(-SPRING * dt);
      this.speed = 0;
      this.moveContent(Math.abs(next - edge) < 0.5 ? edge : next);
      if (!this.isOutside) this.rest();
      return;
    }
    this.speed *= Math.exp(-FRICTION * dt);
    this.moveContent(this.place + this.speed * dt);
    const hasHitEnd = this.options.elastic === false && (this.place === 0 || this.place === this.longest);
    if ((Math.abs(this.speed) < STILL && !this.isOutside) || hasHitEnd) this.rest();
  }

  private rest(): void {
    this.speed = 0;
    this.isMoving = false;
    this.options.ended?.();
  }

  private moveContent(offset: number): void {
    const { content, node, options, longest } = this;
    this.place = options.elastic === false ? Math.min(longest, Math.max(0, offset)) : offset;
    if (this.isVertical) {
      const top = (1 - node.anchorY) * node.height;
      content.y = top - (1 - content.anchorY) * content.height + this.place;
    } else {
      const left = -node.anchorX * node.width;
      content.x = left + content.anchorX * content.width - this.place;
    }
    options.scrolling?.(this.place);
  }
}
