import type { Node } from '../Node';
import { Motion } from './Action';

type View = Node['view'];

/** What an even change sets of a drawing object: a position and a scale take two numbers, the others one. */
export type Changed = 'position' | 'scale' | 'rotation' | 'alpha';

/** The most frequent motion: one or two numbers of a node's drawing object change evenly from start to end. */
export class Change extends Motion {
  constructor(
    private readonly node: Node,
    readonly what: Changed,
    readonly duration: number,
    readonly startA: number,
    readonly endA: number,
    readonly startB = 0,
    readonly endB = 0,
  ) {
    super();
  }

  protected show(): void {
    const part = this.duration > 0 ? this.time / this.duration : 1;
    const between = (start: number, end: number) => start * (1 - part) + end * part;
    change(this.node.view, this.what, between(this.startA, this.endA), between(this.startB, this.endB));
  }
}

export function change(view: View, what: Changed, a: number, b: number): void {
  if (what === 'position') view.position.set(a, b);
  else if (what === 'alpha') view.alpha = a;
  else if (what === 'rotation') view.rotation = a;
  else view.scale.set(a, b);
}
