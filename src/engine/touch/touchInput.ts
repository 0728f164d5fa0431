import { actionPlayer } from '../actions/ActionPlayer';
import type { Node } from '../Node';
import type { Point } from '../Placed';
import { TouchEvent, type TouchKind } from './TouchEvent';
import { LEEWAY, type Touchable, TouchMap, watchers } from './TouchMap';

/** So long something has to lie where it lies before a tap counts: who taps earlier meant what was there before. */
const SEEN_AFTER = 0.4;
/** Seconds from one look at the display to the next. */
const LOOKS_EVERY = 0.04;
/** So long he expects something to come of a tap. */
const EXPECTS_FOR = 1;
/** A second tap lands no further from the first. */
const FINGER = 80;

/**
 * Brings fingers to nodes. A touch goes to the topmost listening node in drawing order, whatever its opacity, then
 * rises until somebody stops it, and stays with that node until it ends. A node hears one finger at a time.
 *
 * What has just appeared, moved there or been uncovered takes no tap yet; neither does what lies below it. What slides
 * in counts from its first moment on as lying where it will come to rest, but not for a second tap at the same place.
 * Who has uncovered something with a tap elsewhere may go on at once. A touch on a list that runs only stops it.
 */
class TouchInput {
  private readonly touches = new Map<number, TouchEvent>();
  /** Who hears each touch: its node and the ancestors it had when the finger came down. */
  private readonly paths = new WeakMap<TouchEvent, Node[]>();
  private root?: Node;
  private now = 0;
  /** What the player has seen lately, the oldest first. */
  private seen: { time: number; map: TouchMap }[] = [];
  /** The last tap that counted. */
  private last?: Point & { meaning: object; time: number };

  useRoot(root: Node): void {
    this.root = root;
    this.seen = [];
  }

  /** Once a frame, for what the player gets to see. */
  look(dt: number): void {
    this.now += dt;
    if (!this.root || this.now < (this.seen.at(-1)?.time ?? 0) + LOOKS_EVERY) return;
    this.seen.push({ time: this.now, map: new TouchMap(this.root, actionPlayer.goals()) });
    while (this.seen[1] && this.isLongAgo(this.seen[1].time)) this.seen.shift();
  }

  /** The node that a tap at this point would reach. */
  targetAt(x: number, y: number): Node | undefined {
    const touched = this.touched({ x, y });
    return touched?.isMeant ? touched.node : undefined;
  }

  /** Who hands on a finger that he has kept for a moment answers for what it meant. */
  begin(id: number, x: number, y: number, isHandedOn = false): void {
    if (this.touches.has(id)) this.cancel(id);
    const touched = this.touched({ x, y });
    if (!touched || this.isHeld(touched.node)) return;
    const { node: target, meaning } = touched;
    const isMeant = touched.isMeant || isHandedOn;
    if (isMeant) this.last = { x, y, meaning, time: this.now };
    const event = new TouchEvent(id, target, x, y, isMeant);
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
    if (event.dragged) this.last = undefined;
    else if (this.last) this.last.time = this.now;
    const inside = event.target.isValid && event.target.contains({ x, y }, LEEWAY);
    this.send(event, inside ? 'end' : 'cancel');
  }

  cancel(id: number): void {
    const event = this.touches.get(id);
    if (!event) return;
    this.touches.delete(id);
    this.send(event, 'cancel');
  }

  wheel(x: number, y: number, way: number): void {
    for (let node = this.touched({ x, y })?.node; node; node = node.parent ?? undefined) {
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

  private touched(point: Point): (Touchable & { isMeant: boolean }) | undefined {
    const touchable = this.root && new TouchMap(this.root).at(point)[0];
    return touchable && { ...touchable, isMeant: this.isMeant(touchable, point) };
  }

  private isMeant({ node, meaning, list }: Touchable, point: Point): boolean {
    if (withAncestors(node).some((each) => watchers.get(each)?.isRunning)) return false;
    const { last } = this;
    const [before] = this.seen;
    if (!before || !this.isLongAgo(before.time)) return true;
    // what he has touched last he knows, wherever it has moved since, but not when it comes back
    if (meaning === last?.meaning && before.map.knows(meaning)) return true;
    const thing = list ?? meaning;
    if (!last || last.time < this.now - EXPECTS_FOR) return before.map.showed(thing, point);
    if (Math.hypot(last.x - point.x, last.y - point.y) > FINGER) return before.map.has(thing, point);
    // a second tap: something may still slide in below the finger, or another row have come there
    return before.map.showed(this.isLongAgo(last.time) ? thing : meaning, point, false);
  }

  private isLongAgo(time: number): boolean {
    return time <= this.now - SEEN_AFTER;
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
    if (!event.isMeant) return;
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

export const touchInput = new TouchInput();
