import { Component } from '../Component';
import type { Node } from '../Node';

export interface ProgressBarOptions {
  /** The child that grows; its left end stays where it is. */
  bar: Node;
  /** Its width when full. */
  full: number;
  /** Below this a frame's round ends would overlap; the bar is hidden at 0. */
  least?: number;
  progress?: number;
}

/** A bar that shows a part from 0 to 1. */
export class ProgressBar extends Component {
  private value: number;

  constructor(private readonly options: ProgressBarOptions) {
    super();
    this.value = options.progress ?? 0;
  }

  get progress(): number {
    return this.value;
  }
  set progress(value: number) {
    this.value = Math.min(1, Math.max(0, value));
    this.draw();
  }

  get bar(): Node {
    return this.options.bar;
  }

  override onAdded(): void {
    this.draw();
  }

  private draw(): void {
    const { bar, full, least = 0 } = this.options;
    bar.active = this.value > 0;
    bar.width = Math.max(least, full * this.value);
  }
}
