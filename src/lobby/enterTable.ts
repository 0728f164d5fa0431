import { g } from '../core/context';
import { type GameKey, gameOfServerKey, games } from '../core/games';
import type { EnterRecord, OnlineRecord } from '../core/records';

/** Off to a table: the game's own controller hears it and connects. */
export function enterTable(game: GameKey, record: EnterRecord): void {
  g.ui.showSceneLoading({ isEnterGameScene: true });
  g.eventCenter.emit(games[game].enterEvent, record);
}

/** Back to the seat that the player still holds. */
export function returnToTable({ svrType, ip, port, tid, classId, isSitDown }: OnlineRecord): void {
  g.ui.showSceneLoading({ isEnterGameScene: true });
  const game = gameOfServerKey(svrType) ?? games.ludra;
  g.eventCenter.emit(game.enterEvent as typeof games.ludra.enterEvent, { ip, port, tid, classId, autoSit: isSitDown });
}
