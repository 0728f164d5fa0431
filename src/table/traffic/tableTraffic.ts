import { type EventName, TableBeanEvent } from '../../core/events';
import type { OwnNames } from '../../core/events/hear';
import type { TableLogin } from '../../core/games';
import type { Packet, PacketRecord } from '../../protocol';
import type { SeatedPlayer } from '../seats/TableSeat';
import {
  changeTableRecord,
  homeForeRecord,
  type TableChange,
  tableLoginRecord,
  userMessageRecord,
} from './loginRecords';
import type { Answer, Request, TableCodec } from './TableCodec';

type PacketName =
  | 'EVT_CLI_LOGIN'
  | 'EVT_CLI_LOGOUT'
  | 'EVT_CLI_HOME_FORE'
  | 'EVT_SVR_LOGIN_FAIL'
  | 'EVT_SVR_HOME_FORE_FAIL'
  | 'EVT_BROADCAST_SIT_DOWN'
  | 'EVT_BROADCAST_LOGOUT_SUCC'
  | 'EVT_USER_TABLE_BROADCAST'
  | 'EVT_SYS_TABLE_BROADCAST';

export interface LeaveRecord {
  uid: number;
  /** A logout reason of `ErrorCode`; not every table tells it. */
  reason?: number;
}

export interface TrustRecord {
  uid: number;
  trustStatus?: number;
}

/** What every table tells. */
export interface TableNews {
  EVT_SVR_LOGIN_SUCCESS: unknown;
  EVT_SVR_LOGIN_FAIL: { errorCode: number };
  EVT_SVR_HOME_FORE_FAIL: { errorCode: number };
  EVT_BROADCAST_SIT_DOWN: SeatedPlayer;
  EVT_BROADCAST_LOGOUT: LeaveRecord;
  EVT_BROADCAST_GAME_START: unknown;
  EVT_BROADCAST_USER_TABLE_MSG: { msg: string };
  EVT_BROADCAST_SYS_TABLE_MSG: { tid: number; msg: string };
}

/** How a hand has ended, for whoever took part. */
export interface HandEnd {
  players?: readonly { uid: number }[];
}

/** What only some tables tell. */
export interface SeatNews {
  /** Who wants to leave as a hand begins may have to play it. */
  EVT_SVR_LOGOUT_FAIL?: unknown;
  EVT_SVR_SIT_DOWN_FAIL?: { errorCode: number };
  EVT_BROADCAST_STAND_UP?: LeaveRecord;
  EVT_BROADCAST_TRUST?: TrustRecord;
  EVT_BROADCAST_GAME_OVER?: HandEnd;
}

type RequestKey = 'EVT_CLI_REQUEST_LOGIN' | 'EVT_CLI_REQUEST_LOGOUT' | 'EVT_CLI_REQUEST_HOME_FORE';
type OptionalRequestKey = 'EVT_CLI_REQUEST_CHANGE_TABLE' | 'EVT_CLI_REQUEST_CANCEL_TRUST';

/** Not every server plays on for somebody who is away, or lets players choose their chairs. */
type OptionalPacketName =
  | 'EVT_CLI_CHANGE_TABLE'
  | 'EVT_SVR_CHANGE_TABLE_FAIL'
  | 'EVT_CLI_CANCEL_TRUST'
  | 'EVT_CLI_STAND_UP'
  | 'EVT_SVR_LOGOUT_FAIL'
  | 'EVT_SVR_SIT_DOWN_FAIL'
  | 'EVT_BROADCAST_STAND_UP'
  | 'EVT_BROADCAST_TRUST';

/** Each game has these packets and events under ids and names of its own. */
export type TablePackets = Readonly<
  Record<PacketName, Packet<unknown, never>> & Partial<Record<OptionalPacketName, Packet<unknown, never>>>
>;
export type TableEventNames = OwnNames<TableNews & SeatNews> &
  Readonly<Record<RequestKey, EventName> & Partial<Record<OptionalRequestKey, EventName>>>;

/** What a table's own events carry, by the game's names for them. */
export type EventsUnder<Names, Data> = { [Key in keyof Names & keyof Data as Names[Key] & string]: Data[Key] };

/** What the events carry that bear their packets' names; some games call their packets after themselves. */
export type PacketEvents<Events, Protocol, Prefix extends string = 'EVT'> = EventsUnder<
  Events,
  {
    [Name in keyof Protocol as Name extends `${Prefix}_${infer Rest}` ? `EVT_${Rest}` : Name]: PacketRecord<
      Protocol[Name]
    >;
  }
>;

/** What means the same at each table, whatever its packets say. */
export interface TableEvents {
  EVT_CLI_REQUEST_LOGIN: TableLogin;
  EVT_CLI_REQUEST_CHANGE_TABLE: TableChange;
  EVT_BROADCAST_USER_TABLE_MSG: { msg: string };
  EVT_BROADCAST_SYS_TABLE_MSG: { tid: number; msg: string };
}

/** An event that bears its packet's name tells of it. */
const namesakes = (P: TablePackets, E: TableEventNames) =>
  Object.entries(E).map(([name, event]) => ({ packet: P[name as keyof TablePackets], event }));

/** The table as it stands. What happens at it from then on waits until the scene has built it. */
export const snapshotAnswer = <Snapshot extends object>(
  packet: Packet<Snapshot, never>,
  event: EventName,
  complete: (snapshot: Snapshot, codec: TableCodec) => object = (snapshot) => snapshot,
): Answer => ({
  packet,
  event,
  isImmediate: true,
  endsAbsence: true,
  complete(snapshot: Snapshot, codec) {
    codec.holdEvents();
    return complete(snapshot, codec);
  },
});

/**
 * What a table tells: its packets with events of the same names, and what all tables tell of the people at them. Of two
 * answers to a packet the later one counts.
 */
export const tableAnswers = (P: TablePackets, E: TableEventNames): Answer[] => {
  const answers = [
    ...namesakes(P, E),
    { packet: P.EVT_SVR_LOGIN_FAIL, event: E.EVT_SVR_LOGIN_FAIL, isImmediate: true, endsAbsence: true },
    { packet: P.EVT_SVR_CHANGE_TABLE_FAIL, event: E.EVT_SVR_LOGIN_FAIL, isImmediate: true, endsAbsence: true },
    { packet: P.EVT_BROADCAST_LOGOUT_SUCC, event: E.EVT_BROADCAST_LOGOUT, endsAbsence: true },
    { packet: P.EVT_SVR_LOGOUT_FAIL, event: E.EVT_SVR_LOGOUT_FAIL, endsAbsence: true },
    { packet: P.EVT_USER_TABLE_BROADCAST, event: E.EVT_BROADCAST_USER_TABLE_MSG },
    { packet: P.EVT_SYS_TABLE_BROADCAST, event: E.EVT_BROADCAST_SYS_TABLE_MSG },
    { packet: P.EVT_SVR_HOME_FORE_FAIL, event: E.EVT_SVR_HOME_FORE_FAIL, endsAbsence: true },
  ];
  return answers.filter(({ packet, event }) => packet && event) as Answer[];
};

/** What the own player asks of every table, beside his seat and what he plays. */
export const tableRequests = (P: TablePackets, E: TableEventNames, loginRecord = tableLoginRecord): Request[] => {
  const requests = [
    { event: E.EVT_CLI_REQUEST_LOGIN, packet: P.EVT_CLI_LOGIN, record: loginRecord, bindsLink: true, isTimed: true },
    {
      event: E.EVT_CLI_REQUEST_CHANGE_TABLE,
      packet: P.EVT_CLI_CHANGE_TABLE,
      record: changeTableRecord,
      bindsLink: true,
      isTimed: true,
    },
    { event: E.EVT_CLI_REQUEST_LOGOUT, packet: P.EVT_CLI_LOGOUT },
    { event: TableBeanEvent.EVT_CLI_REQUEST_STAND_UP, packet: P.EVT_CLI_STAND_UP },
    { event: E.EVT_CLI_REQUEST_CANCEL_TRUST, packet: P.EVT_CLI_CANCEL_TRUST },
    { event: E.EVT_CLI_REQUEST_HOME_FORE, packet: P.EVT_CLI_HOME_FORE, record: homeForeRecord, isTimed: true },
    {
      event: TableBeanEvent.EVT_CLI_USER_TABLE_BROADCAST,
      packet: P.EVT_USER_TABLE_BROADCAST,
      record: userMessageRecord,
    },
  ];
  return requests.filter(({ packet }) => packet) as Request[];
};
