/** The games' ids in the packet head. */
export const GameProtocol = {
  LUDRA: 20,
  KORRIN: 21,
  VINDLE: 22,
  KORRIN_HUNDRED: 23,
  ORVEL: 8,
  DICE_HUNDRED: 5,
} as const;

export type GameId = (typeof GameProtocol)[keyof typeof GameProtocol];
