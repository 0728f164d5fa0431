import { easing } from '../actions/easing';
import { Component } from '../Component';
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

const DRAG_STARTS = 8;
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
  private finger?: number;
  private isDragging = false;
  /** Has moved since it last came to rest. */
  private isMoving = false;
  private glide?: Glide;
  /** Where the content stood in the last frame, for the speed of the finger. */
  private lastPlace = 0;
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
    const isHeld = this.finger !== undefined;
    this.moveContent(isHeld ? this.place : Math.min(this.longest, Math.max(0, this.place)));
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
    this.finger = undefined;
    this.isDragging = false;
    this.isMoving = false;
  }

  override onDestroy(): void {
    setTouchWatcher(this.node, undefined);
  }

  watchTouch(event: TouchEvent): void {
    if (event.kind === 'start') this.takeFinger(event);
    else if (event.id !== this.finger) return;
    else if (event.kind === 'move') this.follow(event);
    else this.release();
  }

  watchWheel(way: number): void {
    this.scrollTo(this.place + way);
  }

  override update(dt: number): void {
    if (this.lengthOf(this.content) !== this.knownContent || this.lengthOf(this.node) !== this.knownView) this.fit();
    if (this.glide) this.stepGlide(this.glide, dt);
    else if (this.finger !== undefined) this.measureSpeed(dt);
    else if (this.isMoving) this.coast(dt);
  }

  private get isVertical(): boolean {
    return this.options.direction !== 'horizontal';
  }

  private lengthOf(node: Node): number {
    return this.isVertical ? node.height : node.width;
  }

  private takeFinger(event: TouchEvent): void {
    if (this.finger !== undefined) return;
    this.finger = event.id;
    this.isDragging = false;
    this.lastPlace = this.place;
    this.stopScrolling();
  }

  private follow(event: TouchEvent): void {
    if (!this.isDragging) {
      const along = Math.abs(this.isVertical ? event.y - event.startY : event.x - event.startX);
      const across = Math.abs(this.isVertical ? event.x - event.startX : event.y - event.startY);
      if (event.dragged || along < DRAG_STARTS || across > along || this.longest === 0) return;
      this.isDragging = true;
      this.isMoving = true;
      event.dragged = true;
    }
    const way = this.isVertical ? event.deltaY : -event.deltaX;
    this.moveContent(this.place + way * (this.isOutside ? RUBBER : 1));
  }

  /** A finger that rests before it lifts leaves the content where it is. */
  private measureSpeed(dt: number): void {
    if (dt > 0) this.speed = this.speed * 0.4 + ((this.place - this.lastPlace) / dt) * 0.6;
    this.lastPlace = this.place;
  }

  private release(): void {
    this.finger = undefined;
    this.isDragging = false;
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
