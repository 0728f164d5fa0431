/*
 * Fills a Ludra table with chat, emoji, magic, a gift and a friend request by emitting the
 * broadcasts on the client's event center, all in the same moment.
 */
import { g } from '../../src/core/context';
import { TableBeanEvent } from '../../src/core/events';
import type { World } from '../harness/World';
import { show as openTable } from './ludraTable';

export const at = 0.5;

/** Everybody at the table has a lot to say and to throw. */
export async function show(app: World): Promise<void> {
  await openTable(app);
  const { eventCenter } = g;
  const players = g.ludraLoginResponse?.sitDownPlayers ?? [];
  // Needs at least four seated players; with fewer, last is undefined and reading its uid throws.
  const [first, second, third, last] = players.map(({ uid, seatId }) => ({ uid, seatId })) as Person[];
  const say = ({ uid }: Person, message: string) =>
    eventCenter.emit(TableBeanEvent.EVT_BROADCAST_USER_CHAT, { uid, message });
  // Chat names people by uid, magic by seat.
  const hit = (magicId: number, from: Person, to: Person) =>
    eventCenter.emit(TableBeanEvent.EVT_BROADCAST_MAGIC_USE, { magicId, seatId: from.seatId, dstSeatId: to.seatId });
  say(first!, 'Ayo, cepat!');
  say(second!, 'Wah!');
  say(third!, 'Kali ini aku pasti menang, lihat saja!');
  eventCenter.emit(TableBeanEvent.EVT_BROADCAST_USER_EMOJI, { uid: last!.uid, emojiIndex: 6 });
  hit(3, first!, third!);
  hit(8, second!, first!);
  // The giver's uid and seat are spread into the event, and the receiver stands in a list.
  eventCenter.emit(TableBeanEvent.EVT_UPDATE_SEND_GIFT, { ...last!, giftId: 207, deltaLike: 0, dstInfo: [second!] });
  eventCenter.emit(TableBeanEvent.EVT_BROADCAST_ADD_FRIEND, { uid: third!.uid, dstUid: second!.uid });
}

interface Person {
  uid: number;
  seatId: number;
}
