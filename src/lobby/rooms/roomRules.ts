import type { GameKey } from '../../core/games';
import { gameFacts } from '../../protocol/gameFacts';
import { roomFor } from '../../protocol/roomFor';
import { formatBigInt } from '../../shared/amounts';
import type { Room, RoomListReply } from './TableListInfo';

const LISTED = ['ludra', 'korrin', 'vindle', 'orvel'] as const satisfies readonly GameKey[];

/** Games with a room list in the lobby. */
export type ListedGame = (typeof LISTED)[number];

export function isListed(game: GameKey | undefined): game is ListedGame {
  return LISTED.some((listed) => listed === game);
}

export const ROOMS_SHOWN = 6;

/** What a hand at this room is about. */
export function stakeOf(game: ListedGame, room: Room): number {
  return room[gameFacts[game].stake];
}

/** The room to mark: the server's choice, else the highest stake that the player's chips carry. */
export function recommendedRoom(game: ListedGame, reply: RoomListReply, chips: number): Room | undefined {
  const rooms = roomsOf(reply);
  const chosen = reply.recommendedTableId;
  if (chosen !== undefined && chosen !== '' && Number(chosen) !== -1) return rooms[Number(chosen)];
  return roomFor(gameFacts[game], rooms, chips);
}

/** Only the first level's rooms are listed. */
export function roomsOf(reply: RoomListReply): Room[] {
  return (reply.online[0]?.info ?? []).slice(0, ROOMS_SHOWN);
}

/** The second line of a room: what one needs, or may bring. */
export function roomTerms(game: ListedGame, room: Room, texts: { least: string; most: string }): string {
  if (game === 'orvel') return `SB/BB ${formatBigInt(room.smallBlind)}/${formatBigInt(room.bigBlind)}`;
  if (game === 'korrin') return texts.most.replace('{}', formatBigInt(room.maxBuyin));
  return texts.least.replace('{}', formatBigInt(room.forbiddenPlayChips));
}
