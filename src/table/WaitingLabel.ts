import { g } from '../core/context';
import { Component, Label } from '../engine';
import { clock, type TimerId } from '../shared/clock';

const STEP = 500;
const MOST_DOTS = 6;

/** Tells a player that he waits for the next hand, with dots that show that time passes. */
export class WaitingLabel extends Component {
  private timer?: TimerId;
  private dots = 0;

  show(): void {
    this.draw();
    this.timer ??= clock.every(STEP, () => this.draw());
  }

  hide(): void {
    clock.clear(this.timer);
    this.timer = undefined;
    this.dots = 0;
    this.node.component(Label).text = '';
  }

  override onDestroy(): void {
    clock.clear(this.timer);
  }

  private draw(): void {
    const label = this.node.component(Label);
    // they stand still while the dots come and go
    label.text = this.lineWith(MOST_DOTS);
    this.node.x = -this.node.width / 2;
    label.text = this.lineWith(this.dots);
    this.dots = (this.dots + 1) % (MOST_DOTS + 1);
  }

  private lineWith(dots: number): string {
    return `${g.lang.getContent('table.awaitStartLabel')} ${'.'.repeat(dots)}`;
  }
}
