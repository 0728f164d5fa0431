import { GameProtocol } from './GameProtocol';

/** Kinds of tables, as web requests, their replies and friends' whereabouts name them. */
export const tableTypes = {
  LUDRA_NORMAL: 19,
  KORRIN_NORMAL: 20,
  LUDRA_DOUBLE: 23,
  ORVEL_NORMAL: 24,
  VINDLE_NORMAL: 25,
  VINDLE_DOUBLE: 26,
  KORRIN_HUNDRED: 27,
  DICE_HUNDRED: 28,
} as const;

/**
 * What both ends know of each game: its id in the packet head, its name in web requests and in the user record's server
 * lists, the kinds of its tables, and what its rooms call the stake: the blind, or what one brings to the table.
 */
export const gameFacts = {
  ludra: {
    id: GameProtocol.LUDRA,
    serverKey: 'zq',
    tableTypes: [tableTypes.LUDRA_NORMAL, tableTypes.LUDRA_DOUBLE],
    stake: 'blind',
  },
  orvel: { id: GameProtocol.ORVEL, serverKey: 'orvel', tableTypes: [tableTypes.ORVEL_NORMAL], stake: 'minBuyin' },
  korrin: { id: GameProtocol.KORRIN, serverKey: 'korrin', tableTypes: [tableTypes.KORRIN_NORMAL], stake: 'blind' },
  vindle: {
    id: GameProtocol.VINDLE,
    serverKey: 'vindle',
    tableTypes: [tableTypes.VINDLE_NORMAL, tableTypes.VINDLE_DOUBLE],
    stake: 'blind',
  },
  korrinHundred: {
    id: GameProtocol.KORRIN_HUNDRED,
    serverKey: 'korrinHundred',
    tableTypes: [tableTypes.KORRIN_HUNDRED],
    stake: 'blind',
  },
  diceHundred: {
    id: GameProtocol.DICE_HUNDRED,
    serverKey: 'hundredHilo',
    tableTypes: [tableTypes.DICE_HUNDRED],
    stake: 'blind',
  },
} as const;

type Game = keyof typeof gameFacts;
/** Games whose players take chairs; the lobby lists their rooms. Those for a hundred players at one table are named so. */
export type SeatedGame = Exclude<Game, `${string}Hundred`>;

export const isSeated = (game: Game): game is SeatedGame => !game.endsWith('Hundred');
