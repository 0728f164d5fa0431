import { isCard } from '../../shared/cards';
import { checked, count, type Field, i64, list, purse, seatAmong, text, u8, u16, u32, u64, when } from '../fields';
import { packet } from '../packet';
import { OrvelGameStatus, OrvelPlayerStatus } from './orvelCodes';
import { changeCardTable, chips, failure } from './tablePackets';

const { GAME_STATE_DEAL_FLOP, GAME_STATE_DEAL_TURN, GAME_STATE_DEAL_RIVER } = OrvelGameStatus;
const { GAME_STATE_FREE, GAME_STATE_READY, GAME_STATE_OVER } = OrvelGameStatus;

const card = checked(u8, isCard);
const seat = seatAmong(7);
/** `userChips` are those that stayed in the purse. */
const seatChips = { uid: u32, seatId: seat, ...chips };

const isAtLeast = (status: number) => (value: number) => value >= status;
const isSome = isAtLeast(1);
const isHandOn = (status: number) => ![GAME_STATE_FREE, GAME_STATE_READY, GAME_STATE_OVER].includes(status as 1);
const isDealtIn = (status: number) => ![OrvelPlayerStatus.NON_PLAY, OrvelPlayerStatus.STAND].includes(status as 1);
const inHand = <V, W>(field: Field<V, W>) => when('tableStatus', isHandOn, when('playStatus', isDealtIn, field));
const ownTurn = <V, W>(field: Field<V, W>) => when('isBetting', 1, field);

const quickBets = list('quickBetCount', { quickBetName: text, quickBetChips: u64 });
const quickRaises = list('quickRaiseCount', { quickRaiseChips: u64 });

/** The next cards in the middle. Once nobody can bet any more, everybody sees what everybody has. */
const street = <Name extends string>(name: Name) => {
  const cards = { [name]: list('cardCount', card) } as Record<Name, ReturnType<typeof list<typeof card>>>;
  return {
    playId: text,
    leftCardCount: u8,
    cardCount: count,
    ...cards,
    isAllinShowdown: u8,
    cardType: when('isAllinShowdown', 0, u8),
    maxCards: when('isAllinShowdown', 0, text),
    playerCount: when('isAllinShowdown', 1, count),
    players: when('isAllinShowdown', 1, list('playerCount', { uid: u32, seatId: seat, cardType: u8, maxCards: text })),
  };
};

/** Cards that somebody shows after a hand, each with its place among his own, from 1. */
const shownCards = {
  playId: text,
  uid: u32,
  seatId: seat,
  showPreflopCount: count,
  cards: list('showPreflopCount', { card, cardNumber: u8 }),
};

/** What all tables have in common. This game's ids and bodies differ from the others'. */
const tablePackets = {
  EVT_CLI_LOGIN: packet('ORVEL_CLI_LOGIN', 0x1000, {
    uid: u32,
    loginKey: text,
    version: text,
    processKey: u32,
    raceId: u32,
    tid: u32,
    tablePassword: text,
    autoSit: u8,
    /** An empty seat is filled up from the purse. */
    autoBuyIn: u8,
    reserved: u8,
    /** 1: the server picks the table, in the room named if one is. */
    systemSelect: u8,
    tableType: when('systemSelect', 1, u8),
    tableLevel: when('systemSelect', 1, u8),
    classId: when('systemSelect', 1, u32),
    bigBlind: when('systemSelect', 1, when('classId', 0, u64)),
  }),
  EVT_CLI_LOGOUT: packet('ORVEL_CLI_LOGOUT', 0x1002, {}),
  EVT_CLI_SIT_DOWN: packet('ORVEL_CLI_SIT_DOWN', 0x1004, {
    /** Counts from 1 here. */
    seatId: u8,
    buyInChips: u64,
    /** 1: the server picks the seat. */
    systemSelect: u8,
  }),
  EVT_CLI_STAND_UP: packet('ORVEL_CLI_STAND_UP', 0x1026, {}),
  EVT_CLI_HOME_FORE: packet('ORVEL_CLI_HOME_FORE', 0x102e, { loginKey: text }),
  EVT_CLI_CHANGE_TABLE: packet('ORVEL_CLI_CHANGE_TABLE', 0x1032, changeCardTable),

  EVT_SVR_LOGIN_SUCC: packet('ORVEL_SVR_LOGIN_SUCC', 0x2000, {
    classId: u32,
    tid: u32,
    tableType: u8,
    tableLevel: u8,
    tableName: text,
    potLimit: u8,
    tableFlag2: u8,
    tableFlag3: u8,
    /** Seconds that the speaker still has. */
    leftTime: u8,
    maxSeatCount: u8,
    minBuyIn: u64,
    maxBuyIn: u64,
    minBet: u64,
    maxBet: u64,
    smallBlind: u64,
    bigBlind: u64,
    potChips: u64,
    speakTime: u8,
    bankerSeatId: seat,
    playId: text,
    tableStatus: u8,
    flopCardCount: when('tableStatus', isAtLeast(GAME_STATE_DEAL_FLOP), count),
    flopCards: when('tableStatus', isAtLeast(GAME_STATE_DEAL_FLOP), list('flopCardCount', card)),
    turnCardCount: when('tableStatus', isAtLeast(GAME_STATE_DEAL_TURN), count),
    turnCards: when('tableStatus', isAtLeast(GAME_STATE_DEAL_TURN), list('turnCardCount', card)),
    riverCardCount: when('tableStatus', isAtLeast(GAME_STATE_DEAL_RIVER), count),
    riverCards: when('tableStatus', isAtLeast(GAME_STATE_DEAL_RIVER), list('riverCardCount', card)),
    playerCount: count,
    players: list('playerCount', {
      uid: u32,
      gender: text,
      vip: u32,
      exp: u32,
      userName: text,
      seatChips: u64,
      userChips: purse,
      pic: text,
      giftId: u16,
      vipLevel: u32,
      cardBackId: u32,
      headwearId: u32,
      seatId: seat,
      playStatus: u8,
      betChips: inHand(u64),
      preflopCardCount: inHand(count),
      isShowdown: inHand(u8),
      cards: inHand(when('isShowdown', 1, list('preflopCardCount', card))),
      cardType: inHand(when('isShowdown', 1, u8)),
    }),
    selfPreflopCount: count,
    selfCards: when('selfPreflopCount', isSome, list('selfPreflopCount', card)),
    selfCardType: when('selfPreflopCount', isSome, u8),
    isBetting: u8,
    selfMinBet: ownTurn(u64),
    selfMaxBet: ownTurn(u64),
    selfCanCall: ownTurn(u8),
    selfCanCheck: ownTurn(u8),
    potCount: count,
    pots: list('potCount', { potChips: u64, userCount: u8 }),
    isQuickBet: ownTurn(u8),
    quickBetCount: ownTurn(when('isQuickBet', 1, count)),
    quickBets: ownTurn(when('isQuickBet', 1, quickBets)),
    isQuickRaise: ownTurn(u8),
    quickRaiseCount: ownTurn(when('isQuickRaise', 1, count)),
    quickRaises: ownTurn(when('isQuickRaise', 1, quickRaises)),
  }),
  /** The message is a number for two codes: the chips limit and the level asked for. */
  EVT_SVR_LOGIN_FAIL: packet('ORVEL_SVR_LOGIN_FAIL', 0x2001, { errorCode: u16, errMsg: text }),
  EVT_SVR_LOGOUT_FAIL: packet('ORVEL_SVR_LOGOUT_FAIL', 0x2003, { reason: u16 }),
  EVT_BROADCAST_LOGOUT_SUCC: packet('ORVEL_BROADCAST_LOGOUT_SUCC', 0x2002, { uid: u32, seatId: seat, reason: u16 }),
  EVT_BROADCAST_SIT_DOWN: packet('ORVEL_BROADCAST_SIT_DOWN', 0x2004, {
    uid: u32,
    seatId: seat,
    gender: text,
    vip: u32,
    exp: u32,
    userName: text,
    pic: text,
    giftId: u16,
    vipLevel: u32,
    cardBackId: u32,
    headwearId: u32,
    ...chips,
  }),
  EVT_SVR_SIT_DOWN_FAIL: packet('ORVEL_SVR_SIT_DOWN_FAIL', 0x2005, failure),
  EVT_BROADCAST_STAND_UP: packet('ORVEL_BROADCAST_STAND_UP', 0x2026, {
    uid: u32,
    seatId: seat,
    /** All he owns, now that nothing lies on the table. */
    userChips: purse,
    reason: u16,
  }),
  EVT_SVR_HOME_FORE_FAIL: packet('SVR_HOME_FORE_FAIL', 0x202f, failure),
  EVT_SVR_CHANGE_TABLE_FAIL: packet('ORVEL_SVR_CHANGE_TABLE_FAIL', 0x2033, { errorCode: u16, errMsg: text }),
  /** What the operator tells the table, as JSON. */
  EVT_SYS_TABLE_BROADCAST: packet('ORVEL_SYS_TABLE_BROADCAST', 0xc002, { tid: u32, msg: text }),
  /** Both ways: what players say to the table, as JSON. */
  EVT_USER_TABLE_BROADCAST: packet('ORVEL_USER_TABLE_BROADCAST', 0xc004, { msg: text }),
};

/** Bodies of the Orvel table. An answer's id is its request's plus 0x1000, a refusal's one more. */
export const OrvelProtocol = {
  ...tablePackets,
  /** Chips put in by this action. */
  ORVEL_CLI_RAISE: packet('ORVEL_CLI_RAISE', 0x100a, { betChips: u64 }),
  ORVEL_CLI_CALL: packet('ORVEL_CLI_CALL', 0x100c, {}),
  ORVEL_CLI_FOLD: packet('ORVEL_CLI_FOLD', 0x100e, {}),
  ORVEL_CLI_CHECK: packet('ORVEL_CLI_CHECK', 0x1010, {}),
  ORVEL_CLI_SHOW_CARD: packet('ORVEL_CLI_SHOW_CARD', 0x1030, { ...shownCards, seatId: u8 }),

  ORVEL_BROADCAST_GAME_START: packet('ORVEL_BROADCAST_GAME_START', 0x2006, {
    playId: text,
    dealDirection: u8,
    bankerSeatId: seat,
    smallBlindSeatId: seat,
    bigBlindSeatId: seat,
    /** Who speaks first. */
    utgSeatId: seat,
    smallBlind: u64,
    bigBlind: u64,
    potChips: u64,
    potLimit: u8,
    maxBetChips: u64,
    leftCardCount: u8,
    playerCount: count,
    players: list('playerCount', seatChips),
    isImPlayer: u8,
    dealPreFlopCount: when('isImPlayer', 1, count),
    cards: when('isImPlayer', 1, list('dealPreFlopCount', card)),
  }),
  /** The smallest and largest raise, counted as what the action itself puts in. */
  ORVEL_BROADCAST_SPEAK: packet('ORVEL_BROADCAST_SPEAK', 0x2008, {
    uid: u32,
    seatId: seat,
    minBet: u64,
    maxBet: u64,
    canCall: u8,
    canCheck: u8,
    isQuickBet: u8,
    quickBetCount: when('isQuickBet', 1, count),
    quickBets: when('isQuickBet', 1, quickBets),
    isQuickRaise: u8,
    quickRaiseCount: when('isQuickRaise', 1, count),
    quickRaises: when('isQuickRaise', 1, quickRaises),
  }),
  ORVEL_BROADCAST_RAISE: packet('ORVEL_BROADCAST_RAISE', 0x200a, {
    uid: u32,
    seatId: seat,
    /** All that lies before the seat now. */
    betChips: u64,
    betType: u8,
    ...chips,
    /** Everything in the hand so far. */
    potChips: u64,
    curMaxBet: u64,
  }),
  ORVEL_SVR_RAISE_FAIL: packet('ORVEL_SVR_RAISE_FAIL', 0x200b, failure),
  ORVEL_SVR_CALL_FAIL: packet('ORVEL_SVR_CALL_FAIL', 0x200d, failure),
  ORVEL_SVR_CHECK_FAIL: packet('ORVEL_SVR_CHECK_FAIL', 0x2011, failure),
  ORVEL_BROADCAST_CALL: packet('ORVEL_BROADCAST_CALL', 0x200c, {
    uid: u32,
    seatId: seat,
    betChips: u64,
    ...chips,
    potChips: u64,
  }),
  ORVEL_BROADCAST_FOLD: packet('ORVEL_BROADCAST_FOLD', 0x200e, seatChips),
  ORVEL_BROADCAST_CHECK: packet('ORVEL_BROADCAST_CHECK', 0x2010, seatChips),
  ORVEL_BROADCAST_POT: packet('ORVEL_BROADCAST_POT', 0x2012, {
    playId: text,
    potCount: count,
    pots: list('potCount', { potChips: u64, userCount: u8 }),
  }),
  ORVEL_BROADCAST_DEAL_FLOP: packet('ORVEL_BROADCAST_DEAL_FLOP', 0x2016, street('flopCards')),
  ORVEL_BROADCAST_DEAL_TURN: packet('ORVEL_BROADCAST_DEAL_TURN', 0x2018, street('turnCards')),
  ORVEL_BROADCAST_DEAL_RIVER: packet('ORVEL_BROADCAST_DEAL_RIVER', 0x2020, street('riverCards')),
  ORVEL_BROADCAST_COMPARE_HAND_CARD: packet('ORVEL_BROADCAST_COMPARE_HAND_CARD', 0x2022, {
    playId: text,
    dealDirection: u8,
    playerCount: count,
    players: list('playerCount', {
      uid: u32,
      seatId: seat,
      isShowdown: u8,
      isFold: u8,
      isPlaying: u8,
      cardCount: when('isPlaying', 1, count),
      cards: when('isPlaying', 1, list('cardCount', card)),
      isShowCardType: when('isPlaying', 1, u8),
      cardType: when('isPlaying', 1, when('isShowCardType', 1, u8)),
      maxCards: when('isPlaying', 1, when('isShowCardType', 1, text)),
    }),
  }),
  ORVEL_BROADCAST_GAME_OVER: packet('ORVEL_BROADCAST_GAME_OVER', 0x2024, {
    playId: text,
    playerCount: count,
    players: list('playerCount', {
      uid: u32,
      seatId: seat,
      isShowdown: u8,
      isFold: u8,
      /** 2 for who won something. */
      result: u8,
      deltaChips: i64,
      ...chips,
      deltaExp: u8,
      cardCount: count,
      maxCards: list('cardCount', card),
      cardType: when('cardCount', isSome, u8),
    }),
    potCount: count,
    pots: list('potCount', {
      potChips: u64,
      userCount: u8,
      winPlayerCount: count,
      winners: list('winPlayerCount', { uid: u32, winChips: i64, deltaChips: i64 }),
    }),
  }),
  /** A seat without chips was filled up. */
  ORVEL_BROADCAST_BUY_IN_CHIPS: packet('ORVEL_BROADCAST_BUY_IN_CHIPS', 0x202c, {
    ...seatChips,
    buyInChips: u64,
    buyInType: u8,
  }),
  ORVEL_BROADCAST_SHOW_CARD: packet('ORVEL_BROADCAST_SHOW_CARD', 0x2030, shownCards),
} as const;
