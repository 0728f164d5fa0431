import { g } from '../../core/context';
import { byEdition } from '../../core/editions/byEdition';
import { LobbyBeanEvent } from '../../core/events';
import {
  Component,
  call,
  display,
  easing,
  fadeIn,
  fadeOut,
  fadeTo,
  moveTo,
  type Node,
  sequence,
  together,
} from '../../engine';
import type { EditionName } from '../../shared/config';
import { type FreeChipsItem, freeChipsItems } from './freeChipsItems';

interface FreeChipsLayout {
  /** Above the display's lower edge. */
  rest: number;
  /** Opens beside its button while the bar stays; elsewhere it takes the bar's place. */
  isPopUp?: boolean;
}

const LAYOUTS: Readonly<Record<EditionName, FreeChipsLayout>> = {
  ludra: { rest: 132, isPopUp: true },
  korrin: { rest: 47 },
  vindle: { rest: 36 },
  orvel: { rest: 36 },
};

/** Where its things lie: a panel that pops up keeps clear of the bar and of play now; of another the foot is below the display. */
const POP_UP = { y: 26, height: 124, items: 22 };
const IN_PLACE = { y: 0, height: 108, items: 10 };
const RISE = 100;
const MOVE = 0.3;
const FADE = 0.2;
const DIM = 80;
const MARGIN = 8;

/** The panel behind the free-chips button. */
export class LobbyFreeChips extends Component {
  constructor(
    /** Behind the panel: a touch on it closes the panel. */
    readonly cover: Node,
    private readonly background: Node,
    private readonly splits: readonly Node[],
    /** From the panel to its button. */
    private readonly pointer: Node,
  ) {
    super();
  }

  /** Whether the bar goes down while the panel is up. */
  get replacesBar(): boolean {
    return !this.layout.isPopUp;
  }

  /** Shows what is there at the moment. The lobby calls it, since the panel itself sleeps while it is hidden. */
  updateFreeChipsNode(): void {
    const shown = freeChipsItems.filter((item) => {
      const isShown = item.isShown();
      this.node.get(item.node).active = isShown;
      return isShown;
    });
    const count = shown.length;
    const width = 110 * count + 50 * (count - 1) + 80;
    this.node.width = width;
    const look = this.replacesBar ? IN_PLACE : POP_UP;
    this.background.setSize(width + 16, look.height);
    this.background.y = look.y;
    this.pointer.active = !this.replacesBar;
    for (const split of this.splits) split.active = false;
    for (const [i, { node }] of shown.entries()) {
      const x = -width / 2 + 95 + 160 * i;
      this.node.get(node).setPosition(x, look.items);
      if (i === count - 1) continue;
      this.splits[i]!.active = true;
      this.splits[i]!.setPosition(x + 80, look.items + 6);
    }
  }

  /** Keeps the panel over its button, and on the display. */
  follow(buttonX: number): void {
    const { width } = this.node;
    this.node.x = Math.min(buttonX + width / 2 - 40, (display.width - width) / 2 - MARGIN);
    this.pointer.x = buttonX - this.node.x;
  }

  onItemClick({ open }: FreeChipsItem): void {
    g.eventCenter.emit(LobbyBeanEvent.PLAY_HIDE_FREE_CHIPS_ANIM);
    open();
  }

  playShowAnim(onShown?: () => void): void {
    const { node, cover, restY } = this;
    cover.active = true;
    cover.stopAllActions();
    cover.opacity = 0;
    if (this.replacesBar) cover.run(fadeTo(FADE, DIM));
    node.active = true;
    node.stopAllActions();
    node.opacity = 0;
    node.y = restY - RISE;
    const arrive = together(fadeIn(FADE), moveTo(MOVE, node.x, restY).ease(easing.circleOut));
    node.run(
      sequence(
        arrive,
        call(() => onShown?.()),
      ),
    );
  }

  playHideAnim(onHidden: () => void): void {
    const { node, cover, restY } = this;
    cover.stopAllActions();
    if (this.replacesBar) cover.run(fadeOut(FADE));
    node.stopAllActions();
    const leave = together(moveTo(MOVE, node.x, restY - RISE).ease(easing.circleOut), fadeOut(FADE));
    node.run(
      sequence(
        leave,
        call(() => {
          cover.active = false;
          node.active = false;
          onHidden();
        }),
      ),
    );
  }

  private get layout(): FreeChipsLayout {
    return byEdition(LAYOUTS);
  }

  private get restY(): number {
    return this.layout.rest - display.height / 2;
  }
}
