/*
 * Binds a game type first and the world later, so that one definition can serve several game
 * types; every table it opens is a KorrinTable with seven seats.
 */
import { KorrinProtocol } from '../../../src/protocol/games/korrin';
import type { GameServiceFactory } from '../../contract';
import type { GameType } from '../../rooms';
import { TableGame } from '../TableGame';
import { KorrinTable } from './KorrinTable';

/** The tables of a game of Korrin's kind. */
export const korrinGame =
  (gameType: GameType): GameServiceFactory =>
  (world) =>
    new TableGame(world, {
      gameType,
      protocol: KorrinProtocol,
      seatCount: 7,
      company: [4, 6],
      openTable: (world, options) => new KorrinTable(world, options),
    });
