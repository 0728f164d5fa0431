import { isCard } from '../../shared/cards';
import {
  balance,
  checked,
  count,
  counted,
  type Field,
  i16,
  i64,
  list,
  purse,
  seatAmong,
  text,
  u8,
  u16,
  u32,
  u64,
  when,
  whenOwn,
} from '../fields';
import { packet } from '../packet';
import { changeCardTable, failure, trust } from './tablePackets';
import { VindlePlayerStatus } from './vindleCodes';

const card = checked(u8, isCard);
const seat = seatAmong(5);
/** Honours that this operator doesn't give: its writer leaves them out. */
const honour: Field<number, number | undefined> = u32;
const honours = { vipLevel: honour, cardBackId: honour, headwearId: honour };
const seated = { uid: u32, seatId: seat };

const isSome = (length: number) => length > 0;
const isInHand = (playStatus: number) => playStatus !== VindlePlayerStatus.NON_PLAY;
const inHand = <V, W>(field: Field<V, W>) => when('playStatus', isInHand, field);
const shown = <V, W>(field: Field<V, W>) => when('isFlipedCard', 1, field);
const choosing = <V, W>(field: Field<V, W>) => shown(when('playStatus', VindlePlayerStatus.TAKING_CARD, field));
const discarding = <V, W>(field: Field<V, W>) => shown(when('playStatus', VindlePlayerStatus.PLAYING_CARD, field));
const own = <V, W>(field: Field<V, W>) => whenOwn('uid', field);

/** What all tables have in common. This game's ids and bodies differ from the others', and nobody picks his chair. */
const tablePackets = {
  EVT_CLI_LOGIN: packet('CLI_REQ_LOGIN', 0x1000, {
    uid: u32,
    loginKey: text,
    version: text,
    processKey: u32,
    tid: u32,
    password: text,
    /** 1: the server picks the table, in the room named if one is. */
    systemSelect: u8,
    tableType: when('systemSelect', 1, u8),
    tableLevel: when('systemSelect', 1, u8),
    classId: when('systemSelect', 1, u32),
    blind: when('systemSelect', 1, u64),
  }),
  EVT_CLI_LOGOUT: packet('CLI_REQ_LOGOUT', 0x1002, {}),
  EVT_CLI_CANCEL_TRUST: packet('CLI_CANCLE_TRUST', 0x101c, {}),
  EVT_CLI_CHANGE_TABLE: packet('CLI_SWITCH_TABLE', 0x101e, changeCardTable),
  EVT_CLI_HOME_FORE: packet('CLI_REQ_HOME_FORE', 0x1028, { loginKey: text }),

  EVT_SVR_LOGIN_SUCC: packet('SVR_LOGIN_SUCC', 0x2000, {
    classId: u32,
    tid: u32,
    tableType: u8,
    tableLevel: u8,
    tableName: text,
    maxSeat: u8,
    buyin: u64,
    blind: u64,
    bankerSeatId: seat,
    countdown: u8,
    /** Seconds to open, take or call, and to discard after a take. */
    speakTime: u8,
    discardTime: u8,
    startCardCount: u8,
    leftCardCount: u8,
    discardCount: count,
    discards: list('discardCount', card),
    pot: u64,
    playerCount: count,
    players: list('playerCount', {
      uid: u32,
      gender: text,
      exp: u32,
      userName: text,
      userChips: purse,
      pic: text,
      giftId: u16,
      seatId: seat,
      trustStatus: u8,
      vip: u8,
      playStatus: u8,
      cardCount: inHand(count),
      /** 1: the receiver's own hand. */
      isFlipedCard: inHand(u8),
      cards: shown(list('cardCount', card)),
      cardType: shown(u8),
      taem: shown(u8),
      callCount: choosing(count),
      callCards: choosing(list('callCount', card)),
      multiSetCount: discarding(count),
      multiSet: discarding(list('multiSetCount', counted(card))),
      suggest: discarding(counted(card)),
    }),
    /** In hundredths. */
    odds: u32,
    ownerUid: u32,
    /** Seconds that whoever is on turn still has. */
    leftTime: u32,
    isBegin: u8,
    playersVip: list('playerCount', { uid: u32, ...honours }),
    /** So many stakes a player must own to stay. */
    notEnoughKickOdds: u16,
    isRaceTable: u8,
    raceTableType: when('isRaceTable', 1, u32),
  }),
  EVT_SVR_LOGIN_FAIL: packet('SVR_LOGIN_FAIL', 0x2001, { errorCode: i16, errMsg: text }),
  EVT_BROADCAST_LOGOUT_SUCC: packet('BROADCAST_LOGOUT_SUCC', 0x2002, { ...seated, reason: u16 }),
  EVT_BROADCAST_SIT_DOWN: packet('BROADCAST_USER_LOGIN', 0x2014, {
    ...seated,
    gender: text,
    exp: u32,
    userName: text,
    userChips: purse,
    pic: text,
    giftId: u16,
    vip: u8,
    ...honours,
  }),
  EVT_BROADCAST_TRUST: packet('BROADCAST_TRUST', 0x201a, trust(seat)),
  EVT_SVR_HOME_FORE_FAIL: packet('SVR_HOME_FORE_FAIL', 0x2029, failure),
  /** Both ways: what players say to the table, as JSON. */
  EVT_USER_TABLE_BROADCAST: packet('USER_TABLE_BROADCAST', 0xc004, { msg: text }),
  EVT_SYS_TABLE_BROADCAST: packet('SYS_TABLE_BROADCAST', 0xc002, { tid: u32, msg: text }),
};

/** Bodies of the Vindle table. An answer's id is its request's plus 0x1000, a refusal's one more. */
export const VindleProtocol = {
  ...tablePackets,
  CLI_REQ_TAKE: packet('CLI_REQ_TAKE', 0x1010, {}),
  /** A call too: then the cards are of the rank thrown last. */
  CLI_REQ_DISCARD: packet('CLI_REQ_DISCARD', 0x1012, { cardCount: count, cards: list('cardCount', card) }),
  CLI_REQ_SHOW_CARD: packet('CLI_REQ_SHOW_CARD', 0x1016, {}),

  BROADCAST_GAMES_TO_START: packet('BROADCAST_GAMES_TO_START', 0x2004, { countdown: u8 }),
  BROADCAST_GAME_START: packet('BROADCAST_GAME_START', 0x2006, {
    bankerSeatId: seat,
    blind: u64,
    pot: u64,
    leftCardCount: u8,
    playerCount: count,
    players: list('playerCount', {
      ...seated,
      userChips: purse,
      cardCount: count,
      isFlipedCard: u8,
      cards: shown(list('cardCount', card)),
      cardType: shown(u8),
      taem: shown(u8),
    }),
    handId: text,
    odds: u32,
  }),
  BROADCAST_SPEAK: packet('BROADCAST_SPEAK', 0x2008, {
    ...seated,
    callCount: own(count),
    /** Own cards of the rank thrown last. */
    callCards: own(list('callCount', card)),
  }),
  BROADCAST_USER_TAKE: packet('BROADCAST_USER_TAKE', 0x2010, {
    ...seated,
    leftCardCount: u8,
    /** 0 for all but the player who took it. */
    card: u8,
    cardCount: u8,
    cardType: own(u8),
    taem: own(u8),
    multiSetCount: own(count),
    multiSet: own(list('multiSetCount', counted(card))),
    suggest: own(counted(card)),
    handCards: own(counted(card)),
  }),
  SVR_TAKE_FAILED: packet('SVR_TAKE_FAILED', 0x2011, failure),
  BROADCAST_DISCARD: packet('BROADCAST_DISCARD', 0x2012, {
    ...seated,
    cardCount: count,
    cards: list('cardCount', card),
    userCardCount: u8,
    isCall: u8,
    cardType: own(u8),
    taem: own(u8),
    odds: u32,
  }),
  SVR_DISCARD_FAIL: packet('SVR_DISCARD_FAIL', 0x2013, failure),
  BROADCAST_GAMEOVER: packet('BROADCAST_GAMEOVER', 0x2016, {
    openUid: u32,
    followDrawUid: u32,
    gameoverType: u8,
    playerCount: count,
    players: list('playerCount', {
      ...seated,
      cardCount: count,
      cards: when('cardCount', isSome, list('cardCount', card)),
      cardType: when('cardCount', isSome, u8),
      taem: when('cardCount', isSome, u8),
      /** Won or lost at the end, without the calls. */
      deltaChips: i64,
      userChips: balance,
      deltaExp: u8,
      callChips: i64,
      callCount: u8,
      /** Paid for being called, so never above 0. */
      beCallChips: i64,
      beCallCount: u8,
    }),
    /** Seconds until the result closes. */
    settleTime: u8,
  }),
  FLIPS_FAIL: packet('FLIPS_FAIL', 0x2017, failure),
  BROADCAST_CALL_PUNISH: packet('BROADCAST_CALL_PUNISH', 0x2018, {
    punishChips: i64,
    callUid: u32,
    callSeatId: seat,
    callUserChips: balance,
    beCallUid: u32,
    beCallSeatId: seat,
    beCallUserChips: balance,
    odds: u32,
  }),
};
