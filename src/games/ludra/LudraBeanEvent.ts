import { eventTable } from '../../core/events/eventTable';
import type { PacketRecord } from '../../protocol';
import type { LudraProtocol, LudraSnapshot } from '../../protocol/games/ludra';
import type { SeatedPlayers } from '../../table/TableDescription';
import type { EventsUnder, PacketEvents, TableEvents } from '../../table/traffic/tableTraffic';

export const LudraBeanEvent = eventTable('LudraBeanEvent', [
  'EVT_CLI_REQUEST_LOGIN',
  'EVT_CLI_REQUEST_LOGOUT',
  'EVT_CLI_REQUEST_DISCARD',
  'EVT_CLI_REQUEST_CHANGE_TABLE',
  'EVT_CLI_REQUEST_CANCEL_TRUST',
  'EVT_CLI_REQUEST_HOME_FORE',
  'EVT_SVR_LOGIN_SUCCESS',
  'EVT_SVR_LOGIN_FAIL',
  'EVT_SVR_LOGOUT_FAIL',
  'EVT_SVR_SIT_DOWN_FAIL',
  'EVT_SVR_STAND_UP_FAIL',
  'EVT_BROADCAST_LOGOUT',
  'EVT_BROADCAST_GAME_START',
  'EVT_BROADCAST_GAME_TO_START',
  'EVT_BROADCAST_SPEAK',
  'EVT_BROADCAST_DISCARD',
  'EVT_BROADCAST_GAME_OVER',
  'EVT_BROADCAST_PASS',
  'EVT_BROADCAST_TRUST',
  'EVT_BROADCAST_SIT_DOWN',
  'EVT_BROADCAST_STAND_UP',
  'EVT_BROADCAST_USER_TABLE_MSG',
  'EVT_BROADCAST_SYS_TABLE_MSG',
  'EVT_SVR_HOME_FORE_FAIL',
]);

type Protocol = typeof LudraProtocol;

/** The snapshot as the table keeps it. */
export interface LudraTableState extends LudraSnapshot, SeatedPlayers {
  /** Client time at which the running turn began. */
  countStartTime: number;
  /** Set when a hand is over. */
  winnerUid?: number;
}

export type SpeakRecord = PacketRecord<Protocol['EVT_BROADCAST_SPEAK']> & { countStartTime: number };
export type GameStartRecord = PacketRecord<Protocol['EVT_BROADCAST_GAME_START']>;
export type DiscardRecord = PacketRecord<Protocol['EVT_BROADCAST_DISCARD']>;
export type PassRecord = PacketRecord<Protocol['EVT_BROADCAST_PASS']>;
export type GameOverRecord = PacketRecord<Protocol['EVT_BROADCAST_GAME_OVER']>;

declare module '../../core/events' {
  interface EventTables {
    LudraBeanEvent: typeof LudraBeanEvent;
  }

  interface Events
    extends PacketEvents<typeof LudraBeanEvent, Protocol>,
      EventsUnder<typeof LudraBeanEvent, TableEvents> {
    'LudraBeanEvent.EVT_CLI_REQUEST_DISCARD': { card: number; cardPos: number };
    /** Without a snapshot the one that is kept counts. */
    'LudraBeanEvent.EVT_SVR_LOGIN_SUCCESS': LudraTableState | undefined;
    'LudraBeanEvent.EVT_BROADCAST_LOGOUT': PacketRecord<Protocol['EVT_BROADCAST_LOGOUT_SUCC']>;
    'LudraBeanEvent.EVT_BROADCAST_SPEAK': SpeakRecord;
  }
}

declare module '../../core/context' {
  interface Context {
    /** The Ludra table the player is at. */
    ludraLoginResponse?: LudraTableState;
  }
}
