import type { Node } from '../Node';
import { Action, type Motion } from './Action';
import { stoppedMeanwhile } from './ActionPlayer';

/** Something that happens at one moment, once. */
class Instant extends Action {
  readonly duration = 0;

  constructor(private readonly act: (node: Node) => void) {
    super();
  }

  begin(node: Node): Motion {
    let done = false;
    return {
      seek: () => {
        if (done) return;
        done = true;
        this.act(node);
      },
    };
  }
}

export const call = (run: (node: Node) => void): Action => new Instant(run);
export const place = (x: number, y: number): Action => new Instant((node) => node.setPosition(x, y));
export const show = (): Action =>
  new Instant((node) => {
    node.opacity = 255;
  });
export const hide = (): Action =>
  new Instant((node) => {
    node.opacity = 0;
  });
export const removeSelf = (): Action => new Instant((node) => node.destroy());

class Delay extends Action {
  constructor(readonly duration: number) {
    super();
  }

  begin(): Motion {
    return { seek: () => {} };
  }
}

export const delay = (duration: number): Action => new Delay(duration);

/** Sums of durations miss each other by a hair; a step that is as good as over is over. */
function snapped(time: number, duration: number): number {
  return Math.abs(time - duration) < 1e-9 ? duration : time;
}

/** One after the other. However long a frame was, every step runs, in order. */
class Sequence extends Action {
  readonly duration: number;

  constructor(private readonly steps: readonly Action[]) {
    super();
    this.duration = steps.reduce((sum, step) => sum + step.duration, 0);
  }

  begin(node: Node): Motion {
    const { steps } = this;
    let index = 0;
    let begunAt = 0;
    let motion: Motion | undefined;
    return {
      seek: (time) => {
        while (index < steps.length) {
          const step = steps[index]!;
          motion ??= step.begin(node);
          const own = snapped(time - begunAt, step.duration);
          const last = index === steps.length - 1;
          const over = own >= step.duration;
          motion.seek(over && !last ? step.duration : index === 0 || last ? own : Math.max(0, own));
          if (!over || stoppedMeanwhile()) return;
          if (last && step.duration > 0) return; // may come back when time is bent
          begunAt += step.duration;
          index++;
          motion = undefined;
        }
      },
    };
  }
}

export const sequence = (...steps: Action[]): Action => new Sequence(steps);

class Together extends Action {
  readonly duration: number;

  constructor(private readonly parts: readonly Action[]) {
    super();
    this.duration = Math.max(0, ...parts.map((part) => part.duration));
  }

  begin(node: Node): Motion {
    const motions = this.parts.map((part) => ({ motion: part.begin(node), duration: part.duration, over: false }));
    const whole = this.duration;
    return {
      seek: (time) => {
        for (const part of motions) {
          if (part.over) continue;
          const over = time >= part.duration && part.duration < whole;
          part.over = over;
          part.motion.seek(over ? part.duration : time);
          if (stoppedMeanwhile()) return;
        }
      },
    };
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
    this.duration = times * inner.duration;
  }

  begin(node: Node): Motion {
    const { times, inner } = this;
    let round = 0;
    let motion: Motion | undefined;
    return {
      seek: (time) => {
        while (round < times) {
          motion ??= inner.begin(node);
          const own = snapped(time - round * inner.duration, inner.duration);
          const over = own >= inner.duration;
          motion.seek(over ? inner.duration : own);
          if (!over || stoppedMeanwhile()) return;
          round++;
          motion = undefined;
          if (inner.duration <= 0 && times === Number.POSITIVE_INFINITY) return;
        }
      },
    };
  }
}

export const repeat = (times: number, inner: Action): Action => new Repeat(times, inner);
export const repeatForever = (inner: Action): Action => new Repeat(Number.POSITIVE_INFINITY, inner);
