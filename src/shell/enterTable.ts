import { g } from '../core/context';
import { type GameDescription, type GameKey, gameOfServerKey, games } from '../core/games';
import type { EnterRecord, OnlineRecord } from '../core/records';

/** Off to a table. */
export function enterTable(game: GameKey | GameDescription, record: EnterRecord): void {
  const { enterEvent } = typeof game === 'string' ? games[game] : game;
  g.eventCenter.emit(enterEvent as typeof games.ludra.enterEvent, record);
}

/** Back to the seat that the player still holds. */
export function returnToTable({ svrType, ip, port, tid, classId, isSitDown }: OnlineRecord): void {
  enterTable(gameOfServerKey(svrType) ?? 'ludra', { ip, port, tid, classId, autoSit: isSitDown });
}
