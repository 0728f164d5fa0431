import { Container } from 'pixi.js';

export interface Point {
  x: number;
  y: number;
}

/** What draws a node's own picture: one such component a node. */
export interface NodeRenderer {
  /** The node's size, anchor or tint changed. */
  refresh(): void;
}

export interface Extent {
  width: number;
  height: number;
  anchorX: number;
  anchorY: number;
}

/** Whether such a rectangle has this point of its own coordinates, or one `leeway` times as large. */
export function covers({ width, height, anchorX, anchorY }: Extent, { x, y }: Point, leeway = 1): boolean {
  const across = Math.abs(x - (0.5 - anchorX) * width);
  const up = Math.abs(y - (0.5 - anchorY) * height);
  return 2 * across <= width * leeway && 2 * up <= height * leeway;
}

const RADIANS = Math.PI / 180;

/** What has been through another unit and back: 90 is 90 again. */
const withoutDust = (value: number): number => Math.round(value * 1e6) / 1e6;

/**
 * Where a node is, how large, how clear and in which colour. x points right, y up, rotation is clockwise in degrees;
 * positions count from the parent's anchor.
 */
export abstract class Placed {
  /** Drawn by the renderer; nothing above the engine touches it. */
  view: Container = new Container();
  renderer?: NodeRenderer;

  protected nodeWidth = 0;
  protected nodeHeight = 0;
  protected nodeAnchorX = 0.5;
  protected nodeAnchorY = 0.5;
  private nodeColor = 0xffffff;

  abstract get parent(): Placed | null;
  abstract noteLayoutChange(): void;

  get x(): number {
    return this.view.position.x;
  }
  set x(value: number) {
    this.view.position.x = value;
  }

  get y(): number {
    return -this.view.position.y + 0; // never -0
  }
  set y(value: number) {
    this.view.position.y = -value;
  }

  setPosition(x: number, y: number): void {
    this.view.position.set(x, -y);
  }

  get scaleX(): number {
    return this.view.scale.x;
  }
  set scaleX(value: number) {
    this.view.scale.x = value;
  }

  get scaleY(): number {
    return this.view.scale.y;
  }
  set scaleY(value: number) {
    this.view.scale.y = value;
  }

  get scale(): number {
    return this.view.scale.x;
  }
  set scale(value: number) {
    this.view.scale.set(value);
  }

  /** Degrees, clockwise, kept as given: 2160 is six turns. */
  get rotation(): number {
    return withoutDust(this.view.rotation / RADIANS);
  }
  set rotation(value: number) {
    this.view.rotation = value * RADIANS;
  }

  get skewX(): number {
    return this.view.skew.x / RADIANS;
  }
  set skewX(degrees: number) {
    this.view.skew.x = degrees * RADIANS;
  }

  get width(): number {
    return this.nodeWidth;
  }
  set width(value: number) {
    this.setSize(value, this.nodeHeight);
  }

  get height(): number {
    return this.nodeHeight;
  }
  set height(value: number) {
    this.setSize(this.nodeWidth, value);
  }

  setSize(width: number, height: number): void {
    if (width === this.nodeWidth && height === this.nodeHeight) return;
    this.nodeWidth = width;
    this.nodeHeight = height;
    this.renderer?.refresh();
    this.noteLayoutChange();
  }

  get anchorX(): number {
    return this.nodeAnchorX;
  }
  get anchorY(): number {
    return this.nodeAnchorY;
  }
  setAnchor(x: number, y: number): void {
    this.nodeAnchorX = x;
    this.nodeAnchorY = y;
    this.renderer?.refresh();
  }

  // ---- looks ----

  /** 0 to 255, multiplied into the children. A node with opacity 0 still acts and takes touches. */
  get opacity(): number {
    return withoutDust(this.view.alpha * 255);
  }
  set opacity(value: number) {
    this.view.alpha = Math.min(1, Math.max(0, value / 255));
  }

  /** Tints the node's own picture or text, not its children. */
  get color(): number {
    return this.nodeColor;
  }
  set color(value: number) {
    this.nodeColor = value;
    this.renderer?.refresh();
  }

  // ---- conversions ----

  /** From this node's own coordinates (its anchor is 0, 0) to the display, counted from its lower left corner. */
  toWorld(point: Point = { x: 0, y: 0 }): Point {
    let result = { x: point.x, y: -point.y };
    for (let node: Placed | null = this; node?.parent; node = node.parent) {
      node.view.updateLocalTransform();
      result = node.view.localTransform.apply(result);
    }
    return { x: result.x, y: -result.y };
  }

  toLocal(world: Point): Point {
    const parent = this.parent ? this.parent.toLocal(world) : world;
    if (!this.parent) return parent;
    this.view.updateLocalTransform();
    const result = this.view.localTransform.applyInverse({ x: parent.x, y: -parent.y });
    return { x: result.x, y: -result.y };
  }

  /** A point of another node's coordinates in this node's. */
  from(other: Placed, point: Point = { x: 0, y: 0 }): Point {
    return this.toLocal(other.toWorld(point));
  }

  contains(world: Point, leeway?: number): boolean {
    return covers(this, this.toLocal(world), leeway);
  }
}

/** Where a drawing object is and how clear. Straight ones share the library's own skew, which makes turning them cheap. */
export function copyPlace(from: Container, to: Container): void {
  to.position.copyFrom(from.position);
  to.scale.copyFrom(from.scale);
  if (from.skew.x !== 0 || from.skew.y !== 0) to.skew.copyFrom(from.skew);
  to.rotation = from.rotation;
  to.alpha = from.alpha;
}
