/*
 * Describes to the shared `TableCodec` which Korrin packets become which events, and which
 * requests become packets. Most pairs come from the common table lists; the snapshot and the
 * game's end pass through functions here that fill in what a packet may leave out, so listeners
 * needn't check for it.
 */
import { TableBeanEvent } from '../../core/events';
import type { PacketRecord } from '../../protocol';
import { HundredStatus, KorrinHundredProtocol, korrinHundredTablePackets } from '../../protocol/games/korrinHundred';
import { type CodecDescription, TableCodec } from '../../table/traffic/TableCodec';
import { snapshotAnswer, tableAnswers, tableRequests } from '../../table/traffic/tableTraffic';
import { purses } from '../purses';
import type { GameOverRecord, HundredSnapshot } from '../records';
import { KorrinHundredBeanEvent as E, korrinHundredEvents } from './KorrinHundredBeanEvent';

const P = KorrinHundredProtocol;

type Told<Name extends keyof typeof P> = PacketRecord<(typeof P)[Name]>;

function snapshotOf(record: Told<'EVT_SVR_LOGIN_SUCC'>): HundredSnapshot {
  // The region is spread last, so what the packet tells wins over the zeros; without a list of
  // regions the table gets an empty one.
  const regions = record.regions?.map((region) => ({ totalBet: 0, myBet: 0, ...region })) ?? [];
  // Time to bet counts only while bets are open; in any other state it becomes 0, whatever the
  // packet says.
  const lastBetTime = record.tableStatus === HundredStatus.BETTING ? record.lastBetTime : 0;
  return { ...record, lastBetTime, regions };
}

/** Nobody bets on the banker's hand. */
const UNTOUCHED = { odds: 0, winChips: 0, potFee: 0, players: [] };

/**
 * A region told with nothing but its cards, as the banker's may be, keeps them and gets odds of 0
 * and an empty list of players.
 */
const gameOverOf = (record: Told<'EVT_BROADCAST_GAME_OVER'>): GameOverRecord => ({
  ...record,
  regions: record.regions.map((region) => ({ ...UNTOUCHED, ...region })),
});

/** The packets of the Korrin table for a hundred players and the events they stand for. */
const description: CodecDescription = {
  game: 'korrinHundred',
  answers: [
    ...tableAnswers(korrinHundredTablePackets, korrinHundredEvents),
    snapshotAnswer(P.EVT_SVR_LOGIN_SUCC, E.EVT_SVR_LOGIN_SUCCESS, snapshotOf),
    {
      packet: P.EVT_BROADCAST_GAME_OVER,
      event: E.EVT_BROADCAST_GAME_OVER,
      complete: gameOverOf,
    },
  ],
  chips: { others: purses },
  requests: [
    ...tableRequests(korrinHundredTablePackets, korrinHundredEvents),
    { event: TableBeanEvent.EVT_CLI_REQUEST_RAISE, packet: P.EVT_CLI_RAISE },
    {
      event: TableBeanEvent.EVT_CLI_REQUEST_REPETITION_RAISE,
      packet: P.EVT_CLI_REPETITION_RAISE,
      // Takes nothing from the event: repeating a bet is sent with a multiple of 1.
      record: () => ({ multiple: 1 }),
    },
  ],
};

/**
 * Each call makes a new codec, but all of them share the one description.
 */
export const korrinHundredCodec = (): TableCodec => new TableCodec(description);
