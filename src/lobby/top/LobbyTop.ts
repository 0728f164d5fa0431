import { g } from '../../core/context';
import { byEdition } from '../../core/editions/byEdition';
import { LobbyBeanEvent, TableBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import {
  type Action,
  Component,
  call,
  display,
  easing,
  fadeIn,
  fadeOut,
  Label,
  moveTo,
  type Node,
  type Point,
  Skeleton,
  sequence,
  together,
} from '../../engine';
import { FRAME_ROOM } from '../../kit';
import { askForRebate } from '../../payments/rebate/rebateRequests';
import type { PlayerInfo } from '../PlayerInfo';
import { placeIcons } from './placeIcons';
import { type TopIcon, topIcons } from './topIcons';
import { type PlayerPlate, topLayouts } from './topLayouts';

const SHOWING = 0.5;
const HIDING = 1;
const BESIDE = -285;
const NAME_Y = -28;
const SMALLEST_NAME = 0.88;

/** The upper bar: the player, and icons for whatever is on at the moment. */
export class LobbyTop extends Component {
  /** Where the bar stands while it is shown. */
  private rest: Point = { x: 0, y: 0 };

  constructor(private readonly player: PlayerInfo) {
    super();
  }

  override onLoad(): void {
    const { node, player } = this;
    const { enters, player: block } = this.layout;
    node.opacity = 0;
    if (enters === 'fromAbove') this.rest = { x: 0, y: display.height / 2 - 58 };
    else node.x = BESIDE;
    player.node.active = block !== undefined;
    if (block) this.showPlate(block);
  }

  override start(): void {
    for (const icon of topIcons) this.check(icon);
    this.rebateDot.active = false;
    this.showRebateDot();
    this.layOut();
    const again = () => this.checkAgain();
    hear(this, {
      [LobbyBeanEvent.EVT_CHANGE_ICON]: again,
      [LobbyBeanEvent.EVT_UPDATE_FIRSTFADA]: again,
      [LobbyBeanEvent.EVT_UPDATE_HAJRA]: again,
      [TableBeanEvent.EVT_FLASH_FADA_SHOW]: again,
      [LobbyBeanEvent.EVT_REDDOT_BROADCAST]: () => this.showRebateDot(),
      [LobbyBeanEvent.EVT_FLASH_SALE_OVER]: () => {
        this.node.get('flash_sale_node').active = false;
      },
    });
  }

  playShowAnim(onShown: () => void): void {
    const { node, rest } = this;
    node.stopAllActions();
    if (this.layout.enters === 'fromAbove') node.y = 600;
    else node.x = BESIDE;
    const arrive = together(fadeIn(SHOWING), moveTo(SHOWING, rest.x, rest.y).ease(easing.circleOut));
    node.run(
      sequence(
        arrive,
        call(() => {
          onShown();
          g.lotteryInfo.refreshChest();
        }),
      ),
    );
  }

  playHideAnim(): void {
    const { node } = this;
    node.stopAllActions();
    const away: Action =
      this.layout.enters === 'fromAbove'
        ? moveTo(HIDING, node.x, display.height / 2 + 100)
        : moveTo(HIDING, BESIDE, node.y);
    node.run(together(fadeOut(HIDING), away.ease(easing.circleOut)));
  }

  /** A rebate that is under way shows its reward, a new one its offer. */
  onChargeRebateClick(): void {
    this.rebateDot.active = false;
    askForRebate(this, (reply) =>
      g.ui.showWindow(reply.status === undefined ? 'ChargeRebateView' : 'RebateRewardView', reply),
    );
  }

  private get layout() {
    return byEdition(topLayouts);
  }

  private showPlate(plate: PlayerPlate): void {
    const { player } = this;
    const { x, y } = plate.place();
    player.node.setPosition(x, y);
    player.arrange(plate);
    const board = player.node.get('lobby_top_bg');
    board.setPosition(-plate.over / 2, plate.over / 2);
    board.setSize(plate.width + plate.over + 2 * FRAME_ROOM, plate.height + plate.over + 2 * FRAME_ROOM);
  }

  private get rebateDot(): Node {
    return this.node.get('recharge_rebate/red_dot');
  }

  private check({ node, anim, skeleton, clip, isShown }: TopIcon): void {
    const icon = this.node.get(node);
    icon.active = isShown();
    if (!icon.active) return;
    const figure = icon.get(anim).component(Skeleton);
    figure.load(skeleton);
    if (clip) figure.play(0, clip, true);
  }

  /** Icons that stay move on undisturbed. */
  private checkAgain(): void {
    const changed = topIcons.filter((icon) => icon.isShown() !== this.node.get(icon.node).active);
    for (const icon of changed) this.check(icon);
    if (changed.length > 0) this.layOut();
  }

  private layOut(): void {
    const shown = topIcons.filter(({ node }) => this.node.get(node).active);
    const icons = shown.map(({ node, width }) => {
      const name = this.node.get(`${node}/label`).component(Label);
      name.change({ maxWidth: undefined });
      return { width, nameWidth: name.node.width * SMALLEST_NAME };
    });
    const places = placeIcons(icons, { ...this.layout.icons, displayWidth: display.width });
    for (const [i, { x, y, scale, nameWidth }] of places.entries()) {
      const icon = this.node.get(shown[i]!.node);
      icon.setPosition(x, y);
      icon.scale = scale;
      // words stay legible where icons get small
      const name = icon.get('label').component(Label);
      name.node.scale = Math.max(1, SMALLEST_NAME / scale);
      name.node.y = NAME_Y - 14 * (name.node.scale - 1);
      name.change({ maxWidth: nameWidth / (scale * name.node.scale) });
      const time = icon.getChild('timed_box_count_down');
      if (time) time.scale = name.node.scale;
    }
  }

  /** Seen once, it doesn't come back until there is news. */
  private showRebateDot(): void {
    const { redDot } = g.user;
    if (redDot.rebatePaySet !== 1 || !this.node.get('recharge_rebate').active) return;
    this.rebateDot.active = true;
    redDot.rebatePaySet = 0;
  }
}
