import { Component } from '../Component';

export interface LayoutOptions {
  gap?: number;
  padding?: number;
}

/** Places the children below one another in their order, and grows with them; hidden ones take no room. */
export class Layout extends Component {
  private seen = -1;

  constructor(private readonly options: LayoutOptions) {
    super();
  }

  override update(): void {
    if (this.seen !== this.node.layoutVersion) this.arrange();
  }

  /** At once, for callers that need the new size. */
  arrange(): void {
    const { gap = 0, padding = 0 } = this.options;
    const shown = this.node.children.filter((child) => child.active);
    const heights = shown.reduce((sum, child) => sum + child.height * Math.abs(child.scaleY), 0);
    this.node.height = heights + gap * Math.max(0, shown.length - 1) + padding * 2;
    let top = (1 - this.node.anchorY) * this.node.height - padding;
    for (const child of shown) {
      const height = child.height * Math.abs(child.scaleY);
      child.y = top - (1 - child.anchorY) * height;
      top -= height + gap;
    }
    this.seen = this.node.layoutVersion;
  }
}
