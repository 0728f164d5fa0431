import type { Node } from '../Node';

export type TouchKind = 'start' | 'move' | 'end' | 'cancel';

/** What a listener hears of one finger; coordinates are display units from the lower left corner. */
export class TouchEvent {
  kind: TouchKind = 'start';
  x = 0;
  y = 0;
  /** Way since the last event. */
  deltaX = 0;
  deltaY = 0;
  /** A scroll view has taken the finger over: this is no tap any more. */
  dragged = false;
  /** The node whose listener is being called. */
  current!: Node;
  stopped = false;

  constructor(
    readonly id: number,
    /** The topmost listening node under the finger when it came down. */
    readonly target: Node,
    readonly startX: number,
    readonly startY: number,
    /** False where the finger met something that had only just appeared: it may scroll, but nobody else hears it. */
    readonly isMeant = true,
  ) {
    this.x = startX;
    this.y = startY;
  }

  /** Keeps the touch from rising to the ancestors. */
  stop(): void {
    this.stopped = true;
  }
}
