import { g } from '../../core/context';
import { type GameDescription, games } from '../../core/games';
import { ErrorCode } from '../../protocol/errorCode';

/** Why the server has sent the own player away. The lobby tells the reasons that are left as marks. */
export function explainLogout(reason: number, game: GameDescription): void {
  if (reason === ErrorCode.LOGOUT_ERROR) g.tell('table.logoutUnknownError');
  else if (reason === ErrorCode.LOGOUT_NOT_ENOUGH && game === games.ludra) g.tell('table.notEnoughChipsKicked');
  else if (reason === ErrorCode.LOGOUT_LOCK) g.isUserLocked = true;
  else if (reason === ErrorCode.LOGOUT_TIMEOUT_OP) g.noOperateForLongTime = true;
  else if (reason === ErrorCode.LOGOUT_SVR_UPDATE) {
    g.serverUpdate = true;
    g.dataBean.getServerInfo(game.serverKey);
  }
}
