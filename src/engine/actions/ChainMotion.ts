import { Motion } from './Action';

/** A motion made of steps of which one runs at a time. */
export abstract class ChainMotion extends Motion {
  /** The running step, and its time within the chain. */
  current?: Motion;
  begunAt = 0;
  endsAt = 0;

  protected show(): void {
    const { time } = this;
    if (this.current && time > this.begunAt && time < this.endsAt) this.current.seek(time - this.begunAt);
    else this.step(time);
  }

  /** Leaves steps that are over and begins the next ones. */
  protected abstract step(time: number): void;
}
