/*
 * Offers a table game of type 'zq' over `LudraProtocol`, with four seats; each table is a
 * `LudraTable` in the given world.
 */
import { LudraProtocol } from '../../../src/protocol/games/ludra';
import type { GameServiceFactory } from '../../contract';
import { TableGame } from '../TableGame';
import { LudraTable } from './LudraTable';

export const ludraGame: GameServiceFactory = (world) =>
  new TableGame(world, {
    gameType: 'zq',
    protocol: LudraProtocol,
    seatCount: 4,
    company: [3, 4],
    openTable: (world, options) => new LudraTable(world, options),
  });
