import { eventTable } from '../../core/events/eventTable';
import type { PacketRecord } from '../../protocol';
import type { OrvelProtocol } from '../../protocol/games/orvel';
import type { EventsUnder, PacketEvents, TableEvents } from '../../table/traffic/tableTraffic';

export const OrvelBeanEvent = eventTable('OrvelBeanEvent', [
  'EVT_CLI_REQUEST_LOGIN',
  'EVT_CLI_REQUEST_CHANGE_TABLE',
  'EVT_CLI_REQUEST_LOGOUT',
  'EVT_CLI_REQUEST_SHOW_CARD',
  'EVT_CLI_REQUEST_HOME_FORE',
  'EVT_SVR_LOGIN_SUCCESS',
  'EVT_SVR_LOGIN_FAIL',
  'EVT_SVR_LOGOUT_FAIL',
  'EVT_SVR_SIT_DOWN_FAIL',
  'EVT_SVR_HOME_FORE_FAIL',
  'EVT_SVR_RAISE_FAIL',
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

export type OrvelSnapshot = PacketRecord<Protocol['EVT_SVR_LOGIN_SUCC']> & {
  /** The big one. */
  blind: number;
  /** Everything that lies open in the middle. */
  cards: readonly number[];
};
/** A player as the snapshot tells of him. */
export type OrvelPlayer = OrvelSnapshot['players'][number];
export type LogoutRecord = PacketRecord<Protocol['EVT_BROADCAST_LOGOUT_SUCC']>;
export type BuyInRecord = PacketRecord<Protocol['ORVEL_BROADCAST_BUY_IN_CHIPS']>;
export type GameStartRecord = PacketRecord<Protocol['ORVEL_BROADCAST_GAME_START']>;
export type CheckRecord = PacketRecord<Protocol['ORVEL_BROADCAST_CHECK']>;
export type CallRecord = PacketRecord<Protocol['ORVEL_BROADCAST_CALL']>;
export type PotRecord = PacketRecord<Protocol['ORVEL_BROADCAST_POT']>;
export type FlopRecord = PacketRecord<Protocol['ORVEL_BROADCAST_DEAL_FLOP']>;
export type ShowdownRecord = PacketRecord<Protocol['ORVEL_BROADCAST_COMPARE_HAND_CARD']>;
export type GameOverRecord = PacketRecord<Protocol['ORVEL_BROADCAST_GAME_OVER']>;
export type ShowCardRecord = PacketRecord<Protocol['ORVEL_BROADCAST_SHOW_CARD']>;

declare module '../../core/events' {
  interface EventTables {
    OrvelBeanEvent: typeof OrvelBeanEvent;
  }

  interface Events
    extends PacketEvents<typeof OrvelBeanEvent, Protocol, 'ORVEL'>,
      EventsUnder<typeof OrvelBeanEvent, TableEvents> {
    /** The seat counts from 1 here. */
    'OrvelBeanEvent.EVT_CLI_REQUEST_SHOW_CARD': ShowCardRecord;
    /** Without a snapshot the one that is kept counts. */
    'OrvelBeanEvent.EVT_SVR_LOGIN_SUCCESS': OrvelSnapshot | undefined;
    'OrvelBeanEvent.EVT_BROADCAST_LOGOUT': LogoutRecord;
    'OrvelBeanEvent.EVT_BROADCAST_GAME_OVER': GameOverRecord;
  }
}

declare module '../../core/context' {
  interface Context {
    /** The Orvel table the player is at. */
    orvelLoginResponse?: OrvelSnapshot;
  }
}
