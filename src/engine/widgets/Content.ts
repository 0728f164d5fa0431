import type { Container } from 'pixi.js';
import { Component } from '../Component';
import type { NodeRenderer } from '../Placed';

/** Base of what draws a node's own picture as an object of its own, below the node's children. */
export abstract class Content extends Component implements NodeRenderer {
  protected content?: Container;

  abstract refresh(): void;

  override onAdded(): void {
    this.node.renderer = this;
    this.refresh();
  }

  override onDestroy(): void {
    if (this.node.renderer === this) this.node.renderer = undefined;
  }

  /** Nothing is drawn before the component has a node or after the node is gone. */
  protected get canDraw(): boolean {
    return this.node !== undefined && this.isValid;
  }

  /** Puts the drawing object under the node's children, in the place of an earlier one. */
  protected setContent(next: Container | undefined): void {
    if (next === this.content) return;
    this.content?.destroy({ children: true });
    this.content = next;
    if (next) this.node.view.addChildAt(next, 0);
  }
}
