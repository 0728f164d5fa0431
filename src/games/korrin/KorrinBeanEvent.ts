/*
 * Names the events of a Korrin table and ties them to the records they carry, so that emitting and
 * hearing are checked by type. The record types are derived from the protocol, and a changed
 * packet therefore shows up wherever its fields are used. The declarations at the end merge all
 * this into the app-wide event and context types.
 */
import { eventTable } from '../../core/events/eventTable';
import type { PacketRecord } from '../../protocol';
import type { KorrinProtocol } from '../../protocol/games/korrin';
import type { EventsUnder, PacketEvents, TableEvents } from '../../table/traffic/tableTraffic';

export const KorrinBeanEvent = eventTable('KorrinBeanEvent', [
  'EVT_CLI_REQUEST_LOGIN',
  'EVT_CLI_REQUEST_CHANGE_TABLE',
  'EVT_CLI_REQUEST_LOGOUT',
  'EVT_CLI_REQUEST_CANCEL_TRUST',
  'EVT_CLI_REQUEST_HOME_FORE',
  'EVT_CLI_REQUEST_CONFIRM_ARRANGE_CARD',
  'EVT_CLI_REQUEST_SYN_ARRANGE_CARD',
  'EVT_SVR_LOGIN_SUCCESS',
  'EVT_SVR_LOGIN_FAIL',
  'EVT_SVR_SIT_DOWN_FAIL',
  'EVT_SVR_HOME_FORE_FAIL',
  'EVT_SVR_AUTO_ADD_CHIPS',
  'EVT_BROADCAST_LOGOUT',
  'EVT_BROADCAST_SIT_DOWN',
  'EVT_BROADCAST_STAND_UP',
  'EVT_BROADCAST_GAME_START',
  'EVT_BROADCAST_DEAL',
  'EVT_BROADCAST_SPEAK',
  'EVT_BROADCAST_RAISE',
  'EVT_BROADCAST_FOLD',
  'EVT_BROADCAST_POT',
  'EVT_BROADCAST_GAME_OVER',
  'EVT_BROADCAST_TRUST',
  'EVT_BROADCAST_ARRANGE_COUNT_DOWM',
  'EVT_BROADCAST_CONFIRM_ARRANGE_CARD',
  'EVT_BROADCAST_USER_TABLE_MSG',
  'EVT_BROADCAST_SYS_TABLE_MSG',
]);

type Protocol = typeof KorrinProtocol;

export type KorrinSnapshot = PacketRecord<Protocol['EVT_SVR_LOGIN_SUCC']>;
/** A player as the snapshot tells of him. */
export type KorrinPlayer = KorrinSnapshot['players'][number];
/**
 * A logout carries this record too, as declared below.
 */
export type LeaveRecord = PacketRecord<Protocol['EVT_BROADCAST_STAND_UP']>;
export type GameStartRecord = PacketRecord<Protocol['EVT_BROADCAST_GAME_START']>;
/**
 * Its players can bring just the new tile as `oneCard`, without `cards`; `KorrinHand` then works
 * out the hand from the groups or the tiles already held.
 */
export type DealRecord = PacketRecord<Protocol['EVT_BROADCAST_DEAL']>;
/**
 * `betChips` is what was added, not the new total: `KorrinHand` turns 200 already bet and 300 here
 * into 500.
 */
export type BetRecord = PacketRecord<Protocol['EVT_BROADCAST_RAISE']>;
export type PotRecord = PacketRecord<Protocol['EVT_BROADCAST_POT']>;
export type GameOverRecord = PacketRecord<Protocol['EVT_BROADCAST_GAME_OVER']>;
/** One of the ways to lay four tiles as two pairs. */
export type Arrangement = Omit<GameStartRecord['arrangeGroup'][number], 'cardCount'>;

declare module '../../core/events' {
  interface EventTables {
    KorrinBeanEvent: typeof KorrinBeanEvent;
  }

  // The two bases supply the records that follow from the protocol and the common table traffic.
  // The members written out state theirs by hand; the login, for one, has a different name in the
  // protocol.
  interface Events
    extends PacketEvents<typeof KorrinBeanEvent, Protocol>,
      EventsUnder<typeof KorrinBeanEvent, TableEvents> {
    /** `index` is the arrangement's place in the list that the server sent. */
    'KorrinBeanEvent.EVT_CLI_REQUEST_SYN_ARRANGE_CARD': { index: number; cards: readonly number[] };
    /** Without a snapshot the one that is kept counts. */
    'KorrinBeanEvent.EVT_SVR_LOGIN_SUCCESS': KorrinSnapshot | undefined;
    'KorrinBeanEvent.EVT_BROADCAST_LOGOUT': LeaveRecord;
  }
}

declare module '../../core/context' {
  interface Context {
    /** The Korrin table the player is at. */
    korrinLoginResponse?: KorrinSnapshot;
  }
}
