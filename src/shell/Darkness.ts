import { display, Shape } from '../engine';
import { COLOR } from '../kit';

/** Dims the whole page and gives its node that size, also while the page changes its shape. */
export class Darkness extends Shape {
  constructor(private readonly alpha: number) {
    super();
  }

  override onEnable(): void {
    this.update();
  }

  override update(): void {
    const { width, height } = display.page;
    if (width === this.node.width && height === this.node.height) return;
    this.node.setSize(width, height);
    this.draw({ kind: 'rect', width, height, fill: { color: COLOR.night, alpha: this.alpha } });
  }
}
