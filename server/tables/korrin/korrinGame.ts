import { KorrinProtocol } from '../../../src/protocol/games/korrin';
import type { GameServiceFactory } from '../../contract';
import { TableGame } from '../TableGame';
import { KorrinTable } from './KorrinTable';

export const korrinGame: GameServiceFactory = (world) =>
  new TableGame(world, {
    gameType: 'korrin',
    protocol: KorrinProtocol,
    seatCount: 7,
    company: [4, 6],
    openTable: (world, options) => new KorrinTable(world, options),
  });
