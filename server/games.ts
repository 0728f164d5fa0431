import type { GameServiceFactory } from './contract';
import type { GameType } from './rooms';
import { diceHundredGame, korrinHundredGame } from './tables/hundred/hundredGames';
import { korrinGame } from './tables/korrin/korrinGame';
import { ludraGame } from './tables/ludra/ludraGame';
import { orvelGame } from './tables/orvel/orvelGame';
import { vindleGame } from './tables/vindle/vindleGame';

/** The games that have tables. */
export const gameServices: Record<GameType, GameServiceFactory> = {
  zq: ludraGame,
  korrin: korrinGame('korrin'),
  orvel: orvelGame,
  vindle: vindleGame,
  korrinHundred: korrinHundredGame,
  hundredHilo: diceHundredGame,
};
