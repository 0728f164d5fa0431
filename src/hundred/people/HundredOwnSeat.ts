/*
 * Shows the own player's head, name, chips and gift, and offers the same `TalkSeat` shape as a
 * chair, so that talk and gifts can address him by `OWN_SEAT`. `setData` keeps the player's record
 * and draws gift, name and picture from it and from his current looks. Chips are drawn apart from
 * that by `showChips`, and `playSelfSeatWinAnim` and `reset` pass on to the light behind his head.
 */
import { g } from '../../core/context';
import { Button, Component, type Label, Node, type Point, Sprite } from '../../engine';
import { COLOR, picture, text, title } from '../../kit';
import { followOwnLooks, ownLooks } from '../../shell/people/ownLooks';
import { defaultHead } from '../../shell/pictures/playerHead';
import { RemotePicture } from '../../shell/pictures/RemotePicture';
import { GiftIconView } from '../../table/gifts/GiftIconView';
import type { SeatedPlayer } from '../../table/seats/TableSeat';
import type { TalkSeat } from '../../table/talk/TableTalk';
import { type AwardLight, awardLight } from './AwardLight';
import { giftOpacity } from './HundredSeat';

interface OwnSeatParts {
  head: RemotePicture;
  name: Label;
  chips: Label;
  gift: GiftIconView;
  award: AwardLight;
}

/** The server's sign for players without a chair. */
export const OWN_SEAT = -1;
/**
 * Used both to place the head node and to work out `point`, so the two can't drift apart.
 */
const HEAD = { x: -78, y: 3 };

/** The own player beside his chips. He has no chair, but talks, gives and gets as if he had one. */
export class HundredOwnSeat extends Component implements TalkSeat {
  readonly seatId = OWN_SEAT;
  player?: SeatedPlayer;

  constructor(private readonly parts: OwnSeatParts) {
    super();
  }

  override onLoad(): void {
    followOwnLooks(this, () => this.showMe());
  }

  /** The head, from the middle of the table. */
  get point(): Point {
    // The head's place is relative to this node, so the node's own place is added to it.
    return { x: this.node.x + HEAD.x, y: this.node.y + HEAD.y };
  }

  /** His chips, from the middle of the table. */
  get purse(): Point {
    const { x, y } = this.parts.chips.node;
    return { x: this.node.x + x, y: this.node.y + y };
  }

  /** Not every server lists who has no chair. */
  setData(player: SeatedPlayer = this.unlisted): void {
    // The record has to be set first: `updateGift` and `showMe` both write into `this.player`, and
    // would otherwise change the previous one.
    this.player = player;
    this.updateGift(player.giftId);
    this.showMe();
  }

  private get unlisted(): SeatedPlayer {
    // His gift and chips come from the user's own data here. Name and gender may stay empty, as
    // `showMe` fills them in right after.
    const { uid, giftId = 0, chips } = g.user;
    return { uid, seatId: OWN_SEAT, userName: '', gender: '', giftId, seatChips: chips };
  }

  /** Name and picture, as the player has them now. */
  private showMe(): void {
    const { name, gender, pic } = ownLooks();
    // Changes the very object that was handed to `setData`, so whoever else holds that record sees
    // the new name and picture too.
    if (this.player) Object.assign(this.player, { userName: name, gender, pic });
    this.parts.name.text = name;
    this.parts.head.show(pic, defaultHead(gender));
  }

  /**
   * Only the label changes; `seatChips` in the kept record stays as it was.
   */
  showChips(chips: number): void {
    this.parts.chips.text = g.func.formatBigInt(chips);
  }

  updateGift(giftId: number): void {
    // Without a record the icon is still drawn, only nothing is remembered. A gift of 0 leaves the
    // icon at opacity 180, any other at 255.
    if (this.player) this.player.giftId = giftId;
    this.parts.gift.setData(giftId);
    this.parts.gift.node.opacity = giftOpacity(giftId);
  }

  playSelfSeatWinAnim(): void {
    this.parts.award.shine();
  }

  reset(): void {
    this.parts.award.stop();
  }
}

const openOwnProfile = () => g.ui.showWindow('LudraAppProfileView', { uid: g.user.uid });
const openGifts = () => g.ui.showWindow('GiftShopView', { seatId: OWN_SEAT });

export function hundredOwnSeat(place: Point): HundredOwnSeat {
  const head = new RemotePicture('people/default-m', true);
  const portrait = new Node({ name: 'lobby_bottom_userhead', width: 66, height: 66, components: [new Sprite(), head] });
  // The first child of the head node, so that the light lies behind ring and portrait.
  const award = awardLight();
  const ring = picture('table/ring', { scale: 0.92 });
  const headNode = new Node({
    name: 'head',
    ...HEAD,
    width: 80,
    height: 80,
    components: [new Button({ click: openOwnProfile, pressScale: 0.95 })],
    children: [award, ring, portrait],
  });
  const name = text('', {
    name: 'lobby_bottom_username',
    x: -36,
    y: 13,
    size: 20,
    color: COLOR.light,
    align: 'left',
    maxWidth: 124,
    keepsSize: true,
  });
  const chips = title('', {
    name: 'lobby_bottom_userchips',
    x: -12,
    y: -13,
    size: 23,
    color: COLOR.gold,
    align: 'left',
    // the way to more chips stands beside them
    maxWidth: 82,
  });
  const gift = new GiftIconView();
  const giftButton = picture('table/gift', {
    name: 'gift_shop_button',
    x: -52,
    y: -27,
    components: [new Button({ click: openGifts })],
    children: [new Node({ name: 'gift', width: 25, height: 25, components: [new Sprite(), gift] })],
  });
  const seat = new HundredOwnSeat({ head, name, chips, gift, award });
  new Node({
    name: 'user_info_node',
    ...place,
    components: [seat],
    children: [
      picture('hundred/own'),
      name,
      picture('kit/coin', { x: -26, y: -13, width: 24, height: 24 }),
      chips,
      headNode,
      giftButton,
    ],
  });
  return seat;
}
