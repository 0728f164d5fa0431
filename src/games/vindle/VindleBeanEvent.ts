import { eventTable } from '../../core/events/eventTable';
import type { PacketRecord } from '../../protocol';
import type { VindleProtocol } from '../../protocol/games/vindle';
import type { SeatedPlayers } from '../../table/TableDescription';
import type { EventsUnder, TableEvents } from '../../table/traffic/tableTraffic';

export const VindleBeanEvent = eventTable('VindleBeanEvent', [
  'EVT_CLI_REQUEST_LOGIN',
  'EVT_CLI_REQUEST_LOGOUT',
  'EVT_CLI_REQUEST_TAKE_CARD',
  'EVT_CLI_REQUEST_DISCARD',
  'EVT_CLI_REQUEST_SHOW_CARD',
  'EVT_CLI_REQUEST_CHANGE_TABLE',
  'EVT_CLI_REQUEST_CANCEL_TRUST',
  'EVT_CLI_REQUEST_HOME_FORE',
  'EVT_SVR_LOGIN_SUCCESS',
  'EVT_SVR_LOGIN_FAIL',
  'EVT_SVR_TAKE_CARD_FAILED',
  'EVT_SVR_DISCARD_FAILED',
  'EVT_SVR_HOME_FORE_FAILED',
  'EVT_BROADCAST_LOGOUT',
  'EVT_BROADCAST_GAME_START',
  'EVT_BROADCAST_GAME_TO_START',
  'EVT_BROADCAST_USER_SPEAK',
  'EVT_BROADCAST_USER_TAKE_CARD',
  'EVT_BROADCAST_USER_DISCARD',
  'EVT_BROADCAST_USER_LOGIN',
  'EVT_BROADCAST_CALL_PUNISH',
  'EVT_BROADCAST_FLIPS_FAIL',
  'EVT_BROADCAST_GAME_OVER',
  'EVT_BROADCAST_TRUST',
  'EVT_BROADCAST_USER_TABLE',
  'EVT_BROADCAST_SYS_TABLE_MSG',
  'EVT_CLOSE_RESULT_VIEW',
]);

/** The same events by the names under which all tables know them. */
export const vindleTableEvents = {
  ...VindleBeanEvent,
  EVT_SVR_HOME_FORE_FAIL: VindleBeanEvent.EVT_SVR_HOME_FORE_FAILED,
  EVT_BROADCAST_SIT_DOWN: VindleBeanEvent.EVT_BROADCAST_USER_LOGIN,
  EVT_BROADCAST_USER_TABLE_MSG: VindleBeanEvent.EVT_BROADCAST_USER_TABLE,
};

type Protocol = typeof VindleProtocol;
export type FailureRecord = PacketRecord<Protocol['SVR_TAKE_FAILED']>;

type Snapshot = PacketRecord<Protocol['EVT_SVR_LOGIN_SUCC']>;

/** Here everybody plays with all he owns. */
interface Purse {
  seatChips: number;
}

/** A player as the snapshot tells of him. */
export type VindlePlayer = Snapshot['players'][number] & Purse;
export type VindleSnapshot = Omit<Snapshot, 'players'> & SeatedPlayers & { players: readonly VindlePlayer[] };
export type UserLoginRecord = PacketRecord<Protocol['EVT_BROADCAST_SIT_DOWN']> & Purse;
export type LogoutRecord = PacketRecord<Protocol['EVT_BROADCAST_LOGOUT_SUCC']>;
export type GameStartRecord = PacketRecord<Protocol['BROADCAST_GAME_START']>;
export type SpeakRecord = PacketRecord<Protocol['BROADCAST_SPEAK']>;
export type TakeRecord = PacketRecord<Protocol['BROADCAST_USER_TAKE']>;
export type DiscardRecord = PacketRecord<Protocol['BROADCAST_DISCARD']>;
export type CallPunishRecord = PacketRecord<Protocol['BROADCAST_CALL_PUNISH']>;
export type TrustRecord = PacketRecord<Protocol['EVT_BROADCAST_TRUST']>;

type GameOver = PacketRecord<Protocol['BROADCAST_GAMEOVER']>;

export type GameOverPlayer = GameOver['players'][number] & {
  /** The end of the hand and all calls together. */
  finalDeltaChips: number;
  /** Whether that, or the end alone, is a win: codes of `VindleRoomDef.resultType`. */
  result: number;
  openResult: number;
};

export interface GameOverRecord extends GameOver {
  players: GameOverPlayer[];
}

declare module '../../core/events' {
  interface EventTables {
    VindleBeanEvent: typeof VindleBeanEvent;
  }

  interface Events extends EventsUnder<typeof vindleTableEvents, TableEvents> {
    /** A call too. */
    'VindleBeanEvent.EVT_CLI_REQUEST_DISCARD': { cards: readonly number[]; cardCount?: number };
    /** Without a snapshot the one that is kept counts. */
    'VindleBeanEvent.EVT_SVR_LOGIN_SUCCESS': VindleSnapshot | undefined;
    'VindleBeanEvent.EVT_SVR_LOGIN_FAIL': PacketRecord<Protocol['EVT_SVR_LOGIN_FAIL']>;
    'VindleBeanEvent.EVT_SVR_TAKE_CARD_FAILED': FailureRecord;
    'VindleBeanEvent.EVT_SVR_DISCARD_FAILED': FailureRecord;
    'VindleBeanEvent.EVT_SVR_HOME_FORE_FAILED': FailureRecord;
    'VindleBeanEvent.EVT_BROADCAST_LOGOUT': LogoutRecord;
    'VindleBeanEvent.EVT_BROADCAST_GAME_START': GameStartRecord;
    'VindleBeanEvent.EVT_BROADCAST_GAME_TO_START': { countdown: number };
    'VindleBeanEvent.EVT_BROADCAST_USER_SPEAK': SpeakRecord;
    'VindleBeanEvent.EVT_BROADCAST_USER_TAKE_CARD': TakeRecord;
    'VindleBeanEvent.EVT_BROADCAST_USER_DISCARD': DiscardRecord;
    'VindleBeanEvent.EVT_BROADCAST_USER_LOGIN': UserLoginRecord;
    'VindleBeanEvent.EVT_BROADCAST_CALL_PUNISH': CallPunishRecord;
    'VindleBeanEvent.EVT_BROADCAST_FLIPS_FAIL': FailureRecord;
    'VindleBeanEvent.EVT_BROADCAST_GAME_OVER': GameOverRecord;
    'VindleBeanEvent.EVT_BROADCAST_TRUST': TrustRecord;
  }
}

declare module '../../core/context' {
  interface Context {
    /** The Vindle table the player is at. */
    vindleLoginResponse?: VindleSnapshot;
  }
}
