import type { GameServiceFactory } from './contract';
import { ludraGame } from './tables/ludra/ludraGame';

/** The games that have tables. */
export const gameServices: readonly GameServiceFactory[] = [ludraGame];
