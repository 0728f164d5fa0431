import type { Node } from '../Node';
import { troubles } from '../troubles';
import type { Action, Motion, Playing } from './Action';
import { ChainMotion } from './ChainMotion';
import { Change, type Changed, change } from './Change';

class Run implements Playing {
  done = false;
  /** Its place in the player's lists; none while its node sleeps. */
  place = -1;
  /** The innermost step that runs now. Until it is over, frames go straight to it and touch nothing else. */
  step: Motion;
  stepLength = 0;
  private stepBegan = 0;

  constructor(
    readonly node: Node,
    private readonly motion: Motion,
    private readonly duration: number,
  ) {
    this.step = motion;
  }

  /** True when it has come to its end. */
  advance(stepTime: number): boolean {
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

/** What stands in the player's numbers for each run: how far its step is, and how an even change goes on. */
const TIME = 0;
const CHANGES_UNTIL = 1;
const A = 2;
const RATE_A = 3;
const B = 4;
const RATE_B = 5;
const WIDTH = 6;

/**
 * Moves every running action forward, once a frame. Nodes outside the scene or switched off stand still.
 *
 * Most of what moves changes evenly. Its numbers lie side by side, because a frame spends more time on fetching what is
 * scattered in memory than on working it out.
 */
class ActionPlayer {
  /** With gaps where runs left in this frame. */
  private readonly runs: (Run | undefined)[] = [];
  private readonly views: Node['view'][] = [];
  private readonly changed: (Changed | undefined)[] = [];
  private numbers = new Float64Array(64 * WIDTH);
  private readonly byNode = new Map<Node, Run[]>();
  private hasGaps = false;

  run(node: Node, action: Action): Playing {
    const run = new Run(node, action.begin(node), action.duration);
    if (!node.isValid) {
      run.done = true;
      return run;
    }
    const own = this.byNode.get(node);
    if (own) own.push(run);
    else this.byNode.set(node, [run]);
    if (node.isLive) this.enter(run);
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
    const { views, changed } = this;
    const known = this.runs.length;
    for (let i = 0; i < known; i++) {
      const { numbers } = this;
      const at = i * WIDTH;
      const time = numbers[at + TIME]! + dt;
      if (time < numbers[at + CHANGES_UNTIL]!) {
        numbers[at + TIME] = time;
        const a = numbers[at + A]! + numbers[at + RATE_A]! * time;
        const b = numbers[at + B]! + numbers[at + RATE_B]! * time;
        change(views[i]!, changed[i]!, a, b);
      } else this.advance(i, time);
    }
    if (this.hasGaps) this.sweep();
  }

  /** The node fell asleep: what it was doing stands still. */
  pause(node: Node): void {
    for (const run of this.byNode.get(node) ?? []) this.leave(run);
  }

  /** The node woke up: what it was doing goes on. */
  resume(node: Node): void {
    for (const run of this.byNode.get(node) ?? []) this.enter(run);
  }

  /** The node has got another drawing object. */
  follow(node: Node): void {
    for (const { place } of this.byNode.get(node) ?? []) if (place >= 0) this.views[place] = node.view;
  }

  private advance(place: number, stepTime: number): void {
    const run = this.runs[place];
    if (!run) return;
    this.numbers[place * WIDTH + TIME] = stepTime;
    try {
      active = run;
      if (run.advance(stepTime)) this.stop(run);
    } catch (error) {
      troubles.note(error);
    }
    if (run.place === place) this.note(run);
  }

  private end(run: Run): void {
    run.done = true;
    this.leave(run);
  }

  private enter(run: Run): void {
    run.place = this.runs.push(run) - 1;
    if (run.place * WIDTH >= this.numbers.length) {
      const { numbers } = this;
      this.numbers = new Float64Array(numbers.length * 2);
      this.numbers.set(numbers);
    }
    this.note(run);
  }

  private leave(run: Run): void {
    const { place } = run;
    if (place < 0) return;
    run.place = -1;
    run.step.time = this.numbers[place * WIDTH + TIME]!;
    this.numbers[place * WIDTH + CHANGES_UNTIL] = 0;
    this.runs[place] = undefined;
    this.hasGaps = true;
  }

  /** Writes down how the run's step goes on. */
  private note({ place, node, step, stepLength }: Run): void {
    const { numbers } = this;
    const at = place * WIDTH;
    numbers[at + TIME] = step.time;
    numbers[at + CHANGES_UNTIL] = 0;
    if (!(step instanceof Change)) return;
    const { what, duration, startA, endA, startB, endB } = step;
    this.views[place] = node.view;
    this.changed[place] = what;
    numbers[at + CHANGES_UNTIL] = stepLength;
    numbers[at + A] = startA;
    numbers[at + RATE_A] = (endA - startA) / duration;
    numbers[at + B] = startB;
    numbers[at + RATE_B] = (endB - startB) / duration;
  }

  private sweep(): void {
    const { runs, views, changed, numbers } = this;
    let kept = 0;
    for (let i = 0; i < runs.length; i++) {
      const run = runs[i];
      if (!run) continue;
      run.place = kept;
      runs[kept] = run;
      views[kept] = views[i]!;
      changed[kept] = changed[i];
      numbers.copyWithin(kept * WIDTH, i * WIDTH, (i + 1) * WIDTH);
      kept++;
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
