import { TableBeanEvent } from '../../core/events';
import { LudraProtocol } from '../../protocol/games/ludra';
import { changeTableRecord, homeForeRecord, tableLoginRecord, userMessageRecord } from '../loginRecords';
import { type CodecDescription, TableCodec } from '../TableCodec';
import { LudraBeanEvent, type LudraTableState, type SpeakRecord } from './LudraBeanEvent';

const P = LudraProtocol;
const E = LudraBeanEvent;

/** The Ludra table's packets and the events they stand for. */
const description: CodecDescription = {
  game: 'ludra',
  answers: [
    {
      packet: P.EVT_SVR_LOGIN_SUCC,
      event: E.EVT_SVR_LOGIN_SUCCESS,
      isImmediate: true,
      endsAbsence: true,
      complete: (record, codec) => {
        const snapshot = record as LudraTableState;
        codec.holdEvents();
        codec.setServerTime(snapshot.syncTimeStamp);
        return { ...snapshot, countStartTime: codec.clientTime(snapshot.timeStamp) };
      },
    },
    { packet: P.EVT_SVR_LOGIN_FAIL, event: E.EVT_SVR_LOGIN_FAIL, isImmediate: true },
    { packet: P.EVT_SVR_LOGOUT_FAIL, event: E.EVT_SVR_LOGOUT_FAIL },
    { packet: P.EVT_BROADCAST_LOGOUT_SUCC, event: E.EVT_BROADCAST_LOGOUT, endsAbsence: true },
    { packet: P.EVT_BROADCAST_SIT_DOWN, event: E.EVT_BROADCAST_SIT_DOWN },
    { packet: P.EVT_SVR_SIT_DOWN_FAIL, event: E.EVT_SVR_SIT_DOWN_FAIL },
    { packet: P.EVT_BROADCAST_STAND_UP, event: E.EVT_BROADCAST_STAND_UP },
    { packet: P.EVT_SVR_STAND_UP_FAIL, event: E.EVT_SVR_STAND_UP_FAIL },
    { packet: P.EVT_BROADCAST_GAME_START, event: E.EVT_BROADCAST_GAME_START },
    { packet: P.EVT_BROADCAST_GAME_TO_START, event: E.EVT_BROADCAST_GAME_TO_START },
    {
      packet: P.EVT_BROADCAST_SPEAK,
      event: E.EVT_BROADCAST_SPEAK,
      complete: (record, codec) => ({
        ...record,
        countStartTime: codec.clientTime((record as SpeakRecord).timeStamp),
      }),
    },
    { packet: P.EVT_BROADCAST_DISCARD, event: E.EVT_BROADCAST_DISCARD },
    { packet: P.EVT_BROADCAST_PASS, event: E.EVT_BROADCAST_PASS },
    { packet: P.EVT_BROADCAST_GAME_OVER, event: E.EVT_BROADCAST_GAME_OVER },
    { packet: P.EVT_BROADCAST_TRUST, event: E.EVT_BROADCAST_TRUST },
    { packet: P.EVT_USER_TABLE_BROADCAST, event: E.EVT_BROADCAST_USER_TABLE_MSG },
    { packet: P.EVT_SYS_TABLE_BROADCAST, event: E.EVT_BROADCAST_SYS_TABLE_MSG },
    { packet: P.EVT_SVR_HOME_FORE_FAIL, event: E.EVT_SVR_HOME_FORE_FAIL, endsAbsence: true },
  ],
  requests: [
    {
      event: E.EVT_CLI_REQUEST_LOGIN,
      packet: P.EVT_CLI_LOGIN,
      record: tableLoginRecord,
      bindsLink: true,
      isTimed: true,
    },
    { event: E.EVT_CLI_REQUEST_LOGOUT, packet: P.EVT_CLI_LOGOUT },
    {
      event: TableBeanEvent.EVT_CLI_REQUEST_SIT_DOWN,
      packet: P.EVT_CLI_SIT_DOWN,
      record: ({ seatId }: { seatId?: number }) => ({ seatId: seatId ?? 0 }),
    },
    { event: TableBeanEvent.EVT_CLI_REQUEST_STAND_UP, packet: P.EVT_CLI_STAND_UP },
    { event: E.EVT_CLI_REQUEST_DISCARD, packet: P.EVT_CLI_DISCARD },
    {
      event: E.EVT_CLI_REQUEST_CHANGE_TABLE,
      packet: P.EVT_CLI_CHANGE_TABLE,
      record: changeTableRecord,
      bindsLink: true,
      isTimed: true,
    },
    { event: E.EVT_CLI_REQUEST_CANCEL_TRUST, packet: P.EVT_CLI_CANCEL_TRUST },
    { event: E.EVT_CLI_REQUEST_HOME_FORE, packet: P.EVT_CLI_HOME_FORE, record: homeForeRecord, isTimed: true },
    {
      event: TableBeanEvent.EVT_CLI_USER_TABLE_BROADCAST,
      packet: P.EVT_USER_TABLE_BROADCAST,
      record: userMessageRecord,
    },
  ],
};

export const ludraCodec = (): TableCodec => new TableCodec(description);
