import type { Node } from '../Node';
import type { Easing } from './easing';

/** A description of something that happens to a node over time. The same action may be run many times. */
export abstract class Action {
  /** Seconds. */
  abstract readonly duration: number;

  /** Begins on the node: start values are read now. */
  abstract begin(node: Node): Motion;

  /** Bends the time of the whole action, waits and calls inside it included. */
  ease(easing: Easing): Action {
    return new Eased(this, easing);
  }
}

/**
 * One run of an action. `seek` is told the seconds since its begin; the last call of a finite action is at its
 * duration or beyond. A bent time may run over both ends and come back.
 */
export interface Motion {
  seek(time: number): void;
  /** Where the node is on its way to just now. */
  readonly goal?: Goal;
}

/** A place, a scale or both. */
export interface Goal {
  x?: number;
  y?: number;
  scaleX?: number;
  scaleY?: number;
}

/** A handle on a running action. */
export interface Playing {
  readonly node: Node;
  readonly done: boolean;
}

class Eased extends Action {
  readonly duration: number;

  constructor(
    private readonly inner: Action,
    private readonly easing: Easing,
  ) {
    super();
    this.duration = inner.duration;
  }

  begin(node: Node): Motion {
    return new EasedMotion(this.inner.begin(node), this.duration, this.easing);
  }
}

class EasedMotion implements Motion {
  constructor(
    private readonly inner: Motion,
    private readonly duration: number,
    private readonly easing: Easing,
  ) {}

  get goal(): Goal | undefined {
    return this.inner.goal;
  }

  seek(time: number): void {
    const { duration } = this;
    this.inner.seek(time < duration ? this.easing(Math.max(0, time) / duration) * duration : time);
  }
}
