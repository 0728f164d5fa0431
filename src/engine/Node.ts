import { Container } from 'pixi.js';
import type { Action, Playing } from './actions/Action';
import { actionPlayer } from './actions/ActionPlayer';
import type { Component, ComponentClass } from './Component';
import { disposal } from './disposal';
import { copyPlace, Placed } from './Placed';
import type { TouchEvent, TouchKind } from './touch/TouchEvent';
import { troubles } from './troubles';

/** Nodes, or components that stand for the nodes they are on; the lowest first. */
export type Children = readonly (Node | Component)[];

export interface NodeOptions {
  name?: string;
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  anchorX?: number;
  anchorY?: number;
  scale?: number;
  scaleX?: number;
  scaleY?: number;
  rotation?: number;
  opacity?: number;
  z?: number;
  active?: boolean;
  components?: readonly Component[];
  children?: Children;
}

type TouchHandler = (event: TouchEvent) => void;
interface TouchListener {
  kind: TouchKind;
  handler: TouchHandler;
  target: unknown;
}

let lastId = 0;

/** The drawing object of all nodes that are gone. */
const grave = new Container();

/**
 * One thing of the scene: a place, a size and an order among its siblings, with components that give it looks and
 * behaviour.
 */
export class Node extends Placed {
  readonly uuid = `node-${++lastId}`;
  name: string;
  /** Survives a scene change. Only means something at the scene's root. */
  persistent = false;

  /** Rises with every change that may move a laid-out child: a cheap question for layouts. */
  layoutVersion = 0;

  private parentNode: Node | null = null;
  private readonly childList: Node[] = [];
  private readonly componentList: Component[] = [];
  private readonly touchListeners: TouchListener[] = [];
  private nodeZ = 0;
  /** When it came to its parent, against its siblings. */
  arrival = 0;
  private selfActive = true;
  private isRoot = false;
  private live = false;
  private dying = false;
  private dead = false;

  constructor(options: NodeOptions | string = {}) {
    super();
    const o = typeof options === 'string' ? { name: options } : options;
    this.name = o.name ?? '';
    if (o.x) this.x = o.x;
    if (o.y) this.y = o.y;
    if (o.anchorX !== undefined) this.nodeAnchorX = o.anchorX;
    if (o.anchorY !== undefined) this.nodeAnchorY = o.anchorY;
    if (o.width) this.nodeWidth = o.width;
    if (o.height) this.nodeHeight = o.height;
    if (o.scale !== undefined) this.scale = o.scale;
    if (o.scaleX !== undefined) this.scaleX = o.scaleX;
    if (o.scaleY !== undefined) this.scaleY = o.scaleY;
    if (o.rotation) this.rotation = o.rotation;
    if (o.opacity !== undefined) this.opacity = o.opacity;
    if (o.z) this.nodeZ = o.z;
    if (o.active === false) this.active = false;
    for (const component of o.components ?? []) this.addComponent(component);
    this.addChildren(o.children ?? []);
  }

  // ---- family ----

  override get parent(): Node | null {
    return this.parentNode;
  }

  get children(): readonly Node[] {
    return this.childList;
  }

  /** Order among siblings; equal numbers keep the order of arrival. */
  get z(): number {
    return this.nodeZ;
  }
  set z(value: number) {
    if (value === this.nodeZ) return;
    this.nodeZ = value;
    this.parentNode?.placeInOrder(this);
  }

  addChildren(children: Children): void {
    for (const child of children) this.addChild(child instanceof Node ? child : child.node);
  }

  addChild(child: Node, z?: number): Node {
    if (z !== undefined) child.nodeZ = z;
    if (child.parentNode) child.leaveParent();
    child.parentNode = this;
    child.arrival = ++lastId;
    this.childList.push(child);
    this.placeInOrder(child);
    this.noteLayoutChange();
    child.updateLife();
    return child;
  }

  /** Takes the node out of the scene; it can be added again. All actions in it stop. */
  removeFromParent(): void {
    if (!this.parentNode) return;
    this.stopActionsInTree();
    this.leaveParent();
    this.updateLife();
  }

  /** Moves the node to another parent and keeps its local position, its life and its running actions. */
  moveTo(parent: Node, z?: number): void {
    parent.addChild(this, z);
  }

  removeAllChildren(): void {
    for (const child of [...this.childList]) child.destroy();
  }

  getChild(name: string): Node | undefined {
    return this.childList.find((child) => child.name === name);
  }

  /** Finds a node below this one by its path, as in "content_node/title/label". */
  find(path: string): Node | undefined {
    let node: Node | undefined = this;
    for (const name of path.split('/')) node = node?.getChild(name);
    return node;
  }

  /** Like `find`, for names the layout promises to have. */
  get(path: string): Node {
    const node = this.find(path);
    if (!node) throw new Error(`Node "${this.name}" has no "${path}" below it`);
    return node;
  }

  /** The first node of that name at any depth, nearest levels first. */
  search(name: string): Node | undefined {
    const queue: Node[] = [...this.childList];
    for (let node = queue.shift(); node; node = queue.shift()) {
      if (node.name === name) return node;
      queue.push(...node.childList);
    }
    return undefined;
  }

  // ---- life ----

  /** Whether the node itself is switched on. */
  get active(): boolean {
    return this.selfActive;
  }
  set active(value: boolean) {
    if (value === this.selfActive) return;
    this.selfActive = value;
    this.view.visible = value;
    this.parentNode?.noteLayoutChange();
    this.updateLife();
  }

  /** In the running scene and active, all ancestors included. */
  get isLive(): boolean {
    return this.live;
  }

  /** False once the node is gone for good: every late answer asks this first. */
  get isValid(): boolean {
    return !this.dead;
  }

  /** It was told to go, and is there for the rest of the frame only. */
  get isLeaving(): boolean {
    return this.dying;
  }

  /** Takes effect at the end of the frame; until then the node counts as there. */
  destroy(): void {
    if (this.dying) return;
    this.dying = true;
    this.stopActionsInTree();
    disposal.add(this);
  }

  /** Ends the node and everything below it now. Called by the frame loop. */
  dispose(): void {
    if (this.dead) return;
    this.dying = true;
    this.isRoot = false;
    if (this.live) this.fallAsleep();
    this.end();
    if (this.parentNode) this.leaveParent();
    this.view.destroy({ children: true, context: true });
    this.bury();
  }

  /** Makes this node the root of the running scene. */
  attachAsRoot(): void {
    this.isRoot = true;
    this.updateLife();
  }

  // ---- components ----

  get components(): readonly Component[] {
    return this.componentList;
  }

  addComponent<C extends Component>(component: C): C {
    component.node = this;
    this.componentList.push(component);
    component.onAdded();
    if (this.live) component.enable();
    return component;
  }

  getComponent<C extends Component>(type: ComponentClass<C>): C | undefined;
  getComponent(type: string): Component | undefined;
  getComponent(type: ComponentClass<Component> | string): Component | undefined {
    return this.componentList.find((c) => (typeof type === 'string' ? c.constructor.name === type : c instanceof type));
  }

  /** Like `getComponent`, for components the layout promises to have. */
  component<C extends Component>(type: ComponentClass<C>): C {
    const found = this.getComponent(type);
    if (!found) throw new Error(`Node "${this.name}" has no ${type.name}`);
    return found;
  }

  /** The first component of that class on this node or below it. */
  componentInTree<C extends Component>(type: ComponentClass<C>): C | undefined {
    const own = this.getComponent(type);
    if (own) return own;
    for (const child of this.childList) {
      const found = child.componentInTree(type);
      if (found) return found;
    }
    return undefined;
  }

  // ---- actions ----

  /** Begins at once; stands still while the node is out of the scene or inactive. */
  run(action: Action): Playing {
    return actionPlayer.run(this, action);
  }

  stop(playing: Playing | undefined): void {
    if (playing) actionPlayer.stop(playing);
  }

  /** Leaves the node as it is; callbacks that have not run yet never will. */
  stopAllActions(): void {
    actionPlayer.stopAll(this);
  }

  // ---- touch ----

  on(kind: TouchKind, handler: TouchHandler, target?: unknown): void {
    this.touchListeners.push({ kind, handler, target });
  }

  /** Removes every touch listener that was added with this target. */
  offTarget(target: unknown): void {
    for (let i = this.touchListeners.length - 1; i >= 0; i--) {
      if (this.touchListeners[i]!.target === target) this.touchListeners.splice(i, 1);
    }
  }

  get listensToTouch(): boolean {
    return this.touchListeners.length > 0;
  }

  emitTouch(event: TouchEvent): void {
    for (const listener of [...this.touchListeners]) {
      if (listener.kind === event.kind && this.isValid) listener.handler.call(listener.target, event);
    }
  }

  // ---- for the engine ----

  /** Puts another drawing object in the place of this node's own, with its children. */
  replaceView(next: Container): void {
    const old = this.view;
    copyPlace(old, next);
    next.visible = old.visible;
    if (old.mask) next.mask = old.mask;
    const parent = old.parent;
    const index = parent ? parent.getChildIndex(old) : 0;
    for (const child of [...old.children]) next.addChild(child);
    if (parent) {
      parent.removeChild(old);
      parent.addChildAt(next, index);
    }
    this.view = next;
    old.destroy();
  }

  override noteLayoutChange(): void {
    this.layoutVersion++;
    if (this.parentNode) this.parentNode.layoutVersion++;
  }

  private placeInOrder(child: Node): void {
    const list = this.childList;
    const from = list.indexOf(child);
    list.splice(from, 1);
    let to = list.length;
    while (to > 0 && comesAfter(list[to - 1]!, child)) to--;
    list.splice(to, 0, child);
    if (this.dead) return;
    const next = list[to + 1];
    if (child.view.parent === this.view) this.view.removeChild(child.view);
    if (next) this.view.addChildAt(child.view, this.view.getChildIndex(next.view));
    else this.view.addChild(child.view);
  }

  private leaveParent(): void {
    const parent = this.parentNode!;
    parent.childList.splice(parent.childList.indexOf(this), 1);
    parent.view.removeChild(this.view);
    this.parentNode = null;
    parent.noteLayoutChange();
  }

  /** Asked after every change of parent or active flag. */
  private updateLife(): void {
    const isLive = this.selfActive && (this.parentNode ? this.parentNode.live : this.isRoot);
    if (isLive === this.live) return;
    if (isLive) this.wakeUp();
    else this.fallAsleep();
  }

  /** First everything below is loaded, then everything is enabled, parents before children. */
  private wakeUp(): void {
    this.markLive(true);
    this.eachAwake((component) => component.beginLife());
    this.eachAwake((component) => component.enable());
  }

  private fallAsleep(): void {
    this.markLive(false);
    this.disableComponents();
  }

  private markLive(value: boolean): void {
    this.live = value;
    for (const child of this.childList) if (child.selfActive) child.markLive(value);
  }

  private disableComponents(): void {
    for (const child of [...this.childList]) if (!child.live) child.disableComponents();
    for (const component of [...this.componentList]) {
      if (!this.live) troubles.guard(() => component.disable());
    }
  }

  private eachAwake(visit: (component: Component) => void): void {
    for (const component of [...this.componentList]) if (this.live) visit(component);
    for (const child of [...this.childList]) if (child.live) child.eachAwake(visit);
  }

  private end(): void {
    for (const child of [...this.childList]) child.end();
    this.dead = true;
    this.stopAllActions();
    for (const component of [...this.componentList]) troubles.guard(() => component.endLife());
    this.touchListeners.length = 0;
    this.renderer = undefined;
  }

  /** Late answers that forget to ask `isValid` change nothing, and break nothing either. */
  private bury(): void {
    this.view = grave;
    for (const child of this.childList) child.bury();
  }

  private stopActionsInTree(): void {
    this.stopAllActions();
    for (const child of this.childList) child.stopActionsInTree();
  }
}

function comesAfter(a: Node, b: Node): boolean {
  return a.z !== b.z ? a.z > b.z : a.arrival > b.arrival;
}
