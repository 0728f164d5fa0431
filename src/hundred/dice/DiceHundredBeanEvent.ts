/*
 * Names the events of the dice table and ties them to the types of what they carry. The codec
 * turns packets into events under these names, and `diceHundredEvents` adds two more, so that code
 * written for the shared table finds a bet and a jackpot where it looks for them. The declarations
 * at the end are types alone and leave nothing at run time.
 */
import { eventTable } from '../../core/events/eventTable';
import type { PacketRecord } from '../../protocol';
import type { DiceHundredProtocol } from '../../protocol/games/diceHundred';
import type { EventsUnder } from '../../table/traffic/tableTraffic';
import type { HundredEventData, HundredSnapshot } from '../records';

export const DiceHundredBeanEvent = eventTable('DiceHundredBeanEvent', [
  'EVT_CLI_REQUEST_LOGIN',
  'EVT_CLI_REQUEST_LOGOUT',
  'EVT_CLI_REQUEST_HOME_FORE',
  'EVT_SVR_LOGIN_SUCCESS',
  'EVT_SVR_LOGIN_FAIL',
  'EVT_SVR_RAISE_SUCESS',
  'EVT_SVR_RAISE_FAIL',
  'EVT_SVR_REPETITION_RAISE_FAIL',
  'EVT_SVR_HOME_FORE_FAIL',
  'EVT_BROADCAST_LOGOUT',
  'EVT_BROADCAST_SIT_DOWN',
  'EVT_BROADCAST_STAND_UP',
  'EVT_BROADCAST_GAME_START',
  'EVT_BROADCAST_START_BET',
  'EVT_BROADCAST_LOOK_RAISE',
  'EVT_DICE_BROADCAST_GAME_POT_FEE',
  'EVT_BROADCAST_GAME_GET_POT',
  'EVT_BROADCAST_GAME_OVER',
  'EVT_BROADCAST_USER_TABLE_MSG',
  'EVT_BROADCAST_SYS_TABLE_MSG',
]);

/** Under the names that the shared table knows. */
export const diceHundredEvents = {
  ...DiceHundredBeanEvent,
  EVT_BROADCAST_RAISE: DiceHundredBeanEvent.EVT_SVR_RAISE_SUCESS,
  EVT_BROADCAST_POT: DiceHundredBeanEvent.EVT_BROADCAST_GAME_GET_POT,
} as const;

type Protocol = typeof DiceHundredProtocol;

declare module '../../core/events' {
  interface EventTables {
    DiceHundredBeanEvent: typeof DiceHundredBeanEvent;
  }

  // The shared events get their types from `HundredEventData`; the two below take theirs straight
  // from the dice protocol, so they change along with the packets.
  interface Events extends EventsUnder<typeof diceHundredEvents, HundredEventData> {
    'DiceHundredBeanEvent.EVT_BROADCAST_START_BET': PacketRecord<Protocol['EVT_BROADCAST_START_BET']>;
    /** `potchips` is the jackpot as it stands with these fees in it. */
    'DiceHundredBeanEvent.EVT_DICE_BROADCAST_GAME_POT_FEE': PacketRecord<Protocol['EVT_DICE_BROADCAST_GAME_POT_FEE']>;
  }
}

/**
 * Optional, so whoever reads it must reckon with there being none.
 */
declare module '../../core/context' {
  interface Context {
    /** The dice table that the player is at. */
    diceHundredLoginResponse?: HundredSnapshot;
  }
}
