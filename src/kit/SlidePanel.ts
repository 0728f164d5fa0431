import { Component, call, moveTo, type Node, type Point, sequence } from '../engine';

const SLIDE = 0.3;

/** A panel that waits beyond an edge of the display and slides in. Its background takes the touches on it. */
export class SlidePanel extends Component {
  /** On its way out nothing on it can be touched any more. */
  isOpen = false;

  constructor(
    readonly hidden: Point,
    private readonly shown: Point,
    private readonly background?: Node,
  ) {
    super();
  }

  override onLoad(): void {
    this.background?.on('start', (event) => event.stop(), this);
  }

  playShowAnim(): void {
    this.isOpen = true;
    const { node } = this;
    node.stopAllActions();
    node.active = true;
    node.run(moveTo(SLIDE, this.shown.x, this.shown.y));
  }

  playHideAnim(done?: () => void): void {
    this.isOpen = false;
    const { node } = this;
    node.stopAllActions();
    node.run(
      sequence(
        moveTo(SLIDE, this.hidden.x, this.hidden.y),
        call(() => {
          node.active = false;
          done?.();
        }),
      ),
    );
  }
}
