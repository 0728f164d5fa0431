import { tableTypes } from '../gameFacts';

/** What a seated player is doing. */
export const VindlePlayerStatus = {
  NON_PLAY: 1,
  WAIT_FOR_SPEAKING: 2,
  /** It is his turn to open, take or call. */
  TAKING_CARD: 3,
  /** He has taken a card and owes one. */
  PLAYING_CARD: 4,
  WIN: 6,
  LOST: 7,
} as const;
export type VindlePlayerStatus = (typeof VindlePlayerStatus)[keyof typeof VindlePlayerStatus];

export const VindleRoomDef = {
  /** As tables name themselves; room lists number them their own way. */
  TableType: { VINDLE_NORMAL: 1, VINDLE_ODDS: 2 },
  resultType: { VINDLE_NO_PUNISH: 0, VINDLE_LOST: 1, VINDLE_WIN: 2 },
  /** Kinds of hands that win at the deal; the higher code wins. */
  cardType: {
    VINDLE_STRAIGHT_FLUSH: 90,
    VINDLE_4_OF_A_KIND: 80,
    VINDLE_FULL_HOUSE: 60,
    VINDLE_FLUSH: 50,
    VINDLE_STRAIGHT: 40,
    VINDLE_3_OF_A_KIND: 30,
    /** None: the points count. */
    VINDLE_TAEM: 0,
  },
  gameoverType: {
    /** Somebody showed his hand. */
    VINDLE_OPEN: 1,
    /** Somebody's discard let the next player throw all he had. */
    VINDLE_FOLLOW_DRAW: 2,
    /** Somebody took a card and could throw everything. */
    VINDLE_SELF_DRAW: 3,
    /** The deck is empty. */
    VINDLE_ALL_DRAW: 4,
  },
} as const;

export type VindleCardType = (typeof VindleRoomDef.cardType)[keyof typeof VindleRoomDef.cardType];
export type VindleGameoverType = (typeof VindleRoomDef.gameoverType)[keyof typeof VindleRoomDef.gameoverType];

/** The same kinds of table as room lists number them. */
export const vindleRoomTypes: Readonly<Record<number, number>> = {
  [VindleRoomDef.TableType.VINDLE_NORMAL]: tableTypes.VINDLE_NORMAL,
  [VindleRoomDef.TableType.VINDLE_ODDS]: tableTypes.VINDLE_DOUBLE,
};
