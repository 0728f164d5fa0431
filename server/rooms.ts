import { gameFacts, isSeated, tableTypes } from '../src/protocol/gameFacts';
import { roomFor } from '../src/protocol/roomFor';
import type { RoomInfo } from './contract';

type Facts = (typeof gameFacts)[keyof typeof gameFacts];

/** A game's name in web requests. */
export type GameType = Facts['serverKey'];

/** Game ids of the packet head. */
export const GAME_IDS = Object.fromEntries(Object.values(gameFacts).map(({ serverKey, id }) => [serverKey, id])) as {
  readonly [Game in Facts as Game['serverKey']]: Game['id'];
};

export type Room = Omit<RoomInfo, 'online'>;

/** The app's list of rooms has six places. */
type Stakes = [number, number?, number?, number?, number?, number?];

/** From the first evening's to the big players'. */
const STAKES = [500, 2_000, 10_000, 50_000, 250_000, 1_000_000] satisfies Stakes;
/** Where one hand can cost many times the stake. */
const DOUBLE_STAKES = [100, 500, 2_000, 10_000, 50_000, 250_000] satisfies Stakes;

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
    minBlindRate: needed * 5,
  }));

/** How often somebody should be able to sit down. */
const BUY_INS = 25;

/** Rooms where players buy chips for the table: `least` to `most` blinds. */
const buyinRooms = (tableType: number, least: number, most: number, stake: 'blind' | 'minBuyin'): Room[] =>
  STAKES.map((blind, i) => ({
    classId: tableType * 100 + i + 1,
    tableType,
    blind,
    smallBlind: blind / 2,
    bigBlind: blind,
    minBuyin: blind * least,
    maxBuyin: blind * most,
    forbiddenPlayChips: blind * least,
    minBlindRate: stake === 'blind' ? least * BUY_INS : BUY_INS,
  }));

/** Where everybody bets against the bank. New players begin at the smallest chips. */
const hundredRooms = (tableType: number, stakes: number[]): Room[] =>
  purseRooms(tableType, stakes, 50).map((room) => ({ ...room, minBlindRate: 400 }));

/** Every room of every game. A room's `classId` is the same all over the operator. */
export const ROOMS: Record<GameType, readonly Room[]> = {
  zq: [...purseRooms(tableTypes.LUDRA_NORMAL, STAKES, 10), ...purseRooms(tableTypes.LUDRA_DOUBLE, DOUBLE_STAKES, 60)],
  vindle: [
    ...purseRooms(tableTypes.VINDLE_NORMAL, STAKES, 15),
    ...purseRooms(tableTypes.VINDLE_DOUBLE, DOUBLE_STAKES, 100),
  ],
  korrin: buyinRooms(tableTypes.KORRIN_NORMAL, 10, 100, gameFacts.korrin.stake),
  orvel: buyinRooms(tableTypes.ORVEL_NORMAL, 20, 200, gameFacts.orvel.stake),
  korrinHundred: hundredRooms(tableTypes.KORRIN_HUNDRED, [1_000, 10_000, 100_000]),
  hundredHilo: hundredRooms(tableTypes.DICE_HUNDRED, [1_000]),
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

/** Where these chips suit best; who has fewer than any of the rooms asks for begins at the first. */
export function bestRoom(gameType: GameType, rooms: readonly Room[], chips: number): Room | undefined {
  const facts = Object.values(gameFacts).find(({ serverKey }) => serverKey === gameType)!;
  return roomFor(facts, rooms, chips) ?? rooms[0];
}

/** What the cheapest room of each game asks for. Who has less can't play it. */
export const LEAST_CHIPS: Readonly<Record<string, number>> = Object.fromEntries(
  (Object.keys(gameFacts) as (keyof typeof gameFacts)[]).filter(isSeated).map((game) => {
    const { serverKey } = gameFacts[game];
    return [serverKey, Math.min(...roomsOf(serverKey).map((room) => room.forbiddenPlayChips))];
  }),
);
