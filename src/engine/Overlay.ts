import { director } from './Director';
import { liftAboveKeyboard } from './liftAboveKeyboard';
import type { Node } from './Node';

/** The style property that tells such an element how long a design unit is. */
const UNIT = '--unit';
/** So many design units, for the styles of an element that lies over the canvas. */
export const units = (count: number): string => `calc(${count} * var(${UNIT}))`;

/** Page elements that lie over the canvas and follow a node: text fields and web pages. */
class Overlay {
  private layer?: HTMLElement;
  private readonly placed = new Map<HTMLElement, Node>();

  /** Without a page there is nothing to lay anything over. */
  get isThere(): boolean {
    return this.layer !== undefined;
  }

  open(parent: HTMLElement): void {
    this.layer = document.createElement('div');
    Object.assign(this.layer.style, { position: 'absolute', inset: '0', overflow: 'hidden', pointerEvents: 'none' });
    parent.appendChild(this.layer);
    liftAboveKeyboard(parent);
  }

  put(element: HTMLElement, node: Node): void {
    Object.assign(element.style, { position: 'absolute', boxSizing: 'border-box', pointerEvents: 'auto' });
    this.layer?.appendChild(element);
    this.placed.set(element, node);
    this.place(element, node);
  }

  remove(element: HTMLElement): void {
    this.placed.delete(element);
    element.remove();
  }

  /** Once a frame: the nodes may have moved. */
  follow(): void {
    for (const [element, node] of this.placed) this.place(element, node);
  }

  private place(element: HTMLElement, node: Node): void {
    const { position, scale } = director.root.view;
    const unit = scale.x;
    const left = -node.anchorX * node.width;
    const top = (1 - node.anchorY) * node.height;
    const from = node.toWorld({ x: left, y: top });
    const to = node.toWorld({ x: left + node.width, y: top - node.height });
    const style = {
      left: `${position.x + from.x * unit}px`,
      top: `${position.y - from.y * unit}px`,
      width: `${(to.x - from.x) * unit}px`,
      height: `${(from.y - to.y) * unit}px`,
      [UNIT]: `${unit}px`,
    };
    for (const [key, value] of Object.entries(style)) {
      if (element.style.getPropertyValue(key) !== value) element.style.setProperty(key, value);
    }
  }
}

export const overlay = new Overlay();
