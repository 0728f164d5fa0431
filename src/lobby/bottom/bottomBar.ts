import { Button, Label, Node, type NodeOptions, Skeleton, Sprite } from '../../engine';
import { button, COLOR, frame, GOLD_TEXT, picture, redDot, ribbon, text, title } from '../../kit';
import { hundredRoomsButton } from '../hundredRoomsButton';
import type { Lobby } from '../Lobby';
import { playerBlock } from '../playerBlock';
import type { BarItem } from './freeChipsItems';
import { LobbyBottom } from './LobbyBottom';
import { moreItems } from './moreItems';

const SPLITS = 3;
const PLAY_NOW_WIDTH = 244;
const MORE_PITCH = 90;

export function bottomBar(lobby: () => Lobby): LobbyBottom {
  const background = new Node({ name: 'lobby_bottom_bg_node', width: 100, height: 77, components: [new Sprite()] });
  const discount = ribbon('', { name: 'fada_discount', tone: 'green', x: 46, y: 62, width: 50, size: 16 });
  discount.rotation = 8;
  const shop = shopButton(discount, () => bar.onFadaClick());
  const rank = barButton('lobby_rank_btn', 'ranking', 'Peringkat', () => bar.onRankClick());
  const friend = barButton('lobby_friend_btn', 'friend', 'Teman', () => bar.onFriendClick());
  const free = barButton('lobby_freechips_btn', 'free', 'Chip Gratis', () => lobby().onFreeChipsClick());
  const more = barButton('btn_more', 'more', 'Lainnya', () => bar.onMoreClick());
  const splits = Array.from(
    { length: SPLITS },
    () => picture('texture/lobby/lobby_bottom_split', { name: 'lobby_btn_line' }).node,
  );
  const playNowFace = playNowButton(() => lobby().onPlayNowClick());
  const playNow = playNowEntry(playNowFace);
  const hundred = hundredButton(lobby);
  const morePanel = morePanelOf((item) => bar.onMoreItemClick(item));
  const player = playerBlock({ name: 'lobby_bottom_userinfo_node' }, () => lobby().onUserHeadClick());

  const bar: LobbyBottom = new LobbyBottom({
    background,
    player,
    buttons: {
      lobby_fada_btn: shop,
      lobby_rank_btn: rank,
      lobby_friend_btn: friend,
      lobby_freechips_btn: free,
      btn_more: more,
    },
    splits,
    discount,
    discountLabel: discount.get('label').component(Label),
    playNow,
    playNowFace,
    hundred,
    morePanel,
  });
  new Node({
    name: 'lobby_bottom_node',
    components: [bar],
    children: [morePanel, background, ...splits, player, shop, rank, friend, free, more, hundred, playNow],
  });
  return bar;
}

function shopButton(discount: Node, click: () => void): Node {
  const sign = new Skeleton('spine/FadaIcon/FadaIcon', { clip: 'play' });
  return new Node({
    name: 'lobby_fada_btn',
    width: 120,
    height: 120,
    components: [new Button(click)],
    children: [
      new Node({ name: 'fada_anim', y: 27, components: [sign] }),
      title('Toko', { y: -20, size: 27, color: GOLD_TEXT, outline: COLOR.outline }),
      discount,
    ],
  });
}

const playNowButton = (click: () => void): Node =>
  button({
    label: 'Main Sekarang',
    tone: 'amber',
    size: 'hero',
    width: PLAY_NOW_WIDTH,
    fontSize: 29,
    y: 46,
    click,
  }).node;

/** The button with the light that plays behind it. */
function playNowEntry(face: Node): Node {
  const light = new Skeleton('spine/LudraPlayNowAnim/LudraPlayNowAnim', { clip: 'play' });
  return new Node({
    name: 'lobby_play_now_entry',
    width: PLAY_NOW_WIDTH,
    height: 92,
    anchorY: 0,
    children: [new Node({ name: 'paly_now_anim_node', y: 46, components: [light] }), face],
  });
}

function hundredButton(lobby: () => Lobby): Node {
  const sign = new Skeleton('spine/HundredEntry/HundredEntry', { clip: 'animation' });
  const rooms = hundredRoomsButton(() => lobby().onHundredTableListClick());
  rooms.x = 84;
  return new Node({
    name: 'btn_kr_hundred',
    width: 92,
    height: 92,
    components: [new Button(() => lobby().onHundredPlayNowClick())],
    children: [
      frame('panel', 112, 104, { name: 'sign', y: 2 }),
      new Node({ name: 'anim_node', y: 10, components: [sign] }),
      barLabel('Korrin 100', -28),
      rooms,
    ],
  });
}

/** Opens over "Lainnya", as wide as its buttons need. */
function morePanelOf(choose: (item: BarItem) => void): Node {
  const left = (-(moreItems.length - 1) / 2) * MORE_PITCH;
  const panel = picture('texture/lobby/lobby_more_bg', {
    name: 'lobby_more_panel_bg',
    y: 22,
    width: moreItems.length * MORE_PITCH + 36,
    height: 108,
    children: moreItems.map((item, i) =>
      barButton(item.node, item.icon, item.label, () => choose(item), { x: left + i * MORE_PITCH, y: -2 }),
    ),
  }).node;
  panel.on('start', (event) => event.stop());
  return panel;
}

/** A picture with its name and, when there is news, a red dot. */
export function barButton(name: string, icon: string, label: string, click: () => void, place: NodeOptions = {}): Node {
  return new Node({
    name,
    width: 92,
    height: 92,
    ...place,
    components: [new Button({ click })],
    children: [
      picture(`texture/lobby/lobby_${icon}_icon`, { name: 'icon', y: 13, scale: 0.92 }),
      barLabel(label, -26),
      redDot({ x: 24, y: 36, active: false }),
    ],
  });
}

const barLabel = (label: string, y: number) =>
  text(label, { y, size: 17, color: COLOR.light, outline: COLOR.outline, outlineWidth: 4 });
