/*
 * Maps Ludra's packets to table events and the table's requests to packets, the entries shared by
 * tables first, then the game's own. Snapshots and speak records also get `countStartTime`, their
 * `timeStamp` turned into client time, which the hand's state keeps as the start of the turn.
 */
import { TableBeanEvent } from '../../core/events';
import { LudraProtocol } from '../../protocol/games/ludra';
import { type CodecDescription, TableCodec } from '../../table/traffic/TableCodec';
import { snapshotAnswer, tableAnswers, tableRequests } from '../../table/traffic/tableTraffic';
import { LudraBeanEvent, type SpeakRecord } from './LudraBeanEvent';

const P = LudraProtocol;
const E = LudraBeanEvent;

/** The Ludra table's packets and the events they stand for. */
const description: CodecDescription = {
  game: 'ludra',
  answers: [
    ...tableAnswers(P, E),
    snapshotAnswer(P.EVT_SVR_LOGIN_SUCC, E.EVT_SVR_LOGIN_SUCCESS, (snapshot, codec) => {
      // Must come before the conversion in the next line, which needs the clock this snapshot
      // brings.
      codec.setServerTime(snapshot.syncTimeStamp);
      return { ...snapshot, countStartTime: codec.clientTime(snapshot.timeStamp) };
    }),
    {
      packet: P.EVT_BROADCAST_SPEAK,
      event: E.EVT_BROADCAST_SPEAK,
      complete: (record: SpeakRecord, codec) => ({ ...record, countStartTime: codec.clientTime(record.timeStamp) }),
    },
  ],
  chips: {
    others: ({ uidWin, userChipsWin }: { uidWin?: number; userChipsWin?: number }) => [
      { uid: uidWin, userChips: userChipsWin },
    ],
  },
  requests: [
    ...tableRequests(P, E),
    {
      event: TableBeanEvent.EVT_CLI_REQUEST_SIT_DOWN,
      packet: P.EVT_CLI_SIT_DOWN,
      // A request without a seat goes out as seat 0, never with the field undefined.
      record: ({ seatId }: { seatId?: number }) => ({ seatId: seatId ?? 0 }),
    },
    { event: E.EVT_CLI_REQUEST_DISCARD, packet: P.EVT_CLI_DISCARD },
  ],
};

export const ludraCodec = (): TableCodec => new TableCodec(description);
