import { g } from '../../core/context';
import { Button, Node, Shape } from '../../engine';
import { button, COLOR, frame, text } from '../../kit';
import { openPlayer } from '../../shell/openPlayer';
import type { WorldMessage } from './WorldMessage';

const SIZE = 21;
const ROW = 38;
const GAP = 10;
const EXCHANGE = 110;
/** Words need more room than who says them. */
const LONGEST_NAME = 240;
/** Who speaks, the operator or a player. */
export const KIND_COLOR = { system: 0x00d3fd, player: 0xda5b00 };
/** What the operator says stands out a little. */
const GROUND = { system: 0x2b1866, player: 0x4c113b };
const PADDING = 14;

const openExchange = (): void => g.ui.showWindow('ExchangeShopView');

export function exchangeButton(place: { x?: number; y?: number }): Node {
  const label = g.lang.getContent('invitation.invitationExchange');
  const { node } = button({
    ...place,
    name: 'btn_exchange',
    label,
    size: 'small',
    width: EXCHANGE,
    click: openExchange,
  });
  node.scale = 0.76;
  return node;
}

/** One message in the panel: what kind it is, who says it, and the words, which may take several lines. */
export function worldMessageItem({ isFromPlayer, isExchange, name, uid, msg }: WorldMessage, width: number): Node {
  const kind = g.lang.getContent(isFromPlayer ? 'world.player' : 'world.systemMessage');
  const color = isFromPlayer ? KIND_COLOR.player : KIND_COLOR.system;
  const edge = width / 2 - PADDING;
  const label = text(`[${kind}]`, { name: 'type', x: -edge, size: SIZE, color, align: 'left' });
  const parts = [label.node];
  let left = label.node.width + GAP - edge;
  if (isFromPlayer) {
    const badge = nameBadge(name, uid, left);
    parts.push(badge);
    left += badge.width + GAP;
  }
  const room = edge - left - (isExchange ? EXCHANGE : 0);
  const words = text(msg, { name: 'content', x: left, size: SIZE, color: COLOR.light, align: 'left' });
  if (words.node.width > room) words.wrapWidth = room;
  const height = Math.max(ROW, words.node.height) + GAP;
  for (const part of parts) part.y = (height - GAP - ROW) / 2;
  parts.push(words.node);
  if (isExchange) parts.push(exchangeButton({ x: left + Math.min(room, words.node.width) + EXCHANGE / 2 }));
  const fill = { color: isFromPlayer ? GROUND.player : GROUND.system, alpha: 0.8 };
  const ground = new Shape({ kind: 'rect', width, height, radius: 16, fill, line: { width: 1.5, color: 0x8a3a68 } });
  return new Node({ name: 'WorldMessageItem', width, height, components: [ground], children: parts });
}

function nameBadge(name: string, uid: number, x: number): Node {
  const label = text(name, { size: SIZE, color: COLOR.name, maxWidth: LONGEST_NAME });
  const width = label.node.width + 20;
  label.node.x = width / 2;
  return new Node({
    name: 'name_badge',
    x,
    anchorX: 0,
    width,
    height: ROW,
    components: [new Button({ click: () => uid && openPlayer({ uid }), pressScale: 1 })],
    children: [frame('pill', width, 30, { x: width / 2 }), label],
  });
}
