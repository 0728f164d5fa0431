import { beforeEach, expect, it } from 'vitest';
import { startCore } from '../../../tests/harness/startCore';
import { g } from '../../core/context';
import { type EventName, TableBeanEvent } from '../../core/events';
import { RoomBroadcastUtil } from './RoomBroadcastUtil';

let told: [event: string, data: unknown][];

beforeEach(() => {
  startCore();
  g.user.uid = 5;
  told = [];
  for (const [name, event] of Object.entries(TableBeanEvent)) {
    g.eventCenter.on(event as EventName, (data) => told.push([name, data]), told);
  }
});

const gift = { uid: 3, seatId: 0, giftId: 101, dstInfo: [{ uid: 4, seatId: '1' }] };
const toldGift = ['EVT_UPDATE_SEND_GIFT', { giftId: 101, dstInfo: [{ uid: 4, seatId: 1 }] }];

it.each<[string, 'user' | 'system', unknown, unknown?]>([
  ['a line', 'user', { broadcastType: 'user_3', uid: '3', message: 'Hai' }, ['EVT_BROADCAST_USER_CHAT', { uid: 3 }]],
  ['an older app’s quick reply', 'user', { broadcastType: 'user_2', uid: 3 }, ['EVT_BROADCAST_USER_CHAT', { uid: 3 }]],
  [
    'a line that would cover the table',
    'user',
    { broadcastType: 'user_3', uid: 3, message: `Hai${'\n'.repeat(200)}${'x'.repeat(200)}` },
    ['EVT_BROADCAST_USER_CHAT', { message: `Hai ${'x'.repeat(96)}` }],
  ],
  ['a line of nobody', 'user', { broadcastType: 'user_3', uid: 0, message: 'Hai' }],
  ['a player who poses as the dealer', 'user', { broadcastType: 'user_3', uid: 10000, message: 'Hai' }],
  ['a player who poses as the operator', 'user', { ...gift, broadcastType: 2, type: 2 }],
  ['an inherited name for a kind', 'user', { broadcastType: 'constructor', uid: 3 }],
  ['a gift', 'system', { ...gift, type: 2 }, toldGift],
  ['a kind written as text', 'system', { ...gift, type: '2' }, toldGift],
  ['a gift for nobody', 'system', { ...gift, type: 2, dstInfo: null }],
  ['a magic emoji', 'system', { type: 1, magicId: 3, dstSeatId: 255 }, ['EVT_BROADCAST_MAGIC_USE', { seatId: 0 }]],
  ['an own prop', 'system', { type: 9, uid: '5' }, ['EVT_OBTAIN_LESSER_BAIRAM_PROP', { uid: 5 }]],
  ['somebody else’s prop', 'system', { type: 9, uid: 6 }],
  ['a kind without meaning', 'system', { type: 0, uid: 3 }],
  ['null', 'system', null],
  ['no JSON', 'user', undefined],
])('%s from the %s', (_, from, message, expected) => {
  const msg = JSON.stringify(message) ?? '{"type":';
  if (from === 'user') RoomBroadcastUtil.parseUserBroadcastMessage({ msg });
  else RoomBroadcastUtil.parseSysBroadcastMessage({ msg });
  expect(told).toMatchObject(expected ? [expected] : []);
  expect(told).toHaveLength(expected ? 1 : 0);
});

it('writes what it reads', () => {
  const me = { uid: 5, seatId: 2, gender: 'm', pic: 'a.png' };
  RoomBroadcastUtil.parseUserBroadcastMessage({ msg: RoomBroadcastUtil.concatNormalChatBroadcastMsg(me, 'Hai "<b>"') });
  RoomBroadcastUtil.parseUserBroadcastMessage({ msg: RoomBroadcastUtil.concatEmojiBroadcastMsg(me, 7) });
  expect(told).toMatchObject([
    ['EVT_BROADCAST_USER_CHAT', { uid: 5, message: 'Hai "<b>"' }],
    ['EVT_BROADCAST_USER_EMOJI', { uid: 5, emojiIndex: 7 }],
  ]);
});
