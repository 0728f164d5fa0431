import { g } from '../../core/context';
import { Node } from '../../engine';
import { COLOR, frame, type TextOptions, text } from '../../kit';
import type { ExchangeRecord } from './exchangeRequests';

export const HISTORY_ROW = { width: 640, height: 54 };
const COLUMNS = [-206, -28, 106, 238];
const ROOM = [208, 130, 130, 120];
const IS_SENT = 1;

type Words = readonly [reward: string, tickets: string, status: string, time: string];

const columns = (words: Words, look: TextOptions): Node[] =>
  words.map((word, i) => text(word, { ...look, x: COLUMNS[i], maxWidth: ROOM[i] }).node);

export function historyHead(y: number): Node {
  const { lang } = g;
  const words: Words = [
    lang.getContent('task.reward'),
    lang.getContent('exchangeShop.exchangeTicketLabel'),
    lang.getContent('exchangeShop.statusLabel'),
    lang.getContent('exchangeShop.timeLabel'),
  ];
  return new Node({ name: 'head', y, children: columns(words, { size: 19, color: COLOR.inkSoft }) });
}

export function exchangeShopHistoryItem({ desc, ticket, status, time }: ExchangeRecord): Node {
  const words: Words = [
    desc,
    g.func.formatBigInt(ticket),
    g.lang.getContent(status === IS_SENT ? 'exchangeShop.shipmentsEnd' : 'exchangeShop.noShipments'),
    g.func.formatDate('MM-dd hh:mm', time * 1000),
  ];
  const { width, height } = HISTORY_ROW;
  return new Node({
    name: 'ExchangeShopHistoryItem',
    ...HISTORY_ROW,
    children: [frame('row', width, height), ...columns(words, { size: 20 })],
  });
}
