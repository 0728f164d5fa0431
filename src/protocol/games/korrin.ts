/*
 * Describes the body of each Korrin table packet as an ordered set of named fields, from which
 * `packet` makes the reader and the writer. The order of the fields is their order on the wire. A
 * count stands before its list, and a field that decides about others stands before them, because
 * conditions look up names in the same record. The packets common to tables are spread in first,
 * so an entry declared here under the same name replaces the common one.
 */
import { count, type Field, i64, list, purse, seatAmong, text, u8, u32, u64, when } from '../fields';
import { packet } from '../packet';
import { KorrinPlayerStatus } from './korrinCodes';
import { changeTable, chips, failure, person, tablePackets, trust } from './tablePackets';
import { tile } from './tile';

/**
 * Seats count from 0 in records and from 1 on the wire, so byte 03 is seat 2. The sit-down request
 * uses a bare u8 instead, since 0 has a meaning of its own there; its caller has to give seat 2 as
 * 3.
 */
const seat = seatAmong(7);

/**
 * Every status but 0 passes, so NON_PLAY and FOLD carry bet, cardCount and isSelf too. For
 * somebody looking on, the record ends at playStatus: without isSelf the fields wrapped in `own`
 * drop out as well, and the next byte belongs to the next player.
 */
const isInHand = (playStatus: number) => playStatus !== KorrinPlayerStatus.LOOK_ON;
/**
 * In the deal, an empty hand leaves out the tiles together with cardType, taemA and taemB. At the
 * end of the game it guards the tiles alone, so the three values after them are there even when
 * cardCount is 0. The two packets can't share one description of a hand.
 */
const isThere = (cardCount: number) => cardCount > 0;
/**
 * Puts a field on the wire only where isSelf in the same record is 1, so isSelf has to come
 * earlier. It can be nested with other conditions, and then all must hold: in the snapshot maxBet
 * needs isSelf 1 and status SPEAKING. With isSelf 1 and status 4 the tiles follow at once; with
 * isSelf 0 and status 3 nothing more follows. isConfirm is not wrapped, because it is told of
 * other players too.
 */
const own = <V, W>(field: Field<V, W>) => when('isSelf', 1, field);

/**
 * The common head of game start, deal, raise and fold; a fold consists of nothing else. It takes
 * 21 bytes: 4 for uid, 1 for the seat and 8 for each amount. Any change here moves the fields
 * behind it in all those packets. The snapshot and the end of the game have names and pictures
 * between uid and seat, so they list their fields themselves.
 */
const seatChips = { uid: u32, seatId: seat, ...chips };

/** One way to lay the own tiles. */
const arrangement = { cardCount: count, cards: list('cardCount', tile), cardType: u8, taemA: u8, taemB: u8 };

/** Bodies of the Korrin table. An answer's id is its request's plus 0x1000, a refusal's one more. */
export const KorrinProtocol = {
  ...tablePackets(seat),
  EVT_CLI_SIT_DOWN: packet('EVT_CLI_SIT_DOWN', 0x1002, {
    /** Counts from 1 here; 0 asks the server to choose. */
    seatId: u8,
    buyInChips: u64,
  }),
  /** Check, call and raise in one; `bet` is put in by this action. */
  EVT_CLI_RAISE: packet('EVT_CLI_RAISE', 0x1016, { betType: u8, bet: u64 }),
  EVT_CLI_FOLD: packet('EVT_CLI_FOLD', 0x1018, {}),
  EVT_CLI_CHANGE_TABLE: packet('EVT_CLI_CHANGE_TABLE', 0x1024, changeTable),
  EVT_CLI_CANCEL_TRUST: packet('EVT_CLI_CANCEL_TRUST', 0x1026, {}),
  EVT_CLI_HOME_FORE: packet('EVT_CLI_HOME_FORE', 0x1028, { loginKey: text }),
  EVT_CLI_CONFIRM_ARRANGE_CARD: packet('EVT_CLI_CONFIRM_ARRANGE_CARD', 0x1034, {}),
  EVT_CLI_SYN_ARRANGE_CARD: packet('EVT_CLI_SYN_ARRANGE_CARD', 0x1038, {
    /** Place in the last list of arrangements. */
    index: u8,
    cardCount: count,
    cards: list('cardCount', tile),
  }),

  EVT_SVR_LOGIN_SUCC: packet('EVT_SVR_LOGIN_SUCC', 0x2000, {
    classId: u32,
    tid: u32,
    tableType: u8,
    tableLevel: u8,
    maxSeatCount: u8,
    minEntryChips: u64,
    blind: u64,
    minBuyIn: u64,
    maxBuyIn: u64,
    norBuyIn: u64,
    bankerSeatId: seat,
    /** Seconds for arranging and for a turn. */
    cardCountDown: u8,
    speakTime: u8,
    startCardCount: u8,
    leftCardCount: u8,
    potChips: u64,
    playerCount: count,
    players: list('playerCount', {
      ...person,
      seatId: seat,
      ...chips,
      playStatus: u8,
      bet: when('playStatus', isInHand, u64),
      cardCount: when('playStatus', isInHand, count),
      isSelf: when('playStatus', isInHand, u8),
      maxBet: own(when('playStatus', KorrinPlayerStatus.SPEAKING, u64)),
      minBet: own(when('playStatus', KorrinPlayerStatus.SPEAKING, u64)),
      canCall: own(when('playStatus', KorrinPlayerStatus.SPEAKING, u8)),
      canCheck: own(when('playStatus', KorrinPlayerStatus.SPEAKING, u8)),
      cards: own(list('cardCount', tile)),
      cardType: own(u8),
      taemA: own(u8),
      taemB: own(u8),
      isConfirm: when('playStatus', KorrinPlayerStatus.COMBO_CARD, u8),
    }),
    potCount: count,
    pots: list('potCount', { potChips: u64, userCount: u8 }),
    groupCount: count,
    arrangeGroup: list('groupCount', arrangement),
  }),
  EVT_BROADCAST_GAME_START: packet('EVT_BROADCAST_GAME_START', 0x2010, {
    handId: text,
    bankerSeatId: seat,
    blind: u64,
    leftCardCount: u8,
    startCardCount: u8,
    pot: u64,
    playerCount: count,
    players: list('playerCount', {
      ...seatChips,
      cardCount: count,
      isSelf: u8,
      cards: own(list('cardCount', tile)),
      cardType: own(u8),
      taemA: own(u8),
      taemB: own(u8),
    }),
    groupCount: count,
    arrangeGroup: list('groupCount', arrangement),
  }),
  EVT_BROADCAST_DEAL: packet('EVT_BROADCAST_DEAL', 0x2012, {
    leftCardCount: u8,
    playerCount: count,
    players: list('playerCount', {
      ...seatChips,
      cardCount: count,
      isSelf: u8,
      oneCard: own(tile),
      cards: own(when('cardCount', isThere, list('cardCount', tile))),
      cardType: own(when('cardCount', isThere, u8)),
      taemA: own(when('cardCount', isThere, u8)),
      taemB: own(when('cardCount', isThere, u8)),
    }),
    groupCount: count,
    arrangeGroup: list('groupCount', arrangement),
  }),
  /** The smallest and largest raise, counted like every bet: put in by the action itself. */
  EVT_BROADCAST_SPEAK: packet('EVT_BROADCAST_SPEAK', 0x2014, {
    uid: u32,
    seatId: seat,
    maxBet: u64,
    minBet: u64,
    canCheck: u8,
    canCall: u8,
  }),
  EVT_BROADCAST_RAISE: packet('EVT_BROADCAST_RAISE', 0x2016, {
    ...seatChips,
    betType: u8,
    betChips: u64,
    /** Everything in the hand so far. */
    potChips: u64,
  }),
  EVT_BROADCAST_FOLD: packet('EVT_BROADCAST_FOLD', 0x2018, seatChips),
  EVT_BROADCAST_POT: packet('EVT_BROADCAST_POT', 0x2020, {
    pot: u64,
    potCount: count,
    pots: list('potCount', { potChips: u64 }),
  }),
  EVT_BROADCAST_GAME_OVER: packet('EVT_BROADCAST_GAME_OVER', 0x2022, {
    pot: u64,
    playerCount: count,
    players: list('playerCount', {
      uid: u32,
      userName: text,
      pic: text,
      seatId: seat,
      seatChips: u64,
      userChips: purse,
      deltaChips: i64,
      deltaExp: u8,
      showCards: u8,
      cardCount: count,
      cards: when('cardCount', isThere, list('cardCount', tile)),
      cardType: u8,
      taemA: u8,
      taemB: u8,
    }),
    potCount: count,
    pots: list('potCount', {
      potChips: u64,
      winPlayerCount: count,
      winPlayerCounts: list('winPlayerCount', { uid: u32, winChips: u64 }),
    }),
  }),
  EVT_BROADCAST_TRUST: packet('EVT_BROADCAST_TRUST', 0x2026, trust(seat)),
  EVT_SVR_HOME_FORE_FAIL: packet('EVT_SVR_HOME_FORE_FAIL', 0x2029, failure),
  EVT_BROADCAST_ARRANGE_COUNT_DOWM: packet('EVT_BROADCAST_ARRANGE_COUNT_DOWM', 0x2032, {
    playerCount: count,
    players: list('playerCount', { uid: u32, seatId: seat }),
  }),
  EVT_BROADCAST_CONFIRM_ARRANGE_CARD: packet('EVT_BROADCAST_CONFIRM_ARRANGE_CARD', 0x2034, { uid: u32, seatId: seat }),
  EVT_SVR_AUTO_ADD_CHIPS: packet('EVT_SVR_AUTO_ADD_CHIPS', 0x2036, { uid: u32, buyin: u64 }),
} as const;
