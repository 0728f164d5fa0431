import { Button, type Children, Node, Skeleton, Sprite } from '../../engine';
import { COLOR, frame, picture, text, title } from '../../kit';
import { RemotePicture } from '../../shell/pictures/RemotePicture';
import { GiftIconView } from '../gifts/GiftIconView';
import { HEAD_Y } from './headEdge';
import type { SeatParts, TableSeat } from './TableSeat';

export interface SeatViewOptions {
  /** Makes the seat's component from its parts. */
  make(parts: SeatParts): TableSeat;
  children?: Children;
}

const HEAD = 72;
const PLATE_Y = -50;

/** A chair in the look of all tables: head in a brass ring over a plate with name and chips. */
export function seatView({ make, children = [] }: SeatViewOptions): TableSeat {
  const head = new RemotePicture('people/default-m', true);
  const headPicture = new Node({ name: 'sprite_head', width: HEAD, height: HEAD, components: [new Sprite(), head] });
  const headNode = new Node({
    name: 'head_node',
    children: [picture('table/ring', { name: 'head_board' }), headPicture],
  });
  const name = text('', {
    name: 'label_name',
    y: PLATE_Y + 8,
    size: 18,
    color: COLOR.light,
    maxWidth: 98,
    keepsSize: true,
  });
  const chips = title('', { name: 'label_chips', y: PLATE_Y - 11, size: 21, color: COLOR.gold, maxWidth: 98 });
  const cover = picture('table/out', { name: 'seat_cover', active: false }).node;
  headNode.addChild(cover);
  headNode.y = 0;
  const jump = new Node({ name: 'head', y: HEAD_Y, children: [headNode] });
  const userInfo = new Node({
    name: 'userinfo_node',
    children: [frame('plate', 106, 47, { y: PLATE_Y }), name, chips, jump],
  });

  const sitDown = new Node({
    name: 'sitdown_node',
    y: HEAD_Y,
    active: false,
    children: [
      picture('table/free', { name: 'free' }),
      text('Duduk', { y: -54, size: 18, color: COLOR.light, outline: COLOR.outline }),
    ],
  });

  const gift = new GiftIconView();
  const giftPicture = new Node({ name: 'gift', width: 25, height: 25, components: [new Sprite(), gift] });
  const giftButton = picture('table/gift', {
    name: 'gift_shop_button',
    active: false,
    components: [new Button({ click: () => seat.onGiftShopBtnClick() })],
    children: [giftPicture],
  }).node;

  const floating = { size: 30, outline: COLOR.outline };
  const winChips = title('+0', { name: 'win_chips', color: [0xfffbe0, 0xffe27a, 0xffc23a, 0xff9a1e], ...floating });
  const loseChips = title('-0', { name: 'lose_chips', color: COLOR.lost, ...floating });
  winChips.node.active = false;
  loseChips.node.active = false;
  const trust = new Node({
    name: 'trust_node',
    y: HEAD_Y,
    active: false,
    components: [new Skeleton('spine/Trust/Trust', { clip: 'play' })],
  });
  const winLight = new Skeleton('spine/WinHeadLightAnim/WinHeadLightAnim');
  const arrival = new Skeleton('spine/SitDownAnim/SitDownAnim');

  const seat = make({
    userInfo,
    headNode,
    head,
    name,
    chips,
    cover,
    sitDown,
    giftButton,
    gift,
    winChips,
    loseChips,
    trust,
    winLight,
    arrival,
  });
  new Node({
    name: `seat${seat.seatId}`,
    width: 112,
    height: 132,
    y: -12,
    components: [seat, new Button({ click: () => seat.onSeatClick(), pressScale: 0.96 })],
    children: [
      new Node({ name: 'win_hand_cards_anim_node', y: HEAD_Y, components: [winLight] }),
      new Node({ name: 'sit_down_anim_node', y: HEAD_Y, components: [arrival] }),
      userInfo,
      sitDown,
      trust,
      giftButton,
      ...children,
      winChips,
      loseChips,
    ],
  });
  return seat;
}
