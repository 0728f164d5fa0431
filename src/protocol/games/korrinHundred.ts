/*
 * Describes the packets of a table where bets lie on regions instead of in front of seats. The
 * snapshot, the raises, the deal and the result all name regions through one shared field, and the
 * region's number decides whether amounts of bets follow or only a hand. Requests start at 0x8000
 * and the server's packets at 0x9000: raise 0x8010 is answered by 0x9010, or by 0x9011 when
 * refused. The second export repeats the set and adds the sit-down name for the packet that tells
 * of a player entering.
 */
import { checked, count, type Field, i32, i64, list, purse, seat, text, u8, u16, u32, u64, when } from '../fields';
import { packet } from '../packet';
import { failure, tablePackets } from './tablePackets';
import { tile } from './tile';

/** The regions for bets are 0 to 3, the banker's hand is 4. On the wire they count from 1, as seats do. */
export const BANKER_REGION = 4;
/**
 * Builds on `seat` for the shift by one: region 3 travels as 04 and the banker's as 05. The range
 * check applies to the number as the record has it, after the shift, and the -1 lies outside that
 * range, so it can't be taken for a real region.
 */
const region = checked(seat, (regionId) => regionId >= 0 && regionId <= BANKER_REGION, -1);
/**
 * Regions 0 to 3 pass and 4 does not. In the snapshot this governs totalBet and myBet, in the
 * result everything from the odds to the list of players. A region's number therefore has to come
 * first in its record.
 */
const isForBets = (regionId: number) => regionId < BANKER_REGION;

/**
 * The snapshot sends these as tableStatus. They start at 1, so 0 is none of them. A new state also
 * needs a decision about `hasBets`, since that settles how the rest of the snapshot is read.
 */
export const HundredStatus = { WAITING: 1, BETTING: 2, SHOWING: 3 } as const;
/**
 * The states in which the snapshot contains regions. regionCount is in the body in any state and
 * says nothing about that: while WAITING, the player count follows recommendBet directly.
 */
const hasBets = [HundredStatus.BETTING, HundredStatus.SHOWING];

/** For things that players don't have here. */
const spare: Field<number, number | undefined> = u32;

/**
 * Used for the seated players in the snapshot and, as a whole body, for one who enters, so both
 * change together. The three spare numbers may be missing from a record, but each still takes its
 * four bytes on the wire.
 */
const player = {
  uid: u32,
  seatId: seat,
  gender: text,
  vip: u32,
  exp: u32,
  userName: text,
  seatChips: purse,
  pic: text,
  giftId: u16,
  vipLevel: spare,
  cardBackId: spare,
  headwearId: spare,
};

const isThere = (cardCount: number) => cardCount > 0;
/**
 * An empty hand is a single 0 byte, as in a snapshot taken before the tiles are dealt. Four tiles
 * make 8 bytes: the count, the tiles, cardType, taemA and taemB. The deal packet doesn't use this,
 * because there the last three follow whatever the count is.
 */
const hand = {
  cardCount: count,
  cards: when('cardCount', isThere, list('cardCount', tile)),
  cardType: when('cardCount', isThere, u8),
  taemA: when('cardCount', isThere, u8),
  taemB: when('cardCount', isThere, u8),
};

/**
 * winChips is signed, as a loss is sent as a negative amount, such as -200. Several lists put
 * further fields behind these two, so the order here counts for them as well.
 */
const result = { uid: u32, winChips: i64 };
/**
 * Only these two are taken over from the common set. The login, for one, differs here: it ends
 * after tid and has no systemSelect or autoSit, so spreading in the whole set would bring requests
 * this table doesn't describe.
 */
const { EVT_USER_TABLE_BROADCAST, EVT_SYS_TABLE_BROADCAST } = tablePackets(seat);

/** Bodies of the table where a hundred players bet on four hands of Korrin against the banker's. */
export const KorrinHundredProtocol = {
  EVT_CLI_LOGIN: packet('EVT_CLI_LOGIN', 0x8000, {
    uid: u32,
    loginKey: text,
    version: text,
    processKey: u32,
    tid: u32,
  }),
  EVT_CLI_LOGOUT: packet('EVT_CLI_LOGOUT', 0x8002, {}),
  EVT_CLI_RAISE: packet('EVT_CLI_RAISE', 0x8010, { regionId: region, betChips: u64 }),
  /** The bets of the round before once more. */
  EVT_CLI_REPETITION_RAISE: packet('EVT_CLI_REPETITION_RAISE', 0x8020, { multiple: u8 }),
  EVT_CLI_HOME_FORE: packet('EVT_CLI_HOME_FORE', 0x8024, { loginKey: text }),

  EVT_SVR_LOGIN_SUCC: packet('EVT_SVR_LOGIN_SUCC', 0x9000, {
    classId: u32,
    tid: u32,
    tableName: text,
    readyTime: u8,
    /** Seconds for bets, and what is left of them. */
    betTime: u8,
    lastBetTime: u8,
    /** 0: there is nothing to repeat. */
    multiple: u32,
    maxBetChips: u64,
    totalPlayerCount: u32,
    potChips: u64,
    uidDealer: u32,
    tableStatus: u8,
    regionCount: count,
    betLevelCount: count,
    bets: list('betLevelCount', u64),
    /** Place in `bets`, counted from 1. */
    recommendBet: u64,
    regions: when(
      'tableStatus',
      hasBets,
      list('regionCount', {
        regionId: region,
        totalBet: when('regionId', isForBets, u64),
        myBet: when('regionId', isForBets, u64),
        ...hand,
      }),
    ),
    playerCount: count,
    players: list('playerCount', player),
  }),
  EVT_SVR_LOGIN_FAIL: packet('EVT_SVR_LOGIN_FAIL', 0x9001, { errorCode: u16, errMsg: text }),
  EVT_BROADCAST_LOGOUT_SUCC: packet('EVT_BROADCAST_LOGOUT_SUCC', 0x9002, { tid: u32, uid: u32, reason: u16 }),
  EVT_SVR_LOGOUT_FAIL: packet('EVT_SVR_LOGOUT_FAIL', 0x9003, { errorCode: u16, errMsg: text }),
  EVT_BROADCAST_ENTER_HUNDRED: packet('EVT_BROADCAST_ENTER_HUNDRED', 0x9004, player),
  EVT_BROADCAST_GAME_START: packet('EVT_BROADCAST_GAME_START', 0x9008, {
    handId: text,
    dealerUid: u32,
    totalPlayerCount: u32,
    playerCount: count,
    players: list('playerCount', {
      uid: u32,
      multiple: u32,
      userChips: purse,
      maxBetChips: u64,
      /** More than this can't lie on one region. */
      regionMaxBet: u64,
      recommendBet: u64,
    }),
  }),
  EVT_BROADCAST_RAISE: packet('EVT_BROADCAST_RAISE', 0x9010, {
    uid: u32,
    seatId: seat,
    regionId: region,
    /** Everybody's bets on the region. */
    regionBetChips: u64,
    userChips: purse,
    betChips: u64,
    userRegionChips: u64,
    maxBetChips: u64,
    multiple: u32,
  }),
  EVT_SVR_RAISE_FAIL: packet('EVT_SVR_RAISE_FAIL', 0x9011, failure),
  /** New bets of those who have no seat. */
  EVT_BROADCAST_LOOK_RAISE: packet('EVT_BROADCAST_LOOK_RAISE', 0x9012, {
    regionCount: count,
    regions: list('regionCount', { regionId: region, betChips: u64, totalBetChips: u64 }),
  }),
  EVT_BROADCAST_DEAL: packet('EVT_BROADCAST_DEAL', 0x9014, {
    regionCount: count,
    regions: list('regionCount', {
      regionId: region,
      cardCount: count,
      cards: list('cardCount', tile),
      cardType: u8,
      taemA: u8,
      taemB: u8,
    }),
  }),
  /** The jackpot has opened. */
  EVT_BROADCAST_POT: packet('EVT_BROADCAST_POT', 0x9016, {
    potChips: u64,
    regionId: region,
    winChips: i64,
    lookerWinChips: u64,
    potCount: count,
    pots: list('potCount', { ...result, userChips: purse }),
    maxWinPlayerCount: count,
    maxWinPlayers: list('maxWinPlayerCount', { ...result, spic: text, userName: text, gender: text }),
  }),
  EVT_BROADCAST_GAME_OVER: packet('EVT_BROADCAST_GAME_OVER', 0x9018, {
    potChips: u64,
    regionCount: count,
    regions: list('regionCount', {
      regionId: region,
      /** Below 0 the banker's hand was better. */
      odds: when('regionId', isForBets, i32),
      winChips: when('regionId', isForBets, i64),
      lookerWinChips: when('regionId', isForBets, i64),
      potFee: when('regionId', isForBets, u64),
      playerCount: when('regionId', isForBets, count),
      players: when('regionId', isForBets, list('playerCount', result)),
      ...hand,
    }),
    maxWinPlayerCount: count,
    maxWinPlayers: list('maxWinPlayerCount', { ...result, pic: text, userName: text, gender: text }),
    playerCount: count,
    players: list('playerCount', { ...result, userChips: purse }),
  }),
  EVT_SVR_REPETITION_RAISE_FAIL: packet('EVT_SVR_REPETITION_RAISE_FAIL', 0x9021, failure),
  EVT_SVR_HOME_FORE_FAIL: packet('EVT_SVR_HOME_FORE_FAIL', 0x9025, failure),
  EVT_BROADCAST_STAND_UP: packet('EVT_BROADCAST_STAND_UP', 0x9026, { uid: u32 }),
  EVT_USER_TABLE_BROADCAST,
  EVT_SYS_TABLE_BROADCAST,
} as const;

/** The same packets under the names that all tables have for them. */
export const korrinHundredTablePackets = {
  ...KorrinHundredProtocol,
  EVT_BROADCAST_SIT_DOWN: KorrinHundredProtocol.EVT_BROADCAST_ENTER_HUNDRED,
} as const;
