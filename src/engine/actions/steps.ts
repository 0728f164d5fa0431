/*
 * Supplies the actions that do no tweening themselves: calls, waits, and the chains, groups and
 * repeats that hold other actions. An action keeps only its description; `begin` makes a motion
 * with the state of one run, so one action can run many times. Time goes down from the outer
 * motion, each chain or repeat subtracting what earlier steps or rounds have used. After seeking
 * an inner motion, the outer ones ask `stoppedMeanwhile`, since a call inside may have ended the
 * whole run.
 */
import type { Node } from '../Node';
import { Action, type Goal, type Motion } from './Action';
import { stoppedMeanwhile } from './ActionPlayer';

/** Something that happens at one moment, once. */
class Instant extends Action {
  readonly duration = 0;

  constructor(private readonly act: (node: Node) => void) {
    super();
  }

  begin(node: Node): Motion {
    return new InstantMotion(node, this.act);
  }
}

class InstantMotion implements Motion {
  private isDone = false;

  constructor(
    private readonly node: Node,
    private readonly act: (node: Node) => void,
  ) {}

  seek(): void {
    if (this.isDone) return;
    // Set before the call, so that one that throws is not repeated. A bent time below zero also
    // seeks an instant early and then again, and the flag keeps that to one call.
    this.isDone = true;
    this.act(this.node);
  }
}

export const call = (run: (node: Node) => void): Action => new Instant(run);
export const place = (x: number, y: number): Action => new Instant((node) => node.setPosition(x, y));
export const removeSelf = (): Action => new Instant((node) => node.destroy());

class Delay extends Action {
  constructor(readonly duration: number) {
    super();
  }

  begin(): Motion {
    // Nothing to do: the wait lies in the duration, which the surrounding chain counts.
    return { seek() {} };
  }
}

export const delay = (duration: number): Action => new Delay(duration);

/** Sums of durations miss each other by a hair; a step that is as good as over is over. */
const HAIR = 1e-9;

/** One after the other. However long a frame was, every step runs, in order. */
class Sequence extends Action {
  readonly duration: number;

  constructor(private readonly steps: readonly Action[]) {
    super();
    this.duration = steps.reduce((sum, step) => sum + step.duration, 0);
  }

  begin(node: Node): Motion {
    return new SequenceMotion(node, this.steps);
  }
}

class SequenceMotion implements Motion {
  private index = 0;
  /** The running step, and its time within the sequence. */
  private current?: Motion;
  /**
   * The sum of the durations of all steps already left.
   */
  private begunAt = 0;

  constructor(
    private readonly node: Node,
    private readonly steps: readonly Action[],
  ) {}

  get goal(): Goal | undefined {
    return this.current?.goal;
  }

  seek(time: number): void {
    const { steps } = this;
    // With a delay of 0.1 and a move of 0.1, a seek to 0.15 ends the delay, sets `begunAt` to 0.1
    // and seeks the move at 0.05.
    while (this.index < steps.length) {
      const step = steps[this.index]!;
      const isLast = this.index === steps.length - 1;
      // Begun only when reached, so that it reads the values the earlier steps have left.
      this.current ??= step.begin(this.node);
      const own = time - this.begunAt;
      const left = step.duration - own;
      if (left > HAIR) {
        // Only the first step may go back before its start. A later one is held at 0, as the steps
        // before it are gone.
        this.current.seek(own > 0 || this.index === 0 ? own : 0);
        return;
      }
      // Steps in the middle end exactly at their duration. The last one gets the time beyond it
      // too, so that an overshooting curve shows.
      this.current.seek(isLast && left < -HAIR ? own : step.duration);
      if (stoppedMeanwhile()) return;
      if (isLast && step.duration > 0) return; // may come back when time is bent
      this.begunAt += step.duration;
      this.index++;
      this.current = undefined;
    }
  }
}

export const sequence = (...steps: Action[]): Action => new Sequence(steps);

class Together extends Action {
  readonly duration: number;

  constructor(private readonly parts: readonly Action[]) {
    super();
    // The 0 gives an empty group no duration instead of minus infinity.
    this.duration = Math.max(0, ...parts.map((part) => part.duration));
  }

  begin(node: Node): Motion {
    return new TogetherMotion(
      this.parts.map((part) => part.begin(node)),
      this.parts,
      this.duration,
    );
  }
}

class TogetherMotion implements Motion {
  constructor(
    private readonly motions: (Motion | undefined)[],
    private readonly parts: readonly Action[],
    private readonly duration: number,
  ) {}

  get goal(): Goal {
    // Finished parts are undefined, which `Object.assign` skips. Where two parts name the same
    // coordinate, the later one wins.
    return Object.assign({}, ...this.motions.map((motion) => motion?.goal));
  }

  seek(time: number): void {
    const { motions, parts } = this;
    for (let i = 0; i < motions.length; i++) {
      const motion = motions[i];
      if (!motion) continue;
      const { duration } = parts[i]!;
      // A shorter part is sought once more, exactly at its end, and dropped. The longest ones
      // stay, since bent time may pass the end and return.
      const isOver = time >= duration && duration < this.duration;
      if (isOver) motions[i] = undefined;
      motion.seek(isOver ? duration : time);
      if (stoppedMeanwhile()) return;
    }
  }
}

export const together = (...parts: Action[]): Action => new Together(parts);

class Repeat extends Action {
  readonly duration: number;

  constructor(
    private readonly times: number,
    private readonly inner: Action,
  ) {
    super();
    // Infinity times 0 would be NaN, so endless rounds without duration are given an infinite one
    // by hand.
    this.duration = inner.duration > 0 ? times * inner.duration : times === Number.POSITIVE_INFINITY ? times : 0;
  }

  begin(node: Node): Motion {
    return new RepeatMotion(node, this.times, this.inner);
  }
}

class RepeatMotion implements Motion {
  private round = 0;
  private current?: Motion;

  constructor(
    private readonly node: Node,
    private readonly times: number,
    private readonly inner: Action,
  ) {}

  seek(time: number): void {
    const { inner, times } = this;
    const { duration } = inner;
    while (this.round < times) {
      // Every round begins anew and reads its start values again, so `moveBy` adds its whole way
      // each time.
      this.current ??= inner.begin(this.node);
      const own = time - this.round * duration;
      const isOver = duration - own <= HAIR;
      this.current.seek(isOver ? duration : own);
      if (!isOver || stoppedMeanwhile()) return;
      this.round++;
      this.current = undefined;
      // Without this, endless rounds that take no time would never leave the loop.
      if (duration <= 0 && times === Number.POSITIVE_INFINITY) return; // once a frame
    }
  }
}

export const repeat = (times: number, inner: Action): Action => new Repeat(times, inner);
export const repeatForever = (inner: Action): Action => new Repeat(Number.POSITIVE_INFINITY, inner);
