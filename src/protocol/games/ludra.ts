/*
 * Describes the packets of the Ludra table, where tiles are laid at either end of a chain. A
 * snapshot gives the whole table to somebody who logs in; afterwards the turn, discard and pass
 * broadcasts tell what changes, and a discard sends the complete chain again. Fields are listed in
 * wire order, and each condition or list refers to a field before it in the same record. Small
 * shared pieces keep the chain, the tracker of seen numbers and the seats the same across packets.
 */
import { LineEnd } from '../../shared/domino';
import { checked, count, i64, list, purse, seatAmong, text, u8, u16, u32, u64, when } from '../fields';
import { type PacketRecord, packet } from '../packet';
import { changeTable, chips, failure, person, tablePackets, trust } from './tablePackets';
import { pips, tile } from './tile';

/**
 * Records count seats from 0 and the wire from 1: the first seat travels as 1 and seat 3 as 4.
 * Unlike at the Korrin table, the sit-down request uses this field too, so callers give the seat
 * as records have it.
 */
const seat = seatAmong(4);

/** What a snapshot says of a player: not in the hand, in it, on turn. */
export const LudraPlayStatus = { NONE: 0, LOOK_ON: 1, WAITING: 2, SPEAKING: 3 } as const;

/**
 * LOOK_ON is 1 here and passes, while in Korrin's codes it is 0 and ends the player's record. Only
 * NONE leaves out cardCount and isSelf, and with them the tiles. Suggested tiles need isSelf 1 and
 * SPEAKING together.
 */
const isIn = (playStatus: number) => playStatus > 0;
/**
 * With a count of 0 the guarded list is missing from the record instead of being empty, so code
 * that uses it has to expect undefined. An unguarded list, such as `players` in the snapshot,
 * comes as an empty array. passPlayers has no count of its own: it relies on playerCount and must
 * have as many entries as `players`.
 */
const isThere = (length: number) => length > 0;

/**
 * Both the request to lay a tile and the tiles of the chain use this, so a position means the same
 * in each. No substitute value is given here, in contrast to endOdds, which names 1 for odds
 * outside 1 to 5.
 */
const end = checked(u8, (pos) => pos === LineEnd.HEAD || pos === LineEnd.TAIL);

/** A tile of the chain: its pips towards the head and the tail, and the end at which it was laid. */
const chainTile = { card: tile, head: pips, tail: pips, pos: end };

/** How many tiles with a number have been seen. */
const seenPips = { cardTaem: pips, cardCount: u8 };

/**
 * Spread into the snapshot, the game start and the discard, so its fields lie beside those of the
 * packet. They can't be moved into an object of their own without changing the records, and the
 * count has to stay directly available to the list. Watch a similar name: passCardCounts is a
 * count in the pass broadcast but a list of players in the snapshot.
 */
const tracker = {
  computeCardCount: count,
  computeCardCounts: when('computeCardCount', isThere, list('computeCardCount', seenPips)),
};

/** Bodies of the Ludra table. An answer's id is its request's plus 0x1000, a refusal's one more. */
export const LudraProtocol = {
  ...tablePackets(seat),
  EVT_CLI_SIT_DOWN: packet('EVT_CLI_SIT_DOWN', 0x1002, { seatId: seat }),
  EVT_CLI_DISCARD: packet('EVT_CLI_DISCARD', 0x1014, { card: tile, cardPos: end }),
  EVT_CLI_CHANGE_TABLE: packet('EVT_CLI_CHANGE_TABLE', 0x1020, changeTable),
  EVT_CLI_CANCEL_TRUST: packet('EVT_CLI_CANCEL_TRUST', 0x1022, {}),
  EVT_CLI_HOME_FORE: packet('EVT_CLI_HOME_FORE', 0x1024, { loginKey: text }),

  EVT_SVR_LOGIN_SUCC: packet('EVT_SVR_LOGIN_SUCC', 0x2000, {
    classId: u32,
    tid: u32,
    tableType: u8,
    tableLevel: u8,
    maxSeat: u8,
    minBuyIn: u64,
    blind: u64,
    bankerSeatId: seat,
    speakTime: u8,
    discardTime: u8,
    startCardCount: u8,
    leftCardCount: u8,
    pot: u64,
    playerCount: count,
    players: list('playerCount', {
      ...person,
      seatId: seat,
      ...chips,
      playStatus: u8,
      cardCount: when('playStatus', isIn, count),
      isSelf: when('playStatus', isIn, u8),
      cards: when('isSelf', 1, list('cardCount', tile)),
      suggestCardCount: when('isSelf', 1, when('playStatus', LudraPlayStatus.SPEAKING, count)),
      suggestCard: when('isSelf', 1, when('playStatus', LudraPlayStatus.SPEAKING, list('suggestCardCount', tile))),
    }),
    outCardCount: count,
    outCards: when('outCardCount', isThere, list('outCardCount', chainTile)),
    ...tracker,
    /** Passes of each player in this hand. */
    passPlayers: when('playerCount', isThere, list('playerCount', { uid: u32, passCount: u8 })),
    /** Server time at which the turn began, and at which the request was answered. */
    timeStamp: u64,
    syncTimeStamp: u64,
    /** The numbers each player has passed on. */
    passCardCounts: when(
      'playerCount',
      isThere,
      list('playerCount', { uid: u32, count, cardTaem: list('count', pips) }),
    ),
  }),
  EVT_SVR_STAND_UP_FAIL: packet('EVT_SVR_STAND_UP_FAIL', 0x2005, failure),
  EVT_SVR_LOGOUT_FAIL: packet('EVT_SVR_LOGOUT_FAIL', 0x2007, { errorCode: u16, errMsg: text }),
  EVT_BROADCAST_GAME_TO_START: packet('EVT_BROADCAST_GAME_TO_START', 0x2008, { countdown: u8 }),
  EVT_BROADCAST_GAME_START: packet('EVT_BROADCAST_GAME_START', 0x2010, {
    handId: text,
    bankerSeatId: seat,
    blind: u64,
    pot: u64,
    leftCardCount: u8,
    playerCount: count,
    players: list('playerCount', {
      uid: u32,
      seatId: seat,
      ...chips,
      cardCount: count,
      isSelf: u8,
      cards: when('isSelf', 1, list('cardCount', tile)),
    }),
    ...tracker,
  }),
  EVT_BROADCAST_SPEAK: packet('EVT_BROADCAST_SPEAK', 0x2012, {
    uid: u32,
    seatId: seat,
    isSelf: u8,
    suggestCardCount: when('isSelf', 1, count),
    /** Own tiles that fit; none when the player has to pass. */
    suggestCards: when('isSelf', 1, list('suggestCardCount', tile)),
    timeStamp: u64,
  }),
  EVT_BROADCAST_DISCARD: packet('EVT_BROADCAST_DISCARD', 0x2014, {
    uid: u32,
    seatId: seat,
    card: tile,
    cardPos: end,
    ...chips,
    cardCount: count,
    isSelf: u8,
    selfCards: when('isSelf', 1, list('cardCount', tile)),
    outCardCount: count,
    outCards: list('outCardCount', chainTile),
    ...tracker,
  }),
  EVT_BROADCAST_PASS: packet('EVT_BROADCAST_PASS', 0x2016, {
    uid: u32,
    seatId: seat,
    ...chips,
    uidWin: u32,
    seatIdWin: seat,
    seatChipsWin: u64,
    userChipsWin: purse,
    deltaChips: i64,
    passCount: u8,
    passCardCounts: count,
    cardTaem: when('passCardCounts', isThere, list('passCardCounts', pips)),
  }),
  EVT_BROADCAST_GAME_OVER: packet('EVT_BROADCAST_GAME_OVER', 0x2018, {
    endOdds: checked(u8, (odds) => odds >= 1 && odds <= 5, 1),
    winnerUid: u32,
    playerCount: count,
    players: when(
      'playerCount',
      isThere,
      list('playerCount', {
        uid: u32,
        userName: text,
        gender: text,
        pic: text,
        seatId: seat,
        ...chips,
        deltaChips: i64,
        deltaExp: u8,
        cardsTaem: u8,
        cardCount: count,
        cards: when('cardCount', isThere, list('cardCount', tile)),
      }),
    ),
    passPlayers: when('playerCount', isThere, list('playerCount', { uid: u32, passCount: u8 })),
  }),
  EVT_BROADCAST_TRUST: packet('EVT_BROADCAST_TRUST', 0x2022, trust(seat)),
  EVT_SVR_HOME_FORE_FAIL: packet('EVT_SVR_HOME_FORE_FAIL', 0x2025, failure),
};

/**
 * Derived from the packet's fields, so a change to the snapshot's description reaches the users of
 * this type without a second declaration.
 */
export type LudraSnapshot = PacketRecord<typeof LudraProtocol.EVT_SVR_LOGIN_SUCC>;
