import { eventTable } from '../../core/events/eventTable';
import type { TableLogin } from '../../core/games';
import type { PacketRecord } from '../../protocol';
import type { OrvelProtocol } from '../../protocol/games/orvel';
import type { TableChange } from '../../table/traffic/loginRecords';

export const OrvelBeanEvent = eventTable('OrvelBeanEvent', [
  'EVT_CLI_REQUEST_LOGIN',
  'EVT_CLI_REQUEST_CHANGE_TABLE',
  'EVT_CLI_REQUEST_LOGOUT',
  'EVT_CLI_REQUEST_SHOW_CARD',
  'EVT_CLI_REQUEST_HOME_FORE',
  'EVT_SVR_LOGIN_SUCCESS',
  'EVT_SVR_LOGIN_FAIL',
  'EVT_SVR_SIT_DOWN_FAIL',
  'EVT_SVR_HOME_FORE_FAIL',
  'EVT_BROADCAST_LOGOUT',
  'EVT_BROADCAST_SIT_DOWN',
  'EVT_BROADCAST_STAND_UP',
  'EVT_BROADCAST_BUY_IN_CHIPS',
  'EVT_BROADCAST_GAME_START',
  'EVT_BROADCAST_SPEAK',
  'EVT_BROADCAST_CHECK',
  'EVT_BROADCAST_CALL',
  'EVT_BROADCAST_RAISE',
  'EVT_BROADCAST_FOLD',
  'EVT_BROADCAST_POT',
  'EVT_BROADCAST_DEAL_FLOP',
  'EVT_BROADCAST_DEAL_TURN',
  'EVT_BROADCAST_DEAL_RIVER',
  'EVT_BROADCAST_COMPARE_HAND_CARD',
  'EVT_BROADCAST_GAME_OVER',
  'EVT_BROADCAST_SHOW_CARD',
  'EVT_BROADCAST_USER_TABLE_MSG',
  'EVT_BROADCAST_SYS_TABLE_MSG',
]);

type Protocol = typeof OrvelProtocol;
type Failure = PacketRecord<Protocol['EVT_SVR_SIT_DOWN_FAIL']>;

export type OrvelSnapshot = PacketRecord<Protocol['EVT_SVR_LOGIN_SUCC']> & {
  /** The big one. */
  blind: number;
  /** Everything that lies open in the middle. */
  cards: readonly number[];
};
/** A player as the snapshot tells of him. */
export type OrvelPlayer = OrvelSnapshot['players'][number];
export type SitDownRecord = PacketRecord<Protocol['EVT_BROADCAST_SIT_DOWN']>;
export type StandUpRecord = PacketRecord<Protocol['EVT_BROADCAST_STAND_UP']>;
export type LogoutRecord = PacketRecord<Protocol['EVT_BROADCAST_LOGOUT_SUCC']>;
export type BuyInRecord = PacketRecord<Protocol['ORVEL_BROADCAST_BUY_IN_CHIPS']>;
export type GameStartRecord = PacketRecord<Protocol['ORVEL_BROADCAST_GAME_START']>;
export type SpeakRecord = PacketRecord<Protocol['ORVEL_BROADCAST_SPEAK']>;
export type CheckRecord = PacketRecord<Protocol['ORVEL_BROADCAST_CHECK']>;
export type CallRecord = PacketRecord<Protocol['ORVEL_BROADCAST_CALL']>;
export type RaiseRecord = PacketRecord<Protocol['ORVEL_BROADCAST_RAISE']>;
export type FoldRecord = PacketRecord<Protocol['ORVEL_BROADCAST_FOLD']>;
export type PotRecord = PacketRecord<Protocol['ORVEL_BROADCAST_POT']>;
export type FlopRecord = PacketRecord<Protocol['ORVEL_BROADCAST_DEAL_FLOP']>;
export type TurnRecord = PacketRecord<Protocol['ORVEL_BROADCAST_DEAL_TURN']>;
export type RiverRecord = PacketRecord<Protocol['ORVEL_BROADCAST_DEAL_RIVER']>;
export type ShowdownRecord = PacketRecord<Protocol['ORVEL_BROADCAST_COMPARE_HAND_CARD']>;
export type GameOverRecord = PacketRecord<Protocol['ORVEL_BROADCAST_GAME_OVER']>;
export type ShowCardRecord = PacketRecord<Protocol['ORVEL_BROADCAST_SHOW_CARD']>;

declare module '../../core/events' {
  interface EventTables {
    OrvelBeanEvent: typeof OrvelBeanEvent;
  }

  interface Events {
    'OrvelBeanEvent.EVT_CLI_REQUEST_LOGIN': TableLogin;
    'OrvelBeanEvent.EVT_CLI_REQUEST_CHANGE_TABLE': TableChange;
    /** The seat counts from 1 here. */
    'OrvelBeanEvent.EVT_CLI_REQUEST_SHOW_CARD': ShowCardRecord;
    /** Without a snapshot the one that is kept counts. */
    'OrvelBeanEvent.EVT_SVR_LOGIN_SUCCESS': OrvelSnapshot | undefined;
    'OrvelBeanEvent.EVT_SVR_LOGIN_FAIL': PacketRecord<Protocol['EVT_SVR_LOGIN_FAIL']>;
    'OrvelBeanEvent.EVT_SVR_SIT_DOWN_FAIL': Failure;
    'OrvelBeanEvent.EVT_SVR_HOME_FORE_FAIL': Failure;
    'OrvelBeanEvent.EVT_BROADCAST_LOGOUT': LogoutRecord;
    'OrvelBeanEvent.EVT_BROADCAST_SIT_DOWN': SitDownRecord;
    'OrvelBeanEvent.EVT_BROADCAST_STAND_UP': StandUpRecord;
    'OrvelBeanEvent.EVT_BROADCAST_BUY_IN_CHIPS': BuyInRecord;
    'OrvelBeanEvent.EVT_BROADCAST_GAME_START': GameStartRecord;
    'OrvelBeanEvent.EVT_BROADCAST_SPEAK': SpeakRecord;
    'OrvelBeanEvent.EVT_BROADCAST_CHECK': CheckRecord;
    'OrvelBeanEvent.EVT_BROADCAST_CALL': CallRecord;
    'OrvelBeanEvent.EVT_BROADCAST_RAISE': RaiseRecord;
    'OrvelBeanEvent.EVT_BROADCAST_FOLD': FoldRecord;
    'OrvelBeanEvent.EVT_BROADCAST_POT': PotRecord;
    'OrvelBeanEvent.EVT_BROADCAST_DEAL_FLOP': FlopRecord;
    'OrvelBeanEvent.EVT_BROADCAST_DEAL_TURN': TurnRecord;
    'OrvelBeanEvent.EVT_BROADCAST_DEAL_RIVER': RiverRecord;
    'OrvelBeanEvent.EVT_BROADCAST_COMPARE_HAND_CARD': ShowdownRecord;
    'OrvelBeanEvent.EVT_BROADCAST_GAME_OVER': GameOverRecord;
    'OrvelBeanEvent.EVT_BROADCAST_SHOW_CARD': ShowCardRecord;
    'OrvelBeanEvent.EVT_BROADCAST_USER_TABLE_MSG': { msg: string };
    'OrvelBeanEvent.EVT_BROADCAST_SYS_TABLE_MSG': { tid: number; msg: string };
  }
}

declare module '../../core/context' {
  interface Context {
    /** The Orvel table the player is at. */
    orvelLoginResponse?: OrvelSnapshot;
  }
}
