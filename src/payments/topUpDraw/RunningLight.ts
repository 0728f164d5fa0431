import { blink as blinking, Component, call, type Node, sequence } from '../../engine';

const LAPS = 5;
const LEAST_WAIT = 0.03;
/** The last steps can be counted. */
const SLOW_STEPS = 4;
const SLOWNESS = 5;
const BLINKS = 5;

/** A light that runs round the ring, fast in the middle, and stops where it is told to. */
export class RunningLight extends Component {
  private lit?: Node;

  constructor(private readonly lights: readonly Node[]) {
    super();
  }

  runTo(cell: number, stopped: () => void): void {
    const { lights } = this;
    const steps = LAPS * lights.length + cell;
    this.light(0);
    let time = 0;
    for (let step = 0; step < steps; step++) {
      time += waitBefore(step, steps);
      this.scheduleOnce(() => this.light((step + 1) % lights.length), time);
    }
    this.scheduleOnce(() => this.blink(lights[cell]!, stopped), time);
  }

  private blink(light: Node, then: () => void): void {
    light.run(
      sequence(
        blinking(1, BLINKS),
        call(() => {
          light.active = false;
          then();
        }),
      ),
    );
  }

  private light(index: number): void {
    if (this.lit) this.lit.active = false;
    this.lit = this.lights[index]!;
    this.lit.active = true;
  }
}

/** Seconds. */
function waitBefore(step: number, steps: number): number {
  const height = (n: number) => Math.sin((Math.PI * n) / steps);
  const way = Math.abs(height(step + 1) - height(step));
  return step < steps - SLOW_STEPS ? way + LEAST_WAIT : way * SLOWNESS;
}
