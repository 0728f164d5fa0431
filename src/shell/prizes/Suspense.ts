import { onlyForHim } from '../../core/user/laterForHim';
import type { Component } from '../../engine';

/**
 * Won but not shown yet: a wheel still turns, a light still runs to it. It is told when that has come to its end, or when
 * nobody looks on any more. Who signs out has his prize, and no news of it.
 */
export class Suspense {
  private tell?: () => void;

  constructor(draw: Component) {
    draw.onEnd(() => this.end());
  }

  get isOn(): boolean {
    return this.tell !== undefined;
  }

  begin(tell: () => void): void {
    this.tell = onlyForHim(tell);
  }

  end(): void {
    const { tell } = this;
    this.forget();
    tell?.();
  }

  /** He has seen it where he won it. */
  forget(): void {
    this.tell = undefined;
  }
}
