import { g } from '../../core/context';
import { type EventData, type EventName, TableBeanEvent } from '../../core/events';
import { listOf, maybe, num, recordOf, type Shape, str } from '../../core/http/shape';
import { jsonParse } from '../../shared/jsonText';
import { oneLine } from '../../shared/oneLine';

/** The dealer speaks and is aimed at under these. Only the table itself speaks for her. */
export const DEALER = { uid: 10_000, seatId: 255 } as const;

const USER_EMOJI = 'user_1';
const USER_QUICK_CHAT = 'user_2';
const USER_NORMAL_CHAT = 'user_3';

const SYSTEM_MAGIC = 1;
const SYSTEM_SEND_GIFT = 2;
const SYSTEM_ADD_FRIEND = 3;
const SYSTEM_SEND_CHIPS = 4;
const SYSTEM_UPDATE_GIFT = 5;
const SYSTEM_LESSER_BAIRAM_PROP = 9;

/** All clients send it, none reads it. */
const EMOJI_TYPE = '07';

type Message = Record<string, unknown>;

interface MessageKind {
  /** Members without which it means nothing. */
  needs: readonly string[];
  tell(message: Message): void;
}

function kind<Name extends EventName>(
  event: Name,
  read: Shape<EventData<Name>>,
  needs: readonly string[] = ['uid'],
): MessageKind {
  const emit = (data: EventData<Name>) => g.eventCenter.emit<EventName>(event, data as never);
  return { needs, tell: (message) => emit(read(message)) };
}

/** Apps that were tampered with send anything; no more than this is ever typed. */
const LONGEST_LINE = 100;
const chat = recordOf({ uid: num, message: (value) => oneLine(str(value)).slice(0, LONGEST_LINE) });

const userKinds = new Map<unknown, MessageKind>([
  [USER_EMOJI, kind(TableBeanEvent.EVT_BROADCAST_USER_EMOJI, recordOf({ uid: num, emojiIndex: num }))],
  [USER_QUICK_CHAT, kind(TableBeanEvent.EVT_BROADCAST_USER_CHAT, chat)],
  [USER_NORMAL_CHAT, kind(TableBeanEvent.EVT_BROADCAST_USER_CHAT, chat)],
]);

const person = recordOf({ uid: num, seatId: num });

const systemKinds = new Map<number, MessageKind>([
  [
    SYSTEM_MAGIC,
    kind(
      TableBeanEvent.EVT_BROADCAST_MAGIC_USE,
      recordOf({ magicId: num, seatId: num, dstSeatId: num, uid: maybe(num), dstUid: maybe(num) }),
      [],
    ),
  ],
  [
    SYSTEM_SEND_GIFT,
    kind(
      TableBeanEvent.EVT_UPDATE_SEND_GIFT,
      recordOf({ uid: num, seatId: num, giftId: num, deltaLike: num, dstInfo: listOf(person) }),
      ['uid', 'dstInfo'],
    ),
  ],
  [
    SYSTEM_ADD_FRIEND,
    kind(TableBeanEvent.EVT_BROADCAST_ADD_FRIEND, recordOf({ uid: num, dstUid: num }), ['uid', 'dstUid']),
  ],
  [
    SYSTEM_SEND_CHIPS,
    kind(
      TableBeanEvent.EVT_BROADCAST_SEND_CHIPS,
      recordOf({ uid: num, name: maybe(str), seatId: num, dstSeatId: num, chips: num }),
    ),
  ],
  [
    SYSTEM_UPDATE_GIFT,
    kind(TableBeanEvent.EVT_UPDATE_SEAT_GIFT, recordOf({ uid: num, giftId: num }), ['uid', 'giftId']),
  ],
  [
    SYSTEM_LESSER_BAIRAM_PROP,
    kind(TableBeanEvent.EVT_OBTAIN_LESSER_BAIRAM_PROP, recordOf({ uid: num, propId: num, count: num })),
  ],
]);

export interface Speaker {
  uid: number;
  seatId?: number;
  gender?: string;
  pic?: string;
}

/** What players say to their table and what the operator tells it travels as JSON; each kind becomes one table event. */
export const RoomBroadcastUtil = {
  concatEmojiBroadcastMsg({ uid, seatId }: Speaker, emojiIndex: number): string {
    return JSON.stringify({ broadcastType: USER_EMOJI, uid, seatId, emojiType: EMOJI_TYPE, emojiIndex });
  },

  concatNormalChatBroadcastMsg({ uid, seatId, gender, pic }: Speaker, message: string): string {
    return JSON.stringify({ broadcastType: USER_NORMAL_CHAT, uid, seatId, gender, pic, message });
  },

  parseUserBroadcastMessage({ msg }: { msg: string }): void {
    const message = read(msg);
    if (Number(message['uid']) !== DEALER.uid) tell(userKinds.get(message['broadcastType']), message);
  },

  parseSysBroadcastMessage({ msg }: { msg: string }): void {
    const message = read(msg);
    const type = Number(message['type']);
    const isForAnother = type === SYSTEM_LESSER_BAIRAM_PROP && Number(message['uid']) !== g.user.uid;
    if (!isForAnother) tell(systemKinds.get(type), message);
  },
};

function read(msg: string): Message {
  return (jsonParse(msg) as Message | null) ?? {};
}

/** Missing, empty and 0 count as absent. */
function tell(known: MessageKind | undefined, message: Message): void {
  if (known?.needs.every((name) => message[name])) known.tell(message);
}

declare module '../../core/events' {
  interface Events {
    'TableBeanEvent.EVT_BROADCAST_USER_EMOJI': { uid: number; emojiIndex: number };
    'TableBeanEvent.EVT_BROADCAST_USER_CHAT': { uid: number; message: string };
    /** Seat 255 is the dealer's. Tables where not everybody has a chair tell who throws it at whom. */
    'TableBeanEvent.EVT_BROADCAST_MAGIC_USE': {
      magicId: number;
      seatId: number;
      dstSeatId: number;
      uid?: number;
      dstUid?: number;
    };
    'TableBeanEvent.EVT_UPDATE_SEND_GIFT': {
      uid: number;
      seatId: number;
      giftId: number;
      deltaLike: number;
      dstInfo: { uid: number; seatId: number }[];
    };
    'TableBeanEvent.EVT_BROADCAST_ADD_FRIEND': { uid: number; dstUid: number };
    'TableBeanEvent.EVT_BROADCAST_SEND_CHIPS': {
      uid: number;
      /** Not every server tells. */
      name?: string;
      seatId: number;
      dstSeatId: number;
      chips: number;
    };
    'TableBeanEvent.EVT_UPDATE_SEAT_GIFT': { uid: number; giftId: number };
    'TableBeanEvent.EVT_OBTAIN_LESSER_BAIRAM_PROP': { uid: number; propId: number; count: number };
  }
}
