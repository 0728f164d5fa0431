import { director, display, loader, type Node, type Point, touchInput } from '../../src/engine';
import type { ManualClock } from '../../src/shared/clock';
import { nextTask } from './nextTask';
import { findNode, findShown, hasPath, middleOf, shownTexts, textOf } from './nodes';
import { isSeen } from './sight';

const FRAME = 1 / 60;
const WAITING_FRAME = 0.1;
const LONGEST_LOAD_MS = 100_000;
const FINGER = 1;
/** Seconds somebody waits for a thing to be within reach. */
const PATIENCE = 3;

/** The path of a node's names like "BaseWindow/btn_close", or the node itself where many have the same name. */
export type Target = string | Node;

/** Plays the running app as somebody at the screen would: time passes only when asked to, nodes are found by name. */
export class AppDriver {
  constructor(readonly clock: ManualClock) {}

  /** Lets this many seconds pass, frame by frame, and everything that was asked for arrive. */
  async run(seconds: number, draw = (dt: number) => director.frame(dt)): Promise<void> {
    for (let frames = Math.max(1, Math.round(seconds / FRAME)); frames > 0; frames--) {
      this.clock.advance(FRAME * 1000);
      draw(FRAME);
      await this.settle();
    }
  }

  /** Lets time pass that nobody watches closely: ten frames a second do. */
  async wait(seconds: number): Promise<void> {
    for (let left = seconds; left > 0; left -= WAITING_FRAME) {
      this.clock.advance(WAITING_FRAME * 1000);
      director.frame(WAITING_FRAME);
      await this.settle();
    }
  }

  /** Runs until something is so, at most for `seconds`. */
  async until(isSo: () => boolean, seconds = 10): Promise<void> {
    for (let left = seconds; !isSo(); left -= FRAME) {
      if (left <= 0) throw new Error(`Still not so after ${seconds} s: ${isSo}`);
      await this.run(FRAME);
    }
  }

  /** Until there is a node of that name to be seen. */
  async appears(path: string, seconds?: number): Promise<Node> {
    await this.until(() => this.visible(path), seconds);
    return this.find(path);
  }

  /** Until the words can be read somewhere. */
  async reads(words: string, seconds?: number): Promise<void> {
    await this.until(() => this.texts().some((text) => text.includes(words)), seconds);
  }

  /** Touches the middle of a node, as soon as a finger reaches it. */
  async tap(target: Target): Promise<void> {
    const { x, y } = await this.reach(target);
    touchInput.begin(FINGER, x, y);
    touchInput.end(FINGER, x, y);
    await this.run(FRAME);
  }

  /** Holds a node for some seconds. */
  async hold(target: Target, seconds: number): Promise<void> {
    const { x, y } = await this.reach(target);
    touchInput.begin(FINGER, x, y);
    await this.run(seconds);
    touchInput.end(FINGER, x, y);
    await this.run(FRAME);
  }

  /** Drags a node by so many design units within `seconds`. */
  async drag(target: Target, byX: number, byY: number, seconds = 0.2): Promise<void> {
    const { x, y } = await this.reach(target);
    const steps = Math.max(1, Math.round(seconds / FRAME));
    touchInput.begin(FINGER, x, y);
    for (let step = 1; step <= steps; step++) {
      touchInput.move(FINGER, x + (byX * step) / steps, y + (byY * step) / steps);
      await this.run(FRAME);
    }
    touchInput.end(FINGER, x + byX, y + byY);
    await this.run(FRAME);
  }

  /** Active ones come first. */
  find(target: Target): Node {
    const found = this.search(target);
    if (!found)
      throw new Error(`There is no node "${nameOf(target)}". Scene "${director.sceneName}" shows: ${this.outline()}`);
    return found;
  }

  /** Whether somebody at the screen sees it: drawn, on the display, and nothing over it. */
  visible(path: string): boolean {
    const fits = withPath(path);
    return findShown(director.root, (node) => fits(node) && isSeen(node)) !== undefined;
  }

  /** Until it is switched off or gone; something over it isn't enough. */
  async goes(path: string, seconds?: number): Promise<void> {
    const fits = withPath(path);
    await this.until(() => findShown(director.root, fits) === undefined, seconds);
  }

  /** What a node says: its own text, else the first one below it. */
  text(path: string): string {
    const speaker = findNode(this.find(path), (node) => textOf(node) !== undefined);
    if (!speaker) throw new Error(`Node "${path}" has no text`);
    return textOf(speaker)!;
  }

  /** Everything that can be read on the screen. */
  texts(): string[] {
    return shownTexts(director.root);
  }

  /** The first node on the screen that says exactly this. */
  saying(words: string): Node {
    const found = findShown(director.root, (node) => textOf(node) === words);
    if (!found) throw new Error(`Nothing says "${words}". There is: ${this.texts().join(' | ')}`);
    return found;
  }

  private search(target: Target): Node | undefined {
    if (typeof target !== 'string') return target;
    const fits = withPath(target);
    return findShown(director.root, fits) ?? findNode(director.root, fits);
  }

  /** Where a finger touches the node. Waits, as a player does, while it appears, slides in or lies under something. */
  async reach(target: Target): Promise<Point> {
    for (let waited = 0; waited < PATIENCE && this.obstacle(target); waited += FRAME) await this.run(FRAME);
    const obstacle = this.obstacle(target);
    if (obstacle) throw new Error(`Nobody can touch "${nameOf(target)}": ${obstacle}`);
    return middleOf(this.find(target));
  }

  /** What keeps a finger from the node. */
  private obstacle(target: Target): string | undefined {
    const node = this.search(target);
    if (!node) return `there is no such node. Scene "${director.sceneName}" shows: ${this.outline()}`;
    if (!node.isLive) return 'it is not active';
    const { x, y } = middleOf(node);
    if (x < 0 || x > display.width || y < 0 || y > display.height)
      return `it lies outside the display, at ${Math.round(x)}, ${Math.round(y)}`;
    const touched = touchInput.targetAt(x, y);
    if (!touched) return 'nothing listens there, or has only just appeared';
    return isWithin(touched, node) || isWithin(node, touched) ? undefined : `the finger touches "${pathOf(touched)}"`;
  }

  /** Lets promises go on, and waits for prefabs, scenes and pictures that are being loaded. */
  private async settle(): Promise<void> {
    await nextTask();
    for (const start = performance.now(); loader.isWaiting; await nextTask())
      if (performance.now() - start > LONGEST_LOAD_MS)
        throw new Error(`Something is still loading after ${LONGEST_LOAD_MS} ms`);
  }

  private outline(): string {
    return director.root.children.flatMap((node) => [node, ...node.children].map(({ name }) => name)).join(', ');
  }
}

function withPath(path: string): (node: Node) => boolean {
  const names = path.split('/');
  return (node) => hasPath(node, names);
}

function isWithin(node: Node, ancestor: Node): boolean {
  return node === ancestor || (node.parent !== null && isWithin(node.parent, ancestor));
}

function pathOf(node: Node): string {
  return node.parent?.parent ? `${pathOf(node.parent)}/${node.name}` : node.name;
}

const nameOf = (target: Target): string => (typeof target === 'string' ? target : target.name);
