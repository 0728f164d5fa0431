/** What a hand is worth as a whole, as it travels with every hand; the higher code wins. */
export const KorrinCardType = {
  TYPE_SIX_DEVIL: 6,
  TYPE_TWIN: 5,
  TYPE_SMALL: 4,
  TYPE_BIG: 3,
  TYPE_DOUBLE: 2,
  TYPE_KARTU_BIASA: 1,
  TYPE_THREE_CARDS: 0,
} as const;
export type KorrinCardType = (typeof KorrinCardType)[keyof typeof KorrinCardType];

/** What a seated player is doing, as the snapshot tells it. */
export const KorrinPlayerStatus = {
  LOOK_ON: 0,
  NON_PLAY: 1,
  WAIT_FOR_SPEAK: 2,
  SPEAKING: 3,
  COMBO_CARD: 4,
  FOLD: 5,
} as const;
export type KorrinPlayerStatus = (typeof KorrinPlayerStatus)[keyof typeof KorrinPlayerStatus];

/** The three actions that share one packet. */
export const KorrinBetType = { CHECK: 0, CALL: 1, RAISE: 2 } as const;
export type KorrinBetType = (typeof KorrinBetType)[keyof typeof KorrinBetType];
