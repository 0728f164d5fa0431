/** The kinds of hands of five cards; the higher code wins. */
export const OrvelCardType = {
  ROYAL_FLUSH: 90,
  STRAIGHT_FLUSH: 80,
  FOUR_OF_A_KIND: 70,
  FULL_HOUSE: 60,
  FLUSH: 50,
  STRAIGHT: 40,
  THREE_OF_A_KIND: 30,
  TWO_PAIRS: 20,
  PAIR: 10,
  HIGH_CARD: 0,
} as const;
export type OrvelCardType = (typeof OrvelCardType)[keyof typeof OrvelCardType];

/** How far the table's hand has come; each round of bets is named after what follows it. */
export const OrvelGameStatus = {
  GAME_STATE_FREE: 1,
  GAME_STATE_READY: 2,
  GAME_STATE_START: 3,
  GAME_STATE_HAND_BET: 4,
  GAME_STATE_DEAL_FLOP: 5,
  GAME_STATE_TURN_BET: 6,
  GAME_STATE_DEAL_TURN: 7,
  GAME_STATE_RIVER_BET: 8,
  GAME_STATE_DEAL_RIVER: 9,
  GAME_STATE_SHOW_HAND_BET: 10,
  GAME_STATE_SHOW_HAND: 11,
  GAME_STATE_OVER: 12,
} as const;
export type OrvelGameStatus = (typeof OrvelGameStatus)[keyof typeof OrvelGameStatus];

/** What a seated player is doing, or did last in this round of bets. */
export const OrvelPlayerStatus = {
  NON_PLAY: 1,
  WAIT_FOR_SPEAK: 2,
  SPEAKING: 3,
  CHECK: 5,
  CALL: 6,
  RAISE: 7,
  ALLIN: 8,
  FOLD: 9,
  RESULT: 10,
  STAND: 12,
  SHOW_CARD: 13,
  GAME_OVER: 14,
} as const;
export type OrvelPlayerStatus = (typeof OrvelPlayerStatus)[keyof typeof OrvelPlayerStatus];

export const OrvelBetType = { RAISE: 1, ALLIN: 2 } as const;
export type OrvelBetType = (typeof OrvelBetType)[keyof typeof OrvelBetType];
