import { OrvelProtocol } from '../../../src/protocol/games/orvel';
import type { GameServiceFactory } from '../../contract';
import { TableGame } from '../TableGame';
import { OrvelTable } from './OrvelTable';

export const orvelGame: GameServiceFactory = (world) =>
  new TableGame(world, {
    gameType: 'orvel',
    protocol: OrvelProtocol,
    seatCount: 7,
    company: [4, 6],
    openTable: (world, options) => new OrvelTable(world, options),
  });
