import { diceHundredTablePackets } from '../../../src/protocol/games/diceHundred';
import { korrinHundredTablePackets } from '../../../src/protocol/games/korrinHundred';
import type { GameServiceFactory } from '../../contract';
import { DiceHundredTable } from './DiceHundredTable';
import { HundredGame } from './HundredGame';
import { KorrinHundredTable } from './KorrinHundredTable';

export const korrinHundredGame: GameServiceFactory = (world) =>
  new HundredGame(world, {
    gameType: 'korrinHundred',
    protocol: korrinHundredTablePackets,
    places: 7,
    openTable: (world, options) => new KorrinHundredTable(world, options),
  });

export const diceHundredGame: GameServiceFactory = (world) =>
  new HundredGame(world, {
    gameType: 'hundredHilo',
    protocol: diceHundredTablePackets,
    places: 8,
    openTable: (world, options) => new DiceHundredTable(world, options),
  });
