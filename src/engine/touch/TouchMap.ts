import { Matrix } from 'pixi.js';
import type { Goal } from '../actions/Action';
import type { Node } from '../Node';
import { covers, type Extent, type Point } from '../Placed';
import type { TouchEvent } from './TouchEvent';

/** Hears every move of a touch before the touched node does, and may take it over by setting `dragged`. */
export interface TouchWatcher {
  watchTouch(event: TouchEvent): void;
  /** What lies on it runs by: whoever touches it means to stop it, and nothing else. */
  readonly isRunning?: boolean;
  /** A mouse wheel turned over it; positive is down. */
  watchWheel?(way: number): void;
}

/** Nodes that show only what lies inside their own rectangle; nothing outside it can be touched. */
const clipping = new WeakSet<Node>();
export const watchers = new WeakMap<Node, TouchWatcher>();
/** What a node means since it last changed its meaning. */
const meanings = new WeakMap<Node, object>();

export function setClipping(node: Node, on: boolean): void {
  if (on) clipping.add(node);
  else clipping.delete(node);
}

export function setTouchWatcher(node: Node, watcher: TouchWatcher | undefined): void {
  if (watcher) watchers.set(node, watcher);
  else watchers.delete(node);
}

/** From now on a tap on it does something else: who has just aimed at it meant the old. */
export function changeMeaning(node: Node): void {
  meanings.set(node, {});
}

/** A finger may be off by so much and still mean the same: buttons shrink while they are pressed. */
export const LEEWAY = 1.15;

/** Where a node's rectangle lay on the display. */
class Area {
  private readonly extent: Extent;

  constructor(
    { width, height, anchorX, anchorY }: Node,
    private readonly place: Matrix,
    /** Nothing of it shows outside this one. */
    private readonly frame?: Area,
  ) {
    this.extent = { width, height, anchorX, anchorY };
  }

  has(point: Point, leeway?: number): boolean {
    const { x, y } = this.place.applyInverse({ x: point.x, y: -point.y });
    return covers(this.extent, { x, y: -y }, leeway) && this.frame?.has(point) !== false;
  }
}

export interface Touchable {
  node: Node;
  /** What a finger on it means. */
  meaning: object;
  /** Rows move with their list and are drawn anew in it: there it is the list. */
  list?: Node;
  area: Area;
  /** Where it will lie when it has slid in: who sees it come aims there. */
  aim?: Area;
}

/** How a node lies on the display, or will lie there when it has reached its goal. */
function placeOf({ x, y, scaleX, scaleY, view: { rotation, skew } }: Node, around?: Matrix, goal?: Goal): Matrix {
  const at = { x, y, scaleX, scaleY, ...goal };
  const place = new Matrix().setTransform(at.x, -at.y, 0, 0, at.scaleX, at.scaleY, rotation, skew.x, skew.y);
  return around ? place.prepend(around) : place;
}

/** What a node lies in. */
interface Around {
  place?: Matrix;
  /** Its place when it has slid in. */
  aim?: Matrix;
  frame?: Area;
  list?: Node;
}

/** What can be touched where, at one moment. */
export class TouchMap {
  /** The topmost first. */
  private readonly touchables: Touchable[] = [];

  constructor(
    root: Node,
    private readonly goals?: ReadonlyMap<Node, Goal>,
  ) {
    this.addChildren(root, {});
  }

  /** Everything that lies there, the topmost first. */
  at(point: Point): Touchable[] {
    return this.touchables.filter(({ area }) => area.has(point));
  }

  /** Whether it could be touched, wherever it lay. */
  knows(meaning: object): boolean {
    return this.touchables.some((touchable) => touchable.meaning === meaning);
  }

  /** Whether that thing lay there, whatever lay over it; either a meaning or a list. */
  has(thing: object, point: Point): boolean {
    return this.touchables.some((touchable) => isPartOf(touchable, thing) && isAimedAt(touchable, point));
  }

  /** Whether a finger at this point meant that thing. Shields that draw nothing hide nothing. */
  showed(thing: object, point: Point, maySlide = true): boolean {
    for (const touchable of this.touchables) {
      if (isPartOf(touchable, thing) && isAimedAt(touchable, point, maySlide)) return true;
      if (drawsSomething(touchable.node) && touchable.area.has(point)) return false;
    }
    return false;
  }

  private addChildren({ children }: Node, around: Around): void {
    for (let i = children.length - 1; i >= 0; i--) if (children[i]!.active) this.add(children[i]!, around);
  }

  private add(node: Node, around: Around): void {
    const isTouched = node.listensToTouch || watchers.has(node);
    if (!isTouched && node.children.length === 0) return;
    const place = placeOf(node, around.place);
    const goal = this.goals?.get(node);
    const aim = goal || around.aim ? placeOf(node, around.aim ?? around.place, goal) : undefined;
    const area = new Area(node, place, around.frame);
    const list = watchers.has(node) ? node : around.list;
    this.addChildren(node, { place, aim, list, frame: clipping.has(node) ? area : around.frame });
    if (!isTouched) return;
    const meaning = meanings.get(node) ?? node;
    this.touchables.push({ node, meaning, list, area, aim: aim && new Area(node, aim) });
  }
}

const isPartOf = ({ meaning, list }: Touchable, thing: object): boolean => meaning === thing || list === thing;

const isAimedAt = ({ area, aim }: Touchable, point: Point, maySlide = true): boolean =>
  area.has(point, LEEWAY) || (maySlide && aim?.has(point, LEEWAY) === true);

export const drawsSomething = (node: Node): boolean => node.renderer !== undefined || node.children.length > 0;
