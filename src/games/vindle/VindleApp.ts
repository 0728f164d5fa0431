import { g } from '../../core/context';
import { DataBeanEvent, LobbyBeanEvent } from '../../core/events';
import type { PushMessage } from '../../core/records';
import { ErrorCode } from '../../protocol/errorCode';
import type { GameController } from '../../shell/GameApp';
import type { VindleSnapshot } from './VindleBeanEvent';

const USUAL_KICK_ODDS = 5;

/** What a player must own to stay at a table. */
const leastChips = ({ blind, notEnoughKickOdds }: VindleSnapshot): number =>
  blind * (notEnoughKickOdds || USUAL_KICK_ODDS);

/** What Vindle alone has beside its tables: the one where new players learn it, and help for who has lost everything. */
export class VindleApp implements GameController {
  init(): void {
    const { eventCenter } = g;
    eventCenter.on(LobbyBeanEvent.EVT_ENTER_VINDLE_GUIDE_SCENE, () => g.tableRoad.visitLesson(), this);
    eventCenter.on(LobbyBeanEvent.EVT_QUIT_TO_LOBBY, this.onQuit, this);
    eventCenter.on(DataBeanEvent.EVT_BANKRUPT_BROADCAST, this.onBroadcastBankrupt, this);
  }

  private onQuit(): void {
    if (g.isVindleRoomGuide) g.isLogoutFromVindleRoomGuide = true;
  }

  /** Told at the table and offered in the lobby. */
  private onBroadcastBankrupt(offer: PushMessage): void {
    g.bankruptData = offer;
  }
}

/** Why a Vindle table has sent the player away, as far as no other table says the same. */
export function explainVindleLogout(reason: number): boolean {
  const table = g.vindleLoginResponse;
  if (reason === ErrorCode.LOGOUT_NOT_ENOUGH && table) g.vindleNotEnoughChipsKicked = leastChips(table);
  else if (reason === ErrorCode.LOGOUT_DUPLICATED) g.tell('common.loginDublicated');
  else if (reason === ErrorCode.LOGOUT_OFFLINE_TIMEOUT) g.tell('table.logoutOfflineTimeout');
  else return false;
  return true;
}
