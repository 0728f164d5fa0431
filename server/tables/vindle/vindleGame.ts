/*
 * Gives the shared TableGame what is particular to this game: its protocol, five seats to a table,
 * its room types, and VindleTable as the class of its tables.
 */
import { VindleProtocol } from '../../../src/protocol/games/vindle';
import { vindleRoomTypes } from '../../../src/protocol/games/vindleCodes';
import type { GameServiceFactory } from '../../contract';
import { TableGame } from '../TableGame';
import { VindleTable } from './VindleTable';

export const vindleGame: GameServiceFactory = (world) =>
  new TableGame(world, {
    gameType: 'vindle',
    protocol: VindleProtocol,
    seatCount: 5,
    company: [3, 4],
    givesSeats: true,
    roomTypes: vindleRoomTypes,
    openTable: (world, options) => new VindleTable(world, options),
  });
