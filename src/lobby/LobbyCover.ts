import { Component, display, type TouchEvent, touchInput } from '../engine';

interface KeptTap {
  finger: number;
  x: number;
  y: number;
  isOver: boolean;
}

/**
 * Swallows every touch while the lobby moves. During the entrance it keeps the last tap instead, and hands it on as soon
 * as things stand still: who knows where he wants to go needn't wait, and no tap counts twice.
 */
export class LobbyCover extends Component {
  private state: 'closed' | 'keeping' | 'open' = 'closed';
  private kept?: KeptTap;

  override onEnable(): void {
    const { node } = this;
    node.setSize(display.width, display.height);
    node.on('start', this.onTouchStart, this);
    node.on('end', this.onTouchEnd, this);
  }

  override onDisable(): void {
    this.node.offTarget(this);
    this.kept = undefined;
    this.state = 'closed';
  }

  show(): void {
    this.node.active = true;
    this.state = 'closed';
    this.kept = undefined;
  }

  hide(): void {
    this.node.active = false;
  }

  /** What is tapped from now on can be seen already. */
  keepTaps(): void {
    if (this.node.active) this.state = 'keeping';
  }

  /** Everything has its place: a kept tap, or the next one, goes through and takes the cover away. */
  letThrough(): void {
    if (this.state !== 'keeping') return;
    this.state = 'open';
    if (this.kept) this.handOn(this.kept);
  }

  /** The entrance is over. Who has called for the cover since then keeps it. */
  endEntrance(): void {
    if (this.state !== 'closed') this.hide();
  }

  private onTouchStart(event: TouchEvent): void {
    event.stop();
    if (this.state === 'closed') return;
    const tap = { finger: event.id, x: event.x, y: event.y, isOver: false };
    if (this.state === 'open') this.handOn(tap);
    else this.kept = tap;
  }

  private onTouchEnd(event: TouchEvent): void {
    event.stop();
    if (this.kept?.finger === event.id) this.kept.isOver = true;
  }

  /** A finger that is still down goes on with what lies under it. */
  private handOn({ finger, x, y, isOver }: KeptTap): void {
    this.hide();
    touchInput.begin(finger, x, y, true);
    if (isOver) touchInput.end(finger, x, y);
  }
}
