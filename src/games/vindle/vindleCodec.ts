/*
 * Translates between the Vindle table's packets and the events the client works with. Answers turn
 * a packet into an event, some after a `complete` step that adds fields the packet lacks; requests
 * turn an event into a packet. What all tables share comes from the table helpers, and the game's
 * own pairs follow it.
 */
import type { PacketRecord } from '../../protocol';
import { VindleProtocol } from '../../protocol/games/vindle';
import { VindleRoomDef } from '../../protocol/games/vindleCodes';
import { openLoginRecord } from '../../table/traffic/loginRecords';
import { type CodecDescription, TableCodec } from '../../table/traffic/TableCodec';
import { snapshotAnswer, tableAnswers, tableRequests } from '../../table/traffic/tableTraffic';
import {
  type CallPunishRecord,
  type GameOverRecord,
  VindleBeanEvent,
  type VindleSnapshot,
  vindleTableEvents,
} from './VindleBeanEvent';

const P = VindleProtocol;
const E = VindleBeanEvent;

/**
 * Copies the record and repeats `userChips` as `seatChips`. It serves both the players of a
 * snapshot and somebody who sits down, so both kinds of record carry the same field.
 */
const withSeatChips = <T extends { userChips: number }>(player: T) => ({ ...player, seatChips: player.userChips });

const completeSnapshot = (snapshot: PacketRecord<typeof P.EVT_SVR_LOGIN_SUCC>): VindleSnapshot => ({
  ...snapshot,
  players: snapshot.players.map(withSeatChips),
});

/**
 * Zero counts as won, so a player whose chips come out even gets the winning result.
 */
const resultOf = (chips: number): number =>
  chips >= 0 ? VindleRoomDef.resultType.VINDLE_WIN : VindleRoomDef.resultType.VINDLE_LOST;

const completeGameOver = (record: PacketRecord<typeof P.BROADCAST_GAMEOVER>): GameOverRecord => ({
  ...record,
  players: record.players.map((player) => {
    // The final sum adds the chips of calls, made and received, to those of the hand. With
    // `deltaChips` -300, `callChips` 500 and `beCallChips` 0 it is 200, so `result` is won while
    // `openResult`, which looks at the hand alone, is lost.
    const finalDeltaChips = player.deltaChips + player.callChips + player.beCallChips;
    return { ...player, finalDeltaChips, result: resultOf(finalDeltaChips), openResult: resultOf(player.deltaChips) };
  }),
});

/** The Vindle table's packets and the events they stand for. */
const description: CodecDescription = {
  game: 'vindle',
  answers: [
    ...tableAnswers(P, vindleTableEvents),
    { packet: P.EVT_BROADCAST_SIT_DOWN, event: E.EVT_BROADCAST_USER_LOGIN, complete: withSeatChips },
    snapshotAnswer(P.EVT_SVR_LOGIN_SUCC, E.EVT_SVR_LOGIN_SUCCESS, completeSnapshot),
    { packet: P.BROADCAST_GAMES_TO_START, event: E.EVT_BROADCAST_GAME_TO_START },
    { packet: P.BROADCAST_GAME_START, event: E.EVT_BROADCAST_GAME_START },
    { packet: P.BROADCAST_SPEAK, event: E.EVT_BROADCAST_USER_SPEAK },
    { packet: P.BROADCAST_USER_TAKE, event: E.EVT_BROADCAST_USER_TAKE_CARD },
    { packet: P.SVR_TAKE_FAILED, event: E.EVT_SVR_TAKE_CARD_FAILED },
    { packet: P.BROADCAST_DISCARD, event: E.EVT_BROADCAST_USER_DISCARD },
    { packet: P.SVR_DISCARD_FAIL, event: E.EVT_SVR_DISCARD_FAILED },
    { packet: P.BROADCAST_CALL_PUNISH, event: E.EVT_BROADCAST_CALL_PUNISH },
    { packet: P.FLIPS_FAIL, event: E.EVT_BROADCAST_FLIPS_FAIL },
    {
      packet: P.BROADCAST_GAMEOVER,
      event: E.EVT_BROADCAST_GAME_OVER,
      complete: completeGameOver,
    },
  ],
  chips: {
    // A call's punishment changes the chips of two players, so it yields two entries. The fields
    // are optional here: for a record without them, both entries hold undefined values.
    others: (record: Partial<CallPunishRecord>) => [
      { uid: record.callUid, userChips: record.callUserChips },
      { uid: record.beCallUid, userChips: record.beCallUserChips },
    ],
  },
  requests: [
    ...tableRequests(P, vindleTableEvents, openLoginRecord),
    { event: E.EVT_CLI_REQUEST_TAKE_CARD, packet: P.CLI_REQ_TAKE },
    { event: E.EVT_CLI_REQUEST_DISCARD, packet: P.CLI_REQ_DISCARD },
    { event: E.EVT_CLI_REQUEST_SHOW_CARD, packet: P.CLI_REQ_SHOW_CARD },
  ],
};

/**
 * Each call makes a new codec; the description behind them is shared.
 */
export const vindleCodec = (): TableCodec => new TableCodec(description);
