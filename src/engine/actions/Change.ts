import type { Node } from '../Node';
import { Motion } from './Action';

/** What an even change sets: a place and a scale take two numbers, the others one. */
export type Changed = 'place' | 'scale' | 'rotation' | 'opacity';

/** The most frequent motion: one number of the node, or two, that change evenly from start to end. */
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
    change(this.node, this.what, between(this.startA, this.endA), between(this.startB, this.endB));
  }
}

export function change(node: Node, what: Changed, a: number, b: number): void {
  if (what === 'place') node.setPosition(a, b);
  else if (what === 'opacity') node.opacity = a;
  else if (what === 'rotation') node.rotation = a;
  else {
    node.scaleX = a;
    node.scaleY = b;
  }
}
