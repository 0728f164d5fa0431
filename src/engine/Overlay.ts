import { director } from './Director';
import { liftAboveKeyboard } from './liftAboveKeyboard';
import type { Node } from './Node';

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

  /** Screen pixels a design unit. */
  get unit(): number {
    return director.root.view.scale.x;
  }

  private place(element: HTMLElement, node: Node): void {
    const { unit } = this;
    const { position } = director.root.view;
    const left = -node.anchorX * node.width;
    const top = (1 - node.anchorY) * node.height;
    const from = node.toWorld({ x: left, y: top });
    const to = node.toWorld({ x: left + node.width, y: top - node.height });
    const style = {
      left: `${position.x + from.x * unit}px`,
      top: `${position.y - from.y * unit}px`,
      width: `${(to.x - from.x) * unit}px`,
      height: `${(from.y - to.y) * unit}px`,
    };
    for (const [key, value] of Object.entries(style)) {
      if (element.style.getPropertyValue(key) !== value) element.style.setProperty(key, value);
    }
  }
}

export const overlay = new Overlay();
