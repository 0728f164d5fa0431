import type { Node } from '../Node';
import { troubles } from '../troubles';
import type { Action, Motion, Playing } from './Action';
import { ChainMotion } from './ChainMotion';

class Run implements Playing {
  done = false;
  /** Off the player's list while its node sleeps. */
  isParked = false;
  /** The innermost step that runs now. Until it is over, frames go straight to it and touch nothing else. */
  private step: Motion;
  private stepLength = 0;
  private stepBegan = 0;

  constructor(
    readonly node: Node,
    private readonly motion: Motion,
    private readonly duration: number,
  ) {
    this.step = motion;
  }

  /** True when it has come to its end. */
  advance(dt: number): boolean {
    const stepTime = this.step.time + dt;
    if (stepTime < this.stepLength) {
      this.step.seek(stepTime);
      return false;
    }
    const time = Math.min(this.stepBegan + stepTime, this.duration);
    this.motion.seek(time);
    this.findStep();
    return time >= this.duration;
  }

  private findStep(): void {
    let ends = this.duration;
    this.step = this.motion;
    this.stepBegan = 0;
    while (this.step instanceof ChainMotion && this.step.current) {
      const { current, begunAt, endsAt } = this.step;
      ends = Math.min(ends, this.stepBegan + endsAt);
      this.stepBegan += begunAt;
      this.step = current;
    }
    this.stepLength = ends - this.stepBegan;
  }
}

/** Moves every running action forward, once a frame. Nodes outside the scene or switched off stand still. */
class ActionPlayer {
  /** With gaps where runs were parked in this frame. */
  private readonly runs: (Run | undefined)[] = [];
  private readonly byNode = new Map<Node, Run[]>();
  private hasGaps = false;

  run(node: Node, action: Action): Playing {
    const run = new Run(node, action.begin(node), action.duration);
    if (!node.isValid) {
      run.done = true;
      return run;
    }
    this.runs.push(run);
    const own = this.byNode.get(node);
    if (own) own.push(run);
    else this.byNode.set(node, [run]);
    return run;
  }

  stop(playing: Playing): void {
    const run = playing as Run;
    if (run.done) return;
    this.end(run);
    const own = this.byNode.get(run.node);
    if (!own) return;
    own.splice(own.indexOf(run), 1);
    if (own.length === 0) this.byNode.delete(run.node);
  }

  stopAll(node: Node): void {
    const own = this.byNode.get(node);
    if (!own) return;
    for (const run of own) this.end(run);
    this.byNode.delete(node);
  }

  isRunning(node: Node): boolean {
    return this.byNode.has(node);
  }

  /** Actions begun during the frame take their first step in the next one. */
  tick(dt: number): void {
    const { runs } = this;
    const known = runs.length;
    for (let i = 0; i < known; i++) {
      const run = runs[i];
      if (!run || run.done) continue;
      if (!run.node.isLive) {
        run.isParked = true;
        runs[i] = undefined;
        this.hasGaps = true;
        continue;
      }
      try {
        active = run;
        if (run.advance(dt)) this.stop(run);
      } catch (error) {
        troubles.note(error);
      }
    }
    if (this.hasGaps) this.sweep();
  }

  /** The node woke up: what it was doing goes on. */
  resume(node: Node): void {
    const own = this.byNode.get(node);
    if (!own) return;
    for (const run of own) {
      if (!run.isParked) continue;
      run.isParked = false;
      this.runs.push(run);
    }
  }

  private end(run: Run): void {
    run.done = true;
    this.hasGaps = true;
  }

  private sweep(): void {
    const { runs } = this;
    let kept = 0;
    for (let i = 0; i < runs.length; i++) {
      const run = runs[i];
      if (run && !run.done) runs[kept++] = run;
    }
    runs.length = kept;
    this.hasGaps = false;
  }
}

let active: Run | undefined;

/** Whether the action that is being played just now has been stopped by one of its own calls. */
export function stoppedMeanwhile(): boolean {
  return active?.done ?? false;
}

export const actionPlayer = new ActionPlayer();
