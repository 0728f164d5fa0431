import { g } from '../../core/context';
import type { GameDescription } from '../../core/games';
import { ErrorCode } from '../../protocol/errorCode';
import { clock } from '../../shared/clock';

/** Why the server has sent the own player away. The lobby tells the reasons that are left as marks. */
export function explainLogout(reason: number, game: GameDescription): void {
  const wasSilent = reason === ErrorCode.LOGOUT_OFFLINE_TIMEOUT;
  if (reason === ErrorCode.LOGOUT_ERROR) g.tell('table.logoutUnknownError');
  else if (wasSilent && !wasAway()) g.tell('table.logoutOfflineTimeout');
  else if (reason === ErrorCode.LOGOUT_NOT_ENOUGH) g.tell('table.notEnoughChipsKicked');
  else if (reason === ErrorCode.LOGOUT_LOCK) g.isUserLocked = true;
  else if (wasSilent || reason === ErrorCode.LOGOUT_TIMEOUT_OP) g.noOperateForLongTime = true;
  else if (reason === ErrorCode.LOGOUT_SVR_UPDATE) {
    g.serverUpdate = true;
    g.dataBean.getServerInfo(game.serverKey);
  }
}

/** Whether the server hasn't heard of him because he looked at something else: he did so for longer than he is back. */
export const wasAway = (): boolean =>
  g.isBackGround || g.enterForeTime - g.enterBackTime > clock.now() - g.enterForeTime;
