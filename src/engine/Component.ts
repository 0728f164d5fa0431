import { liveComponents } from './liveComponents';
import type { Node } from './Node';
import { Schedules } from './Schedules';

// biome-ignore lint/suspicious/noExplicitAny: a class with any constructor
export type ComponentClass<C extends Component> = abstract new (...args: any[]) => C;

/**
 * Behaviour or looks of a node. The hooks run in this order: `onLoad` and `onEnable` at once when the node comes into
 * the scene, `start` before the first frame, `update` every frame, `onDisable`, `onDestroy`.
 * What a component starts through its own methods ends with it.
 */
export abstract class Component {
  node!: Node;

  private loaded = false;
  private started = false;
  private enabled = false;
  private ended = false;
  private schedules?: Schedules;
  private endings?: (() => void)[];

  onAdded(): void {}
  onLoad(): void {}
  onEnable(): void {}
  start(): void {}
  update?(dt: number): void;
  onDisable(): void {}
  onDestroy(): void {}

  /** False once the component or its node is gone: late answers ask this first. */
  get isValid(): boolean {
    return !this.ended && this.node.isValid;
  }

  get isAwake(): boolean {
    return this.enabled;
  }

  // ---- schedules: seconds, on the frame clock, gone with the component ----

  scheduleOnce(run: () => void, delay = 0): void {
    this.ownSchedules().add(run, delay, 0, 1);
  }

  /** Runs every `interval` seconds (0: every frame), `times` times or for ever, the first time after `delay`. */
  schedule(run: (dt: number) => void, interval = 0, times = Number.POSITIVE_INFINITY, delay = interval): void {
    this.ownSchedules().add(run, delay, interval, times);
  }

  unschedule(run: (dt: number) => void): void {
    this.schedules?.remove(run);
  }

  unscheduleAll(): void {
    this.schedules?.clear();
  }

  /** Something to undo when the component goes: a subscription, a request, a load. */
  onEnd(undo: () => void): void {
    this.endings ??= [];
    this.endings.push(undo);
  }

  // ---- copying ----

  /** A new component of the same class; its values follow in `copyTo`. */
  twin(): Component {
    return Object.create(Object.getPrototypeOf(this), {}) as Component;
  }

  /** Copies the bound values; references into the copied tree are turned over to the copy. */
  copyTo(twin: Component, twins: Map<object, object>): void {
    const own = twin as unknown as Record<string, unknown>;
    for (const [key, value] of Object.entries(this)) {
      if (BASE_KEYS.has(key)) continue;
      own[key] = translated(value, twins);
    }
  }

  // ---- for the engine ----

  beginLife(): void {
    if (this.loaded || this.ended) return;
    this.loaded = true;
    this.onLoad();
  }

  enable(): void {
    if (this.enabled || this.ended) return;
    this.beginLife();
    this.enabled = true;
    if (this.needsFrames) liveComponents.add(this);
    this.onEnable();
  }

  disable(): void {
    if (!this.enabled) return;
    this.enabled = false;
    liveComponents.remove(this);
    this.onDisable();
  }

  tick(dt: number): void {
    if (!this.enabled) return;
    if (!this.started) {
      this.started = true;
      this.start();
      if (!this.enabled) return;
    }
    this.schedules?.tick(dt);
    if (this.enabled) this.update?.(dt);
  }

  endLife(): void {
    if (this.ended) return;
    this.disable();
    this.ended = true;
    this.schedules?.clear();
    for (const undo of this.endings ?? []) undo();
    if (this.loaded) this.onDestroy();
  }

  private ownSchedules(): Schedules {
    if (!this.schedules) {
      this.schedules = new Schedules();
      if (this.enabled) liveComponents.add(this);
    }
    return this.schedules;
  }

  /** Most components only draw or answer touches: they cost nothing between. */
  private get needsFrames(): boolean {
    const waitsForStart = !this.started && this.start !== Component.prototype.start;
    return waitsForStart || this.update !== undefined || this.schedules !== undefined;
  }
}

const BASE_KEYS = new Set(['node', 'loaded', 'started', 'enabled', 'ended', 'schedules', 'endings']);

/** Lists and plain records are copied with what they hold; other objects are shared, unless they have a twin. */
function translated(value: unknown, twins: Map<object, object>): unknown {
  if (!value || typeof value !== 'object') return value;
  const twin = twins.get(value);
  if (twin) return twin;
  if (Array.isArray(value)) return value.map((item) => translated(item, twins));
  if (value instanceof Map) return new Map([...value].map(([key, item]) => [key, translated(item, twins)]));
  if (value instanceof Set) return new Set([...value].map((item) => translated(item, twins)));
  if (Object.getPrototypeOf(value) !== Object.prototype) return value;
  return Object.fromEntries(Object.entries(value).map(([key, item]) => [key, translated(item, twins)]));
}
