import type { Node } from '../Node';
import { troubles } from '../troubles';
import type { Action, Motion, Playing } from './Action';

class Run implements Playing {
  time = 0;
  done = false;

  constructor(
    readonly node: Node,
    readonly motion: Motion,
    readonly duration: number,
  ) {}
}

/** Moves every running action forward, once a frame. Nodes outside the scene or switched off stand still. */
class ActionPlayer {
  private readonly runs: Run[] = [];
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
      const run = runs[i]!;
      if (run.done || !run.node.isLive) continue;
      try {
        this.advance(run, dt);
      } catch (error) {
        troubles.note(error);
      }
    }
    if (this.hasGaps) this.sweep();
  }

  private advance(run: Run, dt: number): void {
    const time = run.time + dt;
    run.time = time;
    active = run;
    run.motion.seek(time < run.duration ? time : run.duration);
    if (!run.done && time >= run.duration) this.stop(run);
  }

  private end(run: Run): void {
    run.done = true;
    this.hasGaps = true;
  }

  private sweep(): void {
    const { runs } = this;
    let kept = 0;
    for (let i = 0; i < runs.length; i++) {
      const run = runs[i]!;
      if (!run.done) runs[kept++] = run;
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
