import { g } from '../../core/context';
import { Component, call, easing, type Node, type Playing, scaleTo, sequence } from '../../engine';
import { clock } from '../../shared/clock';
import type { WindowView } from './WindowView';

const OPENING = 0.2;
const QUIET_AFTER_OPENING = 500;

/** The frame of a window: its opening, its sounds, its close button, and word to the manager when it goes. */
export class BaseWindow extends Component {
  /** Set while a tap beside the window and the back key must not close it. */
  cannotTouchClose = false;
  private opening?: Playing;

  constructor(
    /** Swallows touches, so that a tap on the window itself never reaches the cover. */
    readonly bg: Node,
    /** Plays the opening; without it the frame itself does. */
    readonly contentNode?: Node,
    /** Whatever it shows can be heard by itself. */
    private readonly isQuiet = false,
  ) {
    super();
  }

  /** The window's root node. */
  get root(): Node {
    return this.node.parent ?? this.node;
  }

  override onLoad(): void {
    this.bg.on('start', (event) => event.stop(), this);
  }

  override onEnable(): void {
    if (!this.isQuiet) this.playOpenSound();
    this.playOpening();
  }

  hideClose(): void {
    const button = this.bg.getChild('btn_close');
    if (button) button.active = false;
  }

  onCloseClick(): void {
    g.audio.playSound('WINDOW_CLOSE');
    this.root.destroy();
  }

  override onDestroy(): void {
    g.ui.window.removeWindow(this.root.uuid);
  }

  /** Windows that open in a burst make one sound; after a tap that was heard, none. */
  private playOpenSound(): void {
    if (!g.showingWindow) {
      if (!g.audio.hasJustClicked) g.audio.playSound('CLICK_BUTTON');
      g.showingWindow = true;
    }
    clock.after(QUIET_AFTER_OPENING, () => {
      g.showingWindow = false;
    });
  }

  private playOpening(): void {
    const content = this.contentNode ?? this.node;
    content.stop(this.opening);
    content.scale = 0.8;
    this.opening = content.run(
      sequence(
        scaleTo(OPENING, 1).ease(easing.backOut),
        call(() => this.tellShown()),
      ),
    );
  }

  private tellShown(): void {
    const { root } = this;
    (root.getComponent(root.name) as WindowView | undefined)?.onShow?.();
  }
}

declare module '../../core/context' {
  interface Context {
    /** A window's opening sound has just been played. */
    showingWindow?: boolean;
  }
}
