import { Graphics } from 'pixi.js';
import { Component } from '../Component';
import { setClipping } from '../touch/TouchMap';

/** Shows the node's children only inside its rectangle, which may change at any time. */
export class Mask extends Component {
  private shape?: Graphics;
  private width = -1;
  private height = -1;

  constructor(private readonly radius = 0) {
    super();
  }

  override onLoad(): void {
    setClipping(this.node, true);
    this.draw();
  }

  override update(): void {
    this.draw();
  }

  override onDestroy(): void {
    setClipping(this.node, false);
  }

  private draw(): void {
    const { node } = this;
    if (node.width === this.width && node.height === this.height) return;
    this.width = node.width;
    this.height = node.height;
    if (!this.shape) {
      this.shape = new Graphics();
      node.view.addChildAt(this.shape, 0);
      node.view.mask = this.shape;
    }
    this.shape
      .clear()
      .roundRect(-node.anchorX * node.width, -(1 - node.anchorY) * node.height, node.width, node.height, this.radius)
      .fill(0xffffff);
  }
}
