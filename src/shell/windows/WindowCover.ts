import { g } from '../../core/context';
import { Component, changeMeaning, display, EditBox, fadeIn } from '../../engine';

const FADE = 0.2;

/** Dims everything under the top window; a tap on it puts the keyboard away, the next one closes that window. */
export class WindowCover extends Component {
  override onEnable(): void {
    const { node } = this;
    node.setPosition(display.width / 2, display.height / 2);
    node.on(
      'start',
      (event) => {
        event.stop();
        if (EditBox.endEditing()) changeMeaning(node);
        else g.ui.window.onCoverTouch();
      },
      this,
    );
    node.stopAllActions();
    node.opacity = 0;
    node.run(fadeIn(FADE));
  }

  override onDisable(): void {
    this.node.offTarget(this);
  }
}
