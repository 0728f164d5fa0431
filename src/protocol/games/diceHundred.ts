import { count, type Field, i8, i64, list, purse, text, u8, u16, u32, u64, when } from '../fields';
import { packet } from '../packet';
import { failure } from './tablePackets';

export const DiceHundredStatus = { IDLE: 1, SHAKING: 2, BETTING: 3, SHOWING: 4, WAITING: 5 } as const;

/** What can be bet on, by the numbers that travel: 1 to 6 for single dice, 14 to 27 for totals, 31 to 36 for triples. */
export const DiceRegion = { SMALL: 0, BIG: 7, ANY_TRIPLE: 30 } as const;
const numbered = (first: number, length: number) => Array.from({ length }, (_, i) => first + i);
export const diceRegions: readonly number[] = [
  ...Object.values(DiceRegion),
  ...numbered(1, 6),
  ...numbered(14, 14),
  ...numbered(31, 6),
];

const seated = { uid: u32, seatId: u8, gender: text, vip: u32, exp: u32, userName: text };
const message = { msg: text };

/** The regions on which most was laid, and how often the dice came high and low. */
const habits = {
  popularGroupCount: count,
  popularRegions: list('popularGroupCount', u8),
  bigCount: u32,
  totalCount: u32,
  smallCount: u32,
};

const systemChoice = <V, W>(field: Field<V, W>) => when('systemSelect', 1, field);

/** Bodies of the table where a hundred players bet on three dice. Regions and seats travel as they are. */
export const DiceHundredProtocol = {
  EVT_CLI_REQ_LOGIN: packet('EVT_CLI_REQ_LOGIN', 0x1000, {
    uid: u32,
    loginKey: text,
    tid: u32,
    processKey: u32,
    autoSit: i8,
    systemSelect: i8,
    tableType: systemChoice(i8),
    tableLevel: systemChoice(i8),
    classId: systemChoice(u32),
  }),
  EVT_CLI_REQ_LOGOUT: packet('EVT_CLI_REQ_LOGOUT', 0x1002, {}),
  EVT_CLI_REQ_BET: packet('EVT_CLI_REQ_BET', 0x100a, { regionId: i8, betChips: u64 }),
  /** The bets of the round before once more. */
  EVT_CLI_REQ_BET_REPEAT: packet('EVT_CLI_REQ_BET_REPEAT', 0x1010, { multiple: i8 }),
  EVT_CLI_REQ_TABLE_BROADCAST: packet('EVT_CLI_REQ_TABLE_BROADCAST', 0x1012, message),
  EVT_CLI_REQ_HOME_FORE: packet('EVT_CLI_REQ_HOME_FORE', 0x1028, { loginKey: text }),

  EVT_SVR_LOGIN_SUCC: packet('EVT_SVR_LOGIN_SUCC', 0x2000, {
    classId: u32,
    tid: u32,
    tableName: text,
    tableType: u8,
    startTime: u8,
    /** Seconds for bets. */
    betTime: u8,
    /** 0: there is nothing to repeat. */
    multipleBet: u8,
    leftBetTime: u8,
    /** One of `betLevels`. */
    defaultBet: u64,
    betLevelCount: count,
    betLevels: list('betLevelCount', i64),
    playStatus: u8,
    playerCount: count,
    players: list('playerCount', { ...seated, userChips: purse, pic: text, giftId: u16, seatChips: purse }),
    regionCount: when('playStatus', DiceHundredStatus.BETTING, count),
    regions: when(
      'playStatus',
      DiceHundredStatus.BETTING,
      list('regionCount', {
        regionId: u8,
        totalBet: u64,
        playerCount: count,
        players: list('playerCount', { uid: u32, betChips: u64 }),
      }),
    ),
    pot: u64,
    /** One entry for each player. */
    potInfo: list('playerCount', { uid: u32, vip_level: u32, card_back_id: u32, head_wear_id: u32 }),
    ...habits,
  }),
  EVT_SVR_LOGIN_FAIL: packet('EVT_SVR_LOGIN_FAIL', 0x2001, { errorCode: u16, errMsg: text }),
  /** Why the receiver isn't at the table any more, whether he asked for it or not. */
  EVT_SVR_LOGOUT_SUCC: packet('EVT_SVR_LOGOUT_SUCC', 0x2002, { reason: u16 }),
  EVT_BROADCAST_SIT_DOWN: packet('EVT_BROADCAST_SIT_DOWN', 0x2004, {
    ...seated,
    pic: text,
    giftId: u16,
    userChips: purse,
    seatChips: purse,
  }),
  EVT_BROADCAST_STAND_UP: packet('EVT_BROADCAST_STAND_UP', 0x2006, { tid: u32, uid: u32, seatId: u8, reason: u16 }),
  EVT_BROADCAST_GAME_START: packet('EVT_BROADCAST_GAME_START', 0x2008, {
    playId: text,
    playerCount: count,
    players: list('playerCount', { uid: u32, seatId: u8, userChips: purse, multipleBet: u8 }),
  }),
  EVT_BROADCAST_BETTED: packet('EVT_BROADCAST_BETTED', 0x200a, {
    uid: u32,
    seatId: i8,
    regionId: i8,
    multipleBet: u8,
    betChips: u64,
    /** All that this player has on the region. */
    regionBetChips: u64,
    userChips: purse,
  }),
  EVT_BROADCAST_BETTED_FAIL: packet('EVT_BROADCAST_BETTED_FAIL', 0x200b, failure),
  EVT_BROADCAST_GAME_OVER: packet('EVT_BROADCAST_GAME_OVER', 0x200c, {
    diceCount: count,
    dices: list('diceCount', u8),
    regionCount: count,
    /** Those that were hit. */
    regions: list('regionCount', {
      regionId: u8,
      odds: u32,
      potFee: u64,
      regionWinChips: u64,
      playerCount: count,
      players: list('playerCount', { uid: u32, seatId: u8, winChips: i64 }),
    }),
    playerCount: count,
    players: list('playerCount', { uid: u32, seatId: u8, winChips: i64, userChips: purse }),
    ...habits,
  }),
  EVT_BROADCAST_REPEAT_BET_FAIL: packet('EVT_BROADCAST_REPEAT_BET_FAIL', 0x2011, failure),
  EVT_USER_TABLE_BROADCAST: packet('EVT_USER_TABLE_BROADCAST', 0x2012, message),
  /** New bets of those who have no seat. */
  EVT_BROADCAST_LOOKER_BETTED: packet('EVT_BROADCAST_LOOKER_BETTED', 0x2014, {
    regionCount: count,
    regions: list('regionCount', { regionId: u8, betChips: u64, totalBetChips: u64 }),
  }),
  EVT_BROADCAST_START_BET: packet('EVT_BROADCAST_START_BET', 0x2016, {
    betTime: u8,
    betLevelCount: count,
    betLevels: list('betLevelCount', u64),
  }),
  /** What the winners paid into the jackpot, and what it holds now. */
  EVT_DICE_BROADCAST_GAME_POT_FEE: packet('EVT_DICE_BROADCAST_GAME_POT_FEE', 0x2018, {
    potCount: count,
    pots: list('potCount', { regionId: u8, potchips: i64 }),
    potchips: i64,
  }),
  /** The jackpot has opened. */
  EVT_DICE_BROADCAST_GAME_GET_POT: packet('EVT_DICE_BROADCAST_GAME_GET_POT', 0x201a, {
    potChips: i64,
    regionIdCount: count,
    regions: list('regionIdCount', { regionid: u8 }),
    winChips: u64,
    lookerWinChips: u64,
    potCount: count,
    pots: list('potCount', { uid: u32, winChips: u64, userChips: purse }),
    maxWinPlayerCount: count,
    maxWinPlayers: list('maxWinPlayerCount', { uid: u32, winChips: u64, pic: text, userName: text, gender: text }),
  }),
  EVT_SVR_HOME_FORE_FAIL: packet('EVT_SVR_HOME_FORE_FAIL', 0x2029, failure),
  EVT_SYS_TABLE_BROADCAST: packet('EVT_SYS_TABLE_BROADCAST', 0x2210, { tid: u32, msg: text }),
} as const;

/** The same packets under the names that all tables have for them. */
export const diceHundredTablePackets = {
  ...DiceHundredProtocol,
  EVT_CLI_LOGIN: DiceHundredProtocol.EVT_CLI_REQ_LOGIN,
  EVT_CLI_LOGOUT: DiceHundredProtocol.EVT_CLI_REQ_LOGOUT,
  EVT_CLI_HOME_FORE: DiceHundredProtocol.EVT_CLI_REQ_HOME_FORE,
  EVT_BROADCAST_LOGOUT_SUCC: DiceHundredProtocol.EVT_SVR_LOGOUT_SUCC,
  EVT_CLI_RAISE: DiceHundredProtocol.EVT_CLI_REQ_BET,
  EVT_CLI_REPETITION_RAISE: DiceHundredProtocol.EVT_CLI_REQ_BET_REPEAT,
  EVT_BROADCAST_LOOK_RAISE: DiceHundredProtocol.EVT_BROADCAST_LOOKER_BETTED,
  EVT_SVR_RAISE_FAIL: DiceHundredProtocol.EVT_BROADCAST_BETTED_FAIL,
  EVT_SVR_REPETITION_RAISE_FAIL: DiceHundredProtocol.EVT_BROADCAST_REPEAT_BET_FAIL,
} as const;
