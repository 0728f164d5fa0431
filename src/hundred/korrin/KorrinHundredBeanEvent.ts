/*
 * Names the events of the Korrin table and tells the type system what they carry.
 * `korrinHundredEvents` adds the name under which shared table code looks for people sitting down.
 * The module declarations extend the core's event and context types and leave nothing behind at
 * run time.
 */
import { eventTable } from '../../core/events/eventTable';
import type { PacketRecord } from '../../protocol';
import type { KorrinHundredProtocol } from '../../protocol/games/korrinHundred';
import type { EventsUnder } from '../../table/traffic/tableTraffic';
import type { HundredEventData, HundredSnapshot } from '../records';

/**
 * The first argument must match both the key in `EventTables` and the prefix of the event names
 * typed below.
 */
export const KorrinHundredBeanEvent = eventTable('KorrinHundredBeanEvent', [
  'EVT_CLI_REQUEST_LOGIN',
  'EVT_CLI_REQUEST_LOGOUT',
  'EVT_CLI_REQUEST_HOME_FORE',
  'EVT_SVR_LOGIN_SUCCESS',
  'EVT_SVR_LOGIN_FAIL',
  'EVT_SVR_LOGOUT_FAIL',
  'EVT_SVR_RAISE_FAIL',
  'EVT_SVR_REPETITION_RAISE_FAIL',
  'EVT_SVR_HOME_FORE_FAIL',
  'EVT_BROADCAST_ENTER_HUNDRED',
  'EVT_BROADCAST_LOGOUT',
  'EVT_BROADCAST_STAND_UP',
  'EVT_BROADCAST_GAME_START',
  'EVT_BROADCAST_GAME_OVER',
  'EVT_BROADCAST_RAISE',
  'EVT_BROADCAST_LOOK_RAISE',
  'EVT_BROADCAST_POT',
  'EVT_BROADCAST_DEAL',
  'EVT_BROADCAST_USER_TABLE_MSG',
  'EVT_BROADCAST_SYS_TABLE_MSG',
]);

/** Under the names that the shared table knows. */
export const korrinHundredEvents = {
  ...KorrinHundredBeanEvent,
  EVT_BROADCAST_SIT_DOWN: KorrinHundredBeanEvent.EVT_BROADCAST_ENTER_HUNDRED,
} as const;

type Protocol = typeof KorrinHundredProtocol;

declare module '../../core/events' {
  interface EventTables {
    KorrinHundredBeanEvent: typeof KorrinHundredBeanEvent;
  }

  // Events known to both games take their data from `HundredEventData`; the two written out here
  // carry the record of their packet instead.
  interface Events extends EventsUnder<typeof korrinHundredEvents, HundredEventData> {
    'KorrinHundredBeanEvent.EVT_SVR_LOGOUT_FAIL': PacketRecord<Protocol['EVT_SVR_LOGOUT_FAIL']>;
    'KorrinHundredBeanEvent.EVT_BROADCAST_DEAL': PacketRecord<Protocol['EVT_BROADCAST_DEAL']>;
  }
}

declare module '../../core/context' {
  interface Context {
    /** The Korrin table for a hundred players that the player is at. */
    korrinHundredLoginResponse?: HundredSnapshot;
  }
}
