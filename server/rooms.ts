import { GameProtocol } from '../src/protocol';

/** Game ids of the packet head by the games' names in web requests. */
export const GAME_IDS = {
  zq: GameProtocol.LUDRA,
  orvel: GameProtocol.ORVEL,
  korrin: GameProtocol.KORRIN,
  vindle: GameProtocol.VINDLE,
  korrinHundred: GameProtocol.KORRIN_HUNDRED,
  hundredHilo: GameProtocol.DICE_HUNDRED,
} as const;

export type GameType = keyof typeof GAME_IDS;
