import { blink, Component, call, type Node, sequence } from '../engine';

export interface LightRun {
  /** Rounds before the one in which it stops. */
  laps: number;
  /** The pace follows a sine: it is slow where the curve is steep. This is how far along it each step goes. */
  wave(steps: number, cell: number): number;
  /** Every second round runs backwards. */
  isShuttle?: boolean;
}

const LEAST_WAIT = 0.03;
/** The last steps can be counted. */
const SLOW_STEPS = 4;
const SLOWNESS = 5;
const BLINKS = 5;

/** Round and round, slowly at the start, fast in the middle, and slowly into the last cell. */
export const ROUND: LightRun = { laps: 5, wave: (steps) => Math.PI / steps };

/** A light that runs over some cells and stops where it is told to. */
export class RunningLight extends Component {
  private lit?: Node;

  constructor(private readonly lights: readonly Node[]) {
    super();
  }

  /** The cell stays lit. */
  runTo(cell: number, run: LightRun, stopped: () => void): void {
    const count = this.lights.length;
    const steps = run.laps * count + cell;
    const wave = run.wave(steps, cell);
    this.light(0);
    let time = 0;
    for (let step = 1; step <= steps; step++) {
      time += waitBefore(step, steps, wave);
      this.scheduleOnce(() => this.light(cellAt(step, count, run)), time);
    }
    this.scheduleOnce(stopped, time);
  }

  /** Where it has stopped, and goes out. */
  blink(then: () => void): void {
    const finish = () => {
      this.stop();
      then();
    };
    this.lit?.run(sequence(blink(1, BLINKS), call(finish)));
  }

  /** Goes out at once. */
  stop(): void {
    this.unscheduleAll();
    if (!this.lit) return;
    this.lit.stopAllActions();
    this.lit.opacity = 255;
    this.lit.active = false;
  }

  private light(index: number): void {
    if (this.lit) this.lit.active = false;
    this.lit = this.lights[index]!;
    this.lit.active = true;
  }
}

function cellAt(step: number, count: number, { isShuttle }: LightRun): number {
  const place = step % count;
  const isBackwards = isShuttle && Math.floor(step / count) % 2 === 1;
  return isBackwards ? count - 1 - place : place;
}

/** Seconds. */
function waitBefore(step: number, steps: number, wave: number): number {
  const way = Math.abs(Math.sin(wave * step) - Math.sin(wave * (step - 1)));
  return step <= steps - SLOW_STEPS ? way + LEAST_WAIT : way * SLOWNESS;
}
