import { Component } from '../../engine';
import { BaseWindow } from './BaseWindow';

/**
 * Base of every window's own component, which bears the window's name. The manager hands it the request with
 * `setParams` and tells it with `onShow` that the opening is over.
 */
export abstract class WindowView<Params = void> extends Component {
  setParams?(params: Params): void;
  onShow?(): void;

  /** The frame around the content. */
  get frame(): BaseWindow {
    const frame = this.node.componentInTree(BaseWindow);
    if (!frame) throw new Error(`Window "${this.node.name}" has no frame`);
    return frame;
  }

  /** While locked neither a tap beside the window nor the back key closes it. */
  get isLocked(): boolean {
    return this.frame.cannotTouchClose;
  }
  set isLocked(value: boolean) {
    this.frame.cannotTouchClose = value;
  }

  close(): void {
    this.node.destroy();
  }
}
