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

  beginFrames(): void {
    if (this.started || !this.enabled) return;
    this.started = true;
    this.start();
  }

  tick(dt: number): void {
    this.beginFrames();
    if (!this.enabled) return;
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
