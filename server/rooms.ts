import { GameProtocol } from '../src/protocol';
import type { RoomInfo } from './contract';

/** Game ids of the packet head by the games' names in web requests. */
export const GAME_IDS = {
  zq: GameProtocol.LUDRA,
  orvel: GameProtocol.ORVEL,
  korrin: GameProtocol.KORRIN,
  vindle: GameProtocol.VINDLE,
  korrinHundred: GameProtocol.KORRIN_HUNDRED,
  hundredHilo: GameProtocol.DICE_HUNDRED,
} as const;

export type GameType = keyof typeof GAME_IDS;

export type Room = Omit<RoomInfo, 'online'>;

/** Stakes of the six rooms of a list, from the first evening's to the big players'. */
const STAKES = [500, 2_000, 10_000, 50_000, 250_000, 1_000_000];
/** Where one hand can cost many times the stake. */
const DOUBLE_STAKES = [100, 500, 2_000, 10_000, 50_000, 250_000];

/** Rooms where the stake is paid from the purse at the end of a hand: whoever sits must be able to lose `needed` stakes. */
const purseRooms = (tableType: number, stakes: number[], needed: number): Room[] =>
  stakes.map((blind, i) => ({
    classId: tableType * 100 + i + 1,
    tableType,
    blind,
    smallBlind: blind / 2,
    bigBlind: blind,
    minBuyin: blind * needed,
    maxBuyin: blind * needed * 10,
    forbiddenPlayChips: blind * needed,
    minBlindRate: needed * 2,
  }));

/** Rooms where players buy chips for the table: `least` to `most` stakes. */
const buyinRooms = (tableType: number, least: number, most: number, minBlindRate: number): Room[] =>
  STAKES.map((blind, i) => ({
    classId: tableType * 100 + i + 1,
    tableType,
    blind,
    smallBlind: blind / 2,
    bigBlind: blind,
    minBuyin: blind * least,
    maxBuyin: blind * most,
    forbiddenPlayChips: blind * least,
    minBlindRate,
  }));

/** Where everybody bets against the bank. New players begin at the smallest chips. */
const hundredRooms = (tableType: number, stakes: number[]): Room[] =>
  purseRooms(tableType, stakes, 50).map((room) => ({ ...room, minBlindRate: 400 }));

/** Every room of every game. A room's `classId` is the same all over the operator. */
export const ROOMS: Record<GameType, readonly Room[]> = {
  zq: [...purseRooms(19, STAKES, 10), ...purseRooms(23, DOUBLE_STAKES, 60)],
  vindle: [...purseRooms(25, STAKES, 15), ...purseRooms(26, DOUBLE_STAKES, 100)],
  korrin: buyinRooms(20, 10, 100, 100),
  orvel: buyinRooms(24, 20, 200, 200),
  korrinHundred: hundredRooms(27, [1_000, 10_000, 100_000]),
  hundredHilo: hundredRooms(28, [1_000]),
};

export function isGameType(name: string): name is GameType {
  return Object.hasOwn(ROOMS, name);
}

/** Without a table type the rooms of all types. */
export function roomsOf(gameType: GameType, tableType = 0): readonly Room[] {
  return ROOMS[gameType].filter((room) => !tableType || room.tableType === tableType);
}

export function roomOf(gameType: GameType, classId: number): Room | undefined {
  return ROOMS[gameType].find((room) => room.classId === classId);
}

const GUIDED_GAMES: GameType[] = ['zq', 'orvel', 'korrin', 'vindle'];

/** What the cheapest room of each game asks for. Who has less can't play it. */
export const LEAST_CHIPS: Readonly<Record<string, number>> = Object.fromEntries(
  GUIDED_GAMES.map((game) => [game, Math.min(...roomsOf(game).map((room) => room.forbiddenPlayChips))]),
);
