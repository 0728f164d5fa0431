import type { Node } from '../Node';
import { troubles } from '../troubles';
import type { Action, Goal, Motion, Playing } from './Action';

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
  private runs: Run[] = [];

  run(node: Node, action: Action): Playing {
    const run = new Run(node, action.begin(node), action.duration);
    if (node.isValid) this.runs.push(run);
    else run.done = true;
    return run;
  }

  stop(playing: Playing): void {
    (playing as Run).done = true;
  }

  stopAll(node: Node): void {
    for (const run of this.runs) if (run.node === node) run.done = true;
  }

  /** Where nodes are on their way to. */
  goals(): Map<Node, Goal> {
    const goals = new Map<Node, Goal>();
    for (const { node, motion, done } of this.runs) {
      if (!done && motion.goal) goals.set(node, { ...goals.get(node), ...motion.goal });
    }
    return goals;
  }

  /** Actions begun during the frame take their first step in the next one. */
  tick(dt: number): void {
    const known = this.runs.length;
    for (let i = 0; i < known; i++) {
      const run = this.runs[i]!;
      if (!run.done && run.node.isLive) this.advance(run, dt);
    }
    if (this.runs.some(({ done }) => done)) this.runs = this.runs.filter(({ done }) => !done);
  }

  private advance(run: Run, dt: number): void {
    run.time = Math.min(run.time + dt, run.duration);
    active = run;
    troubles.guard(() => run.motion.seek(run.time));
    if (run.time >= run.duration) run.done = true;
  }
}

let active: Run | undefined;

/** Whether the action that is being played just now has been stopped by one of its own calls. */
export function stoppedMeanwhile(): boolean {
  return active?.done ?? false;
}

export const actionPlayer = new ActionPlayer();
