import type { Node } from '../Node';
import type { Point } from '../Placed';
import { TouchEvent, type TouchKind } from './TouchEvent';

/** Hears every move of a touch before the touched node does, and may take it over by setting `dragged`. */
export interface TouchWatcher {
  watchTouch(event: TouchEvent): void;
  /** A mouse wheel turned over it; positive is down. */
  watchWheel?(way: number): void;
}

/** A node that shows only what lies inside its own rectangle; nothing outside it can be touched. */
const clipping = new WeakSet<Node>();
const watchers = new WeakMap<Node, TouchWatcher>();

export function setClipping(node: Node, on: boolean): void {
  if (on) clipping.add(node);
  else clipping.delete(node);
}

export function setTouchWatcher(node: Node, watcher: TouchWatcher | undefined): void {
  if (watcher) watchers.set(node, watcher);
  else watchers.delete(node);
}

/**
 * Brings fingers to nodes. A touch goes to the topmost listening node in drawing order, whatever its opacity, then
 * rises until somebody stops it, and stays with that node until it ends. A node hears one finger at a time.
 */
class TouchInput {
  private readonly touches = new Map<number, TouchEvent>();
  /** Who hears each touch: its node and the ancestors it had when the finger came down. */
  private readonly paths = new WeakMap<TouchEvent, Node[]>();
  private root?: Node;

  useRoot(root: Node): void {
    this.root = root;
  }

  /** The node that a finger at this point would touch. */
  targetAt(x: number, y: number): Node | undefined {
    return this.root && topmost(this.root, { x, y });
  }

  begin(id: number, x: number, y: number): void {
    if (this.touches.has(id)) this.cancel(id);
    const target = this.targetAt(x, y);
    if (!target || this.isHeld(target)) return;
    const event = new TouchEvent(id, target, x, y);
    this.touches.set(id, event);
    this.paths.set(event, withAncestors(target));
    this.send(event, 'start');
  }

  move(id: number, x: number, y: number): void {
    const event = this.touches.get(id);
    if (!event) return;
    this.advance(event, x, y);
    this.send(event, 'move');
  }

  end(id: number, x: number, y: number): void {
    const event = this.touches.get(id);
    if (!event) return;
    this.advance(event, x, y);
    this.touches.delete(id);
    const inside = event.target.isValid && event.target.contains({ x, y });
    this.send(event, inside ? 'end' : 'cancel');
  }

  cancel(id: number): void {
    const event = this.touches.get(id);
    if (!event) return;
    this.touches.delete(id);
    this.send(event, 'cancel');
  }

  wheel(x: number, y: number, way: number): void {
    for (let node = this.root && topmost(this.root, { x, y }); node; node = node.parent ?? undefined) {
      const watcher = watchers.get(node);
      if (watcher?.watchWheel) {
        watcher.watchWheel(way);
        return;
      }
    }
  }

  cancelAll(): void {
    for (const id of [...this.touches.keys()]) this.cancel(id);
  }

  private isHeld(target: Node): boolean {
    for (const event of this.touches.values()) if (event.target === target) return true;
    return false;
  }

  private advance(event: TouchEvent, x: number, y: number): void {
    event.deltaX = x - event.x;
    event.deltaY = y - event.y;
    event.x = x;
    event.y = y;
  }

  private send(event: TouchEvent, kind: TouchKind): void {
    event.kind = kind;
    event.stopped = false;
    const path = this.paths.get(event)!;
    for (const node of path) watchers.get(node)?.watchTouch(event);
    for (const node of path) {
      if (event.stopped) return;
      if (!node.isValid || !node.isLive) continue;
      event.current = node;
      node.emitTouch(event);
    }
  }
}

function withAncestors(target: Node): Node[] {
  const path: Node[] = [];
  for (let node: Node | null = target; node; node = node.parent) path.push(node);
  return path;
}

function topmost(node: Node, point: Point): Node | undefined {
  if (!node.active) return undefined;
  if (clipping.has(node) && !node.contains(point)) return undefined;
  const { children } = node;
  for (let i = children.length - 1; i >= 0; i--) {
    const found = topmost(children[i]!, point);
    if (found) return found;
  }
  return (node.listensToTouch || watchers.has(node)) && node.contains(point) ? node : undefined;
}

export const touchInput = new TouchInput();
