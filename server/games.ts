import type { GameServiceFactory } from './contract';
import { diceHundredGame, korrinHundredGame } from './tables/hundred/hundredGames';
import { korrinGame } from './tables/korrin/korrinGame';
import { ludraGame } from './tables/ludra/ludraGame';
import { orvelGame } from './tables/orvel/orvelGame';
import { vindleGame } from './tables/vindle/vindleGame';

/** The games that have tables. */
export const gameServices: readonly GameServiceFactory[] = [
  ludraGame,
  korrinGame,
  orvelGame,
  vindleGame,
  korrinHundredGame,
  diceHundredGame,
];
