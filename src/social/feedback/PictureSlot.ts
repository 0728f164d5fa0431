import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { Component, type Node, type Sprite } from '../../engine';

/** A picture from the phone that goes with the next message. */
export class PictureSlot extends Component {
  private path?: string;

  constructor(
    private readonly sprite: Sprite,
    private readonly removeButton: Node,
  ) {
    super();
  }

  get chosen(): string | undefined {
    return this.path;
  }

  override onLoad(): void {
    this.clear();
    hear(this, { [DataBeanEvent.UPLOAD_FEEDBACK_PIC]: ({ filePath }) => this.choose(filePath) });
  }

  /** Picks one, or shows the chosen one large. */
  onClick(): void {
    if (this.path) g.ui.showWindow('PreviewView', { url: this.path, isLocal: true, isParentShow: true });
    else g.native.getFeedbackPic('g.native.onGetFeedbackPic');
  }

  clear(): void {
    this.path = undefined;
    this.sprite.node.active = false;
    this.removeButton.active = false;
  }

  private choose(path: string): void {
    this.path = path;
    this.removeButton.active = true;
    const load = g.loader.loadFile(path, (picture) => {
      if (this.path !== path) return;
      this.sprite.node.active = true;
      this.sprite.setPicture(picture);
    });
    this.onEnd(() => g.loader.cancel(load));
  }
}
