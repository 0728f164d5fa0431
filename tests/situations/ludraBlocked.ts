/*
 * Ends a hand in progress with a made-up game-over message built from the seated players.
 */
import { g } from '../../src/core/context';
import { LudraBeanEvent } from '../../src/games/ludra/LudraBeanEvent';
import type { World } from '../harness/World';
import { show as showMid } from './ludraMid';

export const at = 3.4;

/** Nobody can go on: everybody shows what he still holds. */
export async function show(app: World): Promise<void> {
  await showMid(app);
  // With four players the changes cancel out: one wins 750,000,000 and three lose 250,000,000
  // each. The slice shows 3, 4, 5 and again 5 tiles, as only five exist.
  const players = g.ludraLoginResponse!.sitDownPlayers!.map((player, i) => ({
    ...player,
    pic: player.pic ?? '',
    userChips: player.seatChips,
    deltaChips: i === 1 ? 750_000_000 : -250_000_000,
    deltaExp: 1,
    cardsTaem: 3,
    cardCount: 5,
    cards: [0x01, 0x23, 0x45, 0x66, 0x00].slice(0, 3 + i),
  }));
  const winnerUid = players[1]!.uid;
  g.eventCenter.emit(LudraBeanEvent.EVT_BROADCAST_GAME_OVER, { endOdds: 1, winnerUid, playerCount: 4, players });
}
