import { Component } from '../Component';
import type { Node } from '../Node';

export interface LayoutOptions {
  direction: 'down' | 'right' | 'grid';
  gap?: number;
  /** Between the rows of a grid. */
  rowGap?: number;
  padding?: number;
  /** The node grows with its children. */
  fit?: boolean;
}

/** Places the children one after another in their order; hidden ones take no room. */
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
    const shown = this.node.children.filter((child) => child.active);
    if (this.options.direction === 'down') this.stackDown(shown);
    else if (this.options.direction === 'right') this.lineUp(shown);
    else this.fillGrid(shown);
    this.seen = this.node.layoutVersion;
  }

  private stackDown(children: Node[]): void {
    const { gap = 0, padding = 0, fit } = this.options;
    const heights = children.reduce((sum, child) => sum + child.height * Math.abs(child.scaleY), 0);
    const whole = heights + gap * Math.max(0, children.length - 1) + padding * 2;
    if (fit) this.node.height = whole;
    let top = (1 - this.node.anchorY) * this.node.height - padding;
    for (const child of children) {
      const height = child.height * Math.abs(child.scaleY);
      child.y = top - (1 - child.anchorY) * height;
      top -= height + gap;
    }
  }

  private lineUp(children: Node[]): void {
    const { gap = 0, padding = 0, fit } = this.options;
    const widths = children.reduce((sum, child) => sum + child.width * Math.abs(child.scaleX), 0);
    const whole = widths + gap * Math.max(0, children.length - 1) + padding * 2;
    if (fit) this.node.width = whole;
    let left = -this.node.anchorX * this.node.width + padding;
    for (const child of children) {
      const width = child.width * Math.abs(child.scaleX);
      child.x = left + child.anchorX * width;
      left += width + gap;
    }
  }

  private fillGrid(children: Node[]): void {
    const { gap = 0, rowGap = gap, padding = 0, fit } = this.options;
    const left = -this.node.anchorX * this.node.width + padding;
    const room = this.node.width - padding * 2;
    let x = 0;
    let y = 0;
    let rowHeight = 0;
    const places: [Node, number, number][] = [];
    for (const child of children) {
      if (x > 0 && x + child.width > room + 0.5) {
        x = 0;
        y += rowHeight + rowGap;
        rowHeight = 0;
      }
      places.push([child, x, y]);
      x += child.width + gap;
      rowHeight = Math.max(rowHeight, child.height);
    }
    if (fit) this.node.height = y + rowHeight + padding * 2;
    const top = (1 - this.node.anchorY) * this.node.height - padding;
    for (const [child, atX, atY] of places) {
      child.setPosition(left + atX + child.anchorX * child.width, top - atY - (1 - child.anchorY) * child.height);
    }
  }
}
