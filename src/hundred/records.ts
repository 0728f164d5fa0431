import type { OwnNames } from '../core/events/hear';
import type { TableLogin } from '../core/games';
import type { SeatedPlayer } from '../table/seats/TableSeat';

/**
 * What both hundred-player games tell their tables. Regions are numbered as the game numbers them: 0 to 3 and the
 * banker's hand at the Korrin table, the places of the board at the dice table.
 */
export interface HundredSnapshot {
  tid: number;
  classId: number;
  tableStatus: number;
  /** Seconds for bets, and what is left of them. */
  betTime: number;
  lastBetTime: number;
  /** Values of the chips, the smallest first. */
  bets: readonly number[];
  /** Place in `bets`, counted from 1. */
  recommendBet: number;
  /** 0: there is no round whose bets could be repeated. */
  multiple: number;
  potChips: number;
  /** Regions with bets on them, while a round is on. */
  regions: readonly SnapshotRegion[];
  players: readonly HundredPlayer[];
  /** Whom the table shows on its chairs, and the own player: windows over the table ask for them. */
  sitDownPlayers?: readonly HundredPlayer[];
  player?: HundredPlayer;
}

export interface HundredPlayer extends SeatedPlayer {
  /** All he owns. */
  seatChips: number;
}

/** Four tiles as they lie, and what they are worth. */
export interface OpenHand {
  cards: readonly number[];
  cardType: number;
  taemA: number;
  taemB: number;
}

/** A hand is only told when it lies open. */
export interface SnapshotRegion extends Partial<OpenHand> {
  regionId: number;
  totalBet: number;
  myBet: number;
}

export interface GameStartRecord {
  players: readonly {
    uid: number;
    userChips: number;
    multiple: number;
    /** More than this can't lie on one region. */
    regionMaxBet?: number;
    /** Place in `bets`, counted from 1; the dice table names none. */
    recommendBet?: number;
  }[];
}

export interface BetRecord {
  uid: number;
  regionId: number;
  betChips: number;
  /** All that he has on the region by now. */
  userRegionChips: number;
  userChips: number;
  /** Everybody's bets on the region, where the table shows them. */
  regionBetChips?: number;
}

/** New bets of those who have no chair. */
export interface LookerBetsRecord {
  regions: readonly { regionId: number; betChips: number; totalBetChips: number }[];
}

export interface WinRecord {
  uid: number;
  /** Won less lost. */
  winChips: number;
}

export interface PaidRecord extends WinRecord {
  /** All he owns now. */
  userChips: number;
}

export interface RegionResult extends Partial<OpenHand> {
  regionId: number;
  /** Below 0 the region lost. */
  odds: number;
  /** Of everybody on it, without the stakes. */
  winChips: number;
  /** What the winners paid into the jackpot, where it isn't told apart. */
  potFee: number;
  players: readonly WinRecord[];
}

/** At 0 the stakes go back, unless somebody has won by it. */
export const hasWon = ({ odds, winChips }: RegionResult): boolean => odds > 0 || (odds === 0 && winChips > 0);

export interface GameOverRecord {
  regions: readonly RegionResult[];
  /** The jackpot after the round. The dice table tells a `FeeRecord` instead. */
  potChips?: number;
  dices?: readonly number[];
  players: readonly PaidRecord[];
}

/** What the winners of each region paid into the jackpot, and what it holds with that. */
export interface FeeRecord {
  pots: readonly { regionId: number; potchips: number }[];
  potchips: number;
}

/** The jackpot has opened. */
export interface PotRecord {
  /** What was paid out, also to those who stand around. */
  potChips: number;
  pots: readonly PaidRecord[];
}

export interface FailureRecord {
  errorCode: number;
}

/** What the events of both games carry, under the names that the shared table knows. */
export interface HundredEventData {
  EVT_CLI_REQUEST_LOGIN: TableLogin;
  EVT_CLI_REQUEST_LOGOUT: undefined;
  EVT_CLI_REQUEST_HOME_FORE: undefined;
  /** Without a snapshot the one that is kept counts. */
  EVT_SVR_LOGIN_SUCCESS: HundredSnapshot | undefined;
  EVT_SVR_LOGIN_FAIL: FailureRecord & { errMsg: string };
  EVT_SVR_HOME_FORE_FAIL: FailureRecord;
  EVT_SVR_RAISE_FAIL: FailureRecord;
  EVT_SVR_REPETITION_RAISE_FAIL: FailureRecord;
  EVT_BROADCAST_SIT_DOWN: HundredPlayer;
  EVT_BROADCAST_STAND_UP: { uid: number };
  /** The own player isn't at the table any more. */
  EVT_BROADCAST_LOGOUT: { uid: number; reason: number };
  EVT_BROADCAST_GAME_START: GameStartRecord;
  EVT_BROADCAST_RAISE: BetRecord;
  EVT_BROADCAST_LOOK_RAISE: LookerBetsRecord;
  EVT_BROADCAST_POT: PotRecord;
  EVT_BROADCAST_GAME_OVER: GameOverRecord;
  EVT_BROADCAST_USER_TABLE_MSG: { msg: string };
  EVT_BROADCAST_SYS_TABLE_MSG: { tid: number; msg: string };
}

/** Each game's own names for these events. */
export type HundredEvents = OwnNames<HundredEventData>;
