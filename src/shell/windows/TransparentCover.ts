import { Component, display } from '../../engine';

/** Swallows every touch while it is active: switched on during animations that must not be disturbed. */
export class TransparentCover extends Component {
  override onEnable(): void {
    const { node } = this;
    node.setSize(display.width, display.height);
    node.opacity = 255;
    node.on('start', (event) => event.stop(), this);
  }

  override onDisable(): void {
    this.node.offTarget(this);
  }
}
