import { gameFacts, type SeatedGame } from '../../protocol/gameFacts';
import { roomFor } from '../../protocol/roomFor';
import { formatBigInt } from '../../shared/amounts';
import type { Room, RoomListReply } from './TableListInfo';

export const ROOMS_SHOWN = 6;

/** What a hand at this room is about. */
export function stakeOf(game: SeatedGame, room: Room): number {
  return room[gameFacts[game].stake];
}

/** The room to mark: the server's choice, else the highest stake that the player's chips carry. */
export function recommendedRoom(game: SeatedGame, reply: RoomListReply, chips: number): Room | undefined {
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
export function roomTerms(game: SeatedGame, room: Room, texts: { least: string; most: string }): string {
  if (game === 'orvel') return `SB/BB ${formatBigInt(room.smallBlind)}/${formatBigInt(room.bigBlind)}`;
  if (game === 'korrin') return texts.most.replace('{}', formatBigInt(room.maxBuyin));
  return texts.least.replace('{}', formatBigInt(room.forbiddenPlayChips));
}
