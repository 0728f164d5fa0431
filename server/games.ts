import type { GameServiceFactory } from './contract';

/** The games that have tables. */
export const gameServices: readonly GameServiceFactory[] = [];
