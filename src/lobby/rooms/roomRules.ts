import type { GameKey } from '../../core/games';
import { formatBigInt } from '../../shared/amounts';
import type { Room, RoomListReply } from './TableListInfo';

const LISTED = ['ludra', 'korrin', 'vindle', 'orvel'] as const satisfies readonly GameKey[];

/** Games with a room list in the lobby. */
export type ListedGame = (typeof LISTED)[number];

export function isListed(game: GameKey | undefined): game is ListedGame {
  return LISTED.some((listed) => listed === game);
}

export const ROOMS_SHOWN = 6;
const USUAL_RATE = 4;

/** What a hand at this room is about: at Orvel the entry amount, elsewhere the blind. */
export function stakeOf(game: ListedGame, room: Room): number {
  return game === 'orvel' ? room.minBuyin : room.blind;
}

/** The room to mark: the server's choice, else the highest stake that the player's chips carry. */
export function recommendedRoom(game: ListedGame, reply: RoomListReply, chips: number): Room | undefined {
  const rooms = roomsOf(reply);
  const chosen = reply.recommendedTableId;
  if (chosen !== undefined && chosen !== '' && Number(chosen) !== -1) return rooms[Number(chosen)];
  let best: Room | undefined;
  for (const room of rooms) {
    const needed = stakeOf(game, room) * (room.minBlindRate || USUAL_RATE);
    if (needed && needed <= chips && (!best || stakeOf(game, room) > stakeOf(game, best))) best = room;
  }
  return best;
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
