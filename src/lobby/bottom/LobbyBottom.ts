import { g } from '../../core/context';
import { byEdition } from '../../core/editions/byEdition';
import { LobbyBeanEvent } from '../../core/events';
import {
  type Action,
  Component,
  call,
  display,
  easing,
  fadeIn,
  fadeOut,
  type Label,
  moveTo,
  type Node,
  Sprite,
  sequence,
  together,
} from '../../engine';
import { FRAME_ROOM } from '../../kit';
import type { PlayerInfo } from '../PlayerInfo';
import { type BarButton, type BottomLayout, bottomLayouts } from './bottomLayouts';
import type { BarItem } from './freeChipsItems';

export interface LobbyBottomParts {
  background: Node;
  player: PlayerInfo;
  buttons: Readonly<Record<BarButton, Node>>;
  splits: readonly Node[];
  /** What a top-up brings on top, on the shop's button. */
  discount: Node;
  discountLabel: Label;
  playNow: Node;
  playNowFace: Node;
  hundred: Node;
  morePanel: Node;
}

const SLIDE = 0.5;
/** How far below its place the bar waits. */
const LOWER = 160;
const PANEL_SLIDE = 0.3;
const PANEL_FADE = 0.2;
const PANEL_RISE = 75;

/** The lower bar: shop, friends, winners, free chips, and a panel for everything else. */
export class LobbyBottom extends Component {
  /** The panel is closed or closing: its buttons are deaf. */
  private _hideMore = true;
  private layout!: BottomLayout;
  private panelRestY = 0;

  constructor(private readonly parts: LobbyBottomParts) {
    super();
  }

  override onLoad(): void {
    this.layout = byEdition(bottomLayouts)();
    const { rest } = this.layout;
    this.node.setPosition(rest.x, rest.y - LOWER);
    this.fixPos();
    const { morePanel } = this.parts;
    this.panelRestY = morePanel.y;
    morePanel.opacity = 0;
    morePanel.active = false;
  }

  override start(): void {
    const { discount, discountLabel } = this.parts;
    const { more } = g.user;
    discount.active = more !== 0;
    discountLabel.text = more ? `+${more}%` : '';
  }

  /** Over which the free-chips panel opens. */
  get freeChipsX(): number {
    return this.node.x + this.parts.buttons.lobby_freechips_btn.x;
  }

  playShowAnim(onShown?: () => void): void {
    const { node, layout } = this;
    node.active = true;
    node.y = layout.rest.y - LOWER;
    this.slideTo(layout.rest.y, onShown);
  }

  playHideAnim(onHidden?: () => void): void {
    this.hideMorePanelAnim();
    this.node.active = true;
    this.slideTo(this.layout.rest.y - LOWER, onHidden);
  }

  get isMoreOpen(): boolean {
    return !this._hideMore;
  }

  onMoreClick(): void {
    if (this._hideMore) this.showMorePanelAnim();
    else this.hideMorePanelAnim();
  }

  showMorePanelAnim(onShown?: () => void): void {
    const { morePanel } = this.parts;
    this._hideMore = false;
    morePanel.active = true;
    morePanel.opacity = 0;
    this.movePanel(this.panelRestY + PANEL_RISE, fadeIn(PANEL_FADE), () => {
      g.eventCenter.emit(LobbyBeanEvent.ON_MID_BUTTON_MORE_CLICK);
      onShown?.();
    });
  }

  hideMorePanelAnim(onHidden?: () => void): void {
    const { morePanel } = this.parts;
    this._hideMore = true;
    if (!morePanel.active) {
      onHidden?.();
      return;
    }
    this.movePanel(this.panelRestY, fadeOut(PANEL_FADE), () => {
      morePanel.active = false;
      g.eventCenter.emit(LobbyBeanEvent.OFF_MID_BUTTON_MORE_CLICK);
      onHidden?.();
    });
  }

  /** A button of the panel closes it and opens its window. */
  onMoreItemClick({ open }: BarItem): void {
    if (this._hideMore) return;
    this.hideMorePanelAnim();
    open();
  }

  onFadaClick(): void {
    g.ui.showWindow('FadaView');
  }

  onRankClick(): void {
    g.ui.showWindow('RankView');
  }

  onFriendClick(): void {
    g.ui.showWindow('LudraAppFriendView');
  }

  private fixPos(): void {
    const { parts, layout } = this;
    const { background, playNow, hundred, player } = layout;
    parts.background.setPosition(background.x, background.y);
    parts.background.setSize(background.width, background.height);
    parts.background.component(Sprite).setPicture(background.picture);
    for (const [name, x] of Object.entries(layout.buttons))
      parts.buttons[name as BarButton].setPosition(x, layout.buttonsY ?? 0);
    for (const [i, split] of parts.splits.entries()) {
      split.active = i < layout.splits.length;
      split.x = layout.splits[i] ?? 0;
    }
    const farthest = display.width / 2 - layout.rest.x - parts.morePanel.width / 2;
    parts.morePanel.x = Math.min(layout.morePanel, farthest);
    place(parts.playNow, playNow);
    if (playNow) parts.playNowFace.width = playNow.width + 2 * FRAME_ROOM;
    place(parts.hundred, g.user.funcSta['krhundredEnable'] ? hundred : undefined);
    place(parts.player.node, player);
    if (player) parts.player.arrange(player);
  }

  private slideTo(y: number, done?: () => void): void {
    const { node, layout } = this;
    node.stopAllActions();
    node.run(
      sequence(
        moveTo(SLIDE, layout.rest.x, y).ease(easing.circleOut),
        call(() => done?.()),
      ),
    );
  }

  private movePanel(y: number, fade: Action, done: () => void): void {
    const { morePanel } = this.parts;
    morePanel.stopAllActions();
    const move = moveTo(PANEL_SLIDE, morePanel.x, y).ease(easing.circleOut);
    morePanel.run(sequence(together(move, fade), call(done)));
  }
}

function place(node: Node, at: { x: number; y: number } | undefined): void {
  node.active = at !== undefined;
  if (at) node.setPosition(at.x, at.y);
}
