/*
 * Translates between the dice server's packets and the events and records of the shared table.
 * Incoming packets are matched to an event, and where their fields differ from the shared records
 * a small function reshapes them first; requests go the other way. The functions keep no state,
 * but some read the own user's id when a packet comes, so that has to be known by then.
 * `gameOverOf` matters most, since its odds decide which chips the settlement sends to the banker
 * and which to the players.
 */
import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import type { TableLogin } from '../../core/games';
import type { PacketRecord } from '../../protocol';
import {
  DiceHundredProtocol,
  DiceHundredStatus,
  diceHundredTablePackets,
  diceRegions,
} from '../../protocol/games/diceHundred';
import { HundredStatus } from '../../protocol/games/korrinHundred';
import { tableLoginRecord } from '../../table/traffic/loginRecords';
import { type CodecDescription, TableCodec } from '../../table/traffic/TableCodec';
import { snapshotAnswer, tableAnswers, tableRequests } from '../../table/traffic/tableTraffic';
import { purses } from '../purses';
import type { BetRecord, GameOverRecord, GameStartRecord, HundredSnapshot, RegionResult } from '../records';
import { diceHundredEvents, DiceHundredBeanEvent as E } from './DiceHundredBeanEvent';

const P = DiceHundredProtocol;

type Told<Name extends keyof typeof P> = PacketRecord<(typeof P)[Name]>;

/** What the shared table shows in each state: before the bets only the countdown, while that runs. */
const STATES: Readonly<Record<number, number>> = {
  [DiceHundredStatus.IDLE]: HundredStatus.SHOWING,
  [DiceHundredStatus.SHAKING]: HundredStatus.SHOWING,
  [DiceHundredStatus.BETTING]: HundredStatus.BETTING,
};

/**
 * A state that `STATES` doesn't list counts as waiting. `recommendBet` is a place counted from 1:
 * with levels 100, 500, 1000 and a default of 500 it is 2, and 0 if the default is no level.
 * Between rounds the time left is told as 0, whatever the packet says. A region where the own
 * player isn't listed has an own bet of 0.
 */
const snapshotOf = (record: Told<'EVT_SVR_LOGIN_SUCC'>): HundredSnapshot => ({
  tid: record.tid,
  classId: record.classId,
  tableStatus: STATES[record.playStatus] ?? HundredStatus.WAITING,
  betTime: record.betTime,
  lastBetTime: record.playStatus === DiceHundredStatus.IDLE ? 0 : record.leftBetTime,
  bets: record.betLevels,
  recommendBet: record.betLevels.indexOf(record.defaultBet) + 1,
  multiple: record.multipleBet,
  potChips: record.pot,
  regions: (record.regions ?? []).map(({ regionId, totalBet, players }) => ({
    regionId,
    totalBet,
    myBet: players.find(({ uid }) => uid === g.user.uid)?.betChips ?? 0,
  })),
  players: record.players,
});

/**
 * `multiple` is added beside `multipleBet`, and the rest of each player is kept.
 */
const startOf = ({ players }: Told<'EVT_BROADCAST_GAME_START'>): GameStartRecord => ({
  players: players.map((player) => ({ ...player, multiple: player.multipleBet })),
});

/** Who names no choice leaves it to the server. */
const loginRecord = (login: Partial<TableLogin>): object => ({
  ...tableLoginRecord({ ...login, autoSit: login.autoSit ?? 0 }),
  systemSelect: login.systemSelect || 1,
});

/**
 * Just these fields are passed on; the player's total on the region changes its name.
 */
const betOf = ({ uid, regionId, betChips, userChips, regionBetChips }: Told<'EVT_BROADCAST_BETTED'>): BetRecord => ({
  uid,
  regionId,
  betChips,
  userChips,
  userRegionChips: regionBetChips,
});

/**
 * Odds below 0 are how the settlement knows a lost region. The copies made of this share one
 * `players` array, so nobody may add to it.
 */
const MISSED = { odds: -1, winChips: 0, potFee: 0, players: [] };

/**
 * The server lists what was hit. Where nobody had laid anything there is nothing to pay, and no light. What counts of
 * the fees is told apart.
 */
function gameOverOf({ dices, players, regions }: Told<'EVT_BROADCAST_GAME_OVER'>): GameOverRecord {
  // By region, as the result is built by walking through `diceRegions`: the order is that of the
  // table, not of the packet.
  const hits = new Map(regions.map((region) => [region.regionId, region]));
  const resultOf = (regionId: number): RegionResult[] => {
    const hit = hits.get(regionId);
    // Not listed means lost, so the chips there go to the banker.
    if (!hit) return [{ regionId, ...MISSED }];
    // A hit that pays 0 is left out altogether, so it is neither lost nor won. With `potFee` at 0
    // no fee flies on account of this record; the settlement then goes by the fee record alone.
    return hit.regionWinChips > 0 ? [{ ...hit, winChips: hit.regionWinChips, potFee: 0 }] : [];
  };
  return { dices, players, regions: diceRegions.flatMap(resultOf) };
}

/** The dice table's packets and the events they stand for. */
const description: CodecDescription = {
  game: 'diceHundred',
  answers: [
    ...tableAnswers(diceHundredTablePackets, diceHundredEvents),
    // it names nobody: whoever receives it has left
    {
      packet: P.EVT_SVR_LOGOUT_SUCC,
      event: E.EVT_BROADCAST_LOGOUT,
      endsAbsence: true,
      complete: (record) => ({ ...record, uid: g.user.uid }),
    },
    snapshotAnswer(P.EVT_SVR_LOGIN_SUCC, E.EVT_SVR_LOGIN_SUCCESS, snapshotOf),
    { packet: P.EVT_BROADCAST_GAME_START, event: E.EVT_BROADCAST_GAME_START, complete: startOf },
    { packet: P.EVT_BROADCAST_BETTED, event: E.EVT_SVR_RAISE_SUCESS, complete: betOf },
    { packet: P.EVT_BROADCAST_BETTED_FAIL, event: E.EVT_SVR_RAISE_FAIL },
    { packet: P.EVT_BROADCAST_REPEAT_BET_FAIL, event: E.EVT_SVR_REPETITION_RAISE_FAIL },
    { packet: P.EVT_BROADCAST_LOOKER_BETTED, event: E.EVT_BROADCAST_LOOK_RAISE },
    { packet: P.EVT_DICE_BROADCAST_GAME_GET_POT, event: E.EVT_BROADCAST_GAME_GET_POT },
    {
      packet: P.EVT_BROADCAST_GAME_OVER,
      event: E.EVT_BROADCAST_GAME_OVER,
      complete: gameOverOf,
    },
  ],
  chips: { others: purses },
  requests: [
    ...tableRequests(
      { ...diceHundredTablePackets, EVT_USER_TABLE_BROADCAST: P.EVT_CLI_REQ_TABLE_BROADCAST },
      diceHundredEvents,
      loginRecord,
    ),
    { event: TableBeanEvent.EVT_CLI_REQUEST_RAISE, packet: P.EVT_CLI_REQ_BET },
    {
      event: TableBeanEvent.EVT_CLI_REQUEST_REPETITION_RAISE,
      packet: P.EVT_CLI_REQ_BET_REPEAT,
      // What the event carries is not looked at: a repeated bet is asked for with a multiple of 1.
      record: () => ({ multiple: 1 }),
    },
  ],
};

/**
 * Each call makes a new codec over the same description, which therefore must not be changed.
 */
export const diceHundredCodec = (): TableCodec => new TableCodec(description);
