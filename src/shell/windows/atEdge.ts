import { Component, display, type Node } from '../../engine';

/** How far from each edge; a direction without one stays as it is. */
interface EdgePlace {
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
}

class AtEdge extends Component {
  constructor(private readonly place: EdgePlace) {
    super();
  }

  override onAdded(): void {
    this.update();
  }

  /** The phone may be turned while the window is open. */
  override update(): void {
    const { left, right, top, bottom } = this.place;
    const { width, height } = display.page;
    if (left !== undefined) this.node.x = left - width / 2;
    if (right !== undefined) this.node.x = width / 2 - right;
    if (top !== undefined) this.node.y = height / 2 - top;
    if (bottom !== undefined) this.node.y = bottom - height / 2;
  }
}

/** Lets a part of a full window stand on the edges of whatever display there is. */
export function atEdge(part: Node | Component, place: EdgePlace): Node {
  const node = 'node' in part ? part.node : part;
  node.addComponent(new AtEdge(place));
  return node;
}
