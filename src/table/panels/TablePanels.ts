import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import { Component, display, type Node, type Shape } from '../../engine';
import type { SlidePanel } from '../../kit';

interface OpenPanel {
  panel: SlidePanel;
  /** The button that opened it; hidden meanwhile. */
  button?: Node;
}

const NIGHT = 0x16051f;

/**
 * The cover under the panels that slide over a table: menu, chat, rewards. One panel is open at a time; a touch beside
 * it closes it.
 */
export class TablePanels extends Component {
  private open?: OpenPanel;

  constructor(private readonly cover: Shape) {
    super();
  }

  override onLoad(): void {
    this.cover.node.active = false;
    this.cover.node.on(
      'start',
      (event) => {
        event.stop();
        this.close();
      },
      this,
    );
  }

  get isOpen(): boolean {
    return this.open !== undefined;
  }

  /** With a dimmed table behind it, or a clear one. Another open panel makes room. */
  show(panel: SlidePanel, button: Node | undefined, isDimmed: boolean): void {
    g.audio.playSound('CLICK_BUTTON');
    g.eventCenter.emit(TableBeanEvent.EVT_TABLE_SLOT_FOLD);
    g.eventCenter.emit(TableBeanEvent.EVT_WORLD_SPEAK_CLOSE);
    const { width, height } = display;
    this.cover.draw({ kind: 'rect', width, height, fill: { color: NIGHT, alpha: isDimmed ? 0.72 : 0 } });
    this.cover.node.setSize(width, height);
    this.cover.node.active = true;
    this.hideOpen();
    if (button) button.active = false;
    this.open = { panel, button };
    panel.playShowAnim();
  }

  /** Harmless when nothing is open. */
  close(): void {
    this.cover.node.active = false;
    this.hideOpen();
  }

  private hideOpen(): void {
    const { open } = this;
    this.open = undefined;
    open?.panel.playHideAnim(() => {
      if (open.button) open.button.active = true;
    });
  }
}
