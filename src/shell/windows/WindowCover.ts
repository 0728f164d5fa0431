import { g } from '../../core/context';
import { Component, display, fadeIn, Shape } from '../../engine';
import { COLOR } from '../../kit';

const FADE = 0.2;
/** Over the edge, for a page that has become larger than the display. */
const MARGIN = 400;

/** Dims everything under the top window; a tap on it closes that window. */
export class WindowCover extends Component {
  override onEnable(): void {
    const { node } = this;
    const { width, height } = display;
    node.setSize(width, height);
    node.setPosition(width / 2, height / 2);
    const fill = { color: COLOR.night, alpha: 0.72 };
    node.component(Shape).draw({ kind: 'rect', width: width + 2 * MARGIN, height: height + 2 * MARGIN, fill });
    node.on(
      'start',
      (event) => {
        event.stop();
        g.ui.window.onCoverTouch();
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
