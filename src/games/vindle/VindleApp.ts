import { g } from '../../core/context';
import { DataBeanEvent, LobbyBeanEvent, SocketBeanEvent } from '../../core/events';
import type { PushMessage } from '../../core/records';
import { ErrorCode } from '../../protocol/errorCode';
import { VindleRoomDef } from '../../protocol/games/vindleCodes';
import { TableApp, TOO_FEW_CHIPS } from '../../table/TableApp';
import { type LogoutRecord, VindleBeanEvent, vindleTableEvents } from './VindleBeanEvent';
import { leastChips } from './vindleDescription';

const { VINDLE_NORMAL } = VindleRoomDef.TableType;

/** The way to Vindle tables, and to the one without a server where new players learn the game. */
export class VindleApp extends TableApp {
  constructor() {
    super({
      game: 'vindle',
      events: vindleTableEvents,
      assets: 'vindle',
      tableType: () => g.vindleEnterRequest?.tableType || VINDLE_NORMAL,
      tooManyChips: 'table.tooMuchChipsKicked',
    });
  }

  override init(): void {
    super.init();
    g.eventCenter.on(SocketBeanEvent.EVT_CONNECT_BACKEND_FAILED, this.forgetQuickPlay, this);
    g.eventCenter.on(LobbyBeanEvent.EVT_ENTER_VINDLE_GUIDE_SCENE, this.onEnterVindleGuide, this);
    g.eventCenter.on(VindleBeanEvent.EVT_BROADCAST_LOGOUT, this.onLogout, this);
    g.eventCenter.on(DataBeanEvent.EVT_BANKRUPT_BROADCAST, this.onBroadcastBankrupt, this);
  }

  protected override onEntered(): void {
    g.isVindleRoomGuide = false;
    g.vindleNotEnoughChipsKicked = undefined;
    this.forgetQuickPlay();
  }

  /** Quick play asks for a table with odds first; who can't pay there is led to a normal one. */
  protected override triesAgain(errorCode: number): boolean {
    const asked = g.vindlePlayNowData;
    this.forgetQuickPlay();
    if (!asked || !TOO_FEW_CHIPS.includes(errorCode)) return false;
    g.eventCenter.emit(LobbyBeanEvent.EVT_ENTER_VINDLE, { ...asked, tableType: VINDLE_NORMAL });
    return true;
  }

  private forgetQuickPlay(): void {
    g.vindlePlayNowData = undefined;
  }

  private onEnterVindleGuide(): void {
    if (g.curScene !== 'Lobby') return;
    g.ui.showSceneLoading({ isEnterGameScene: true });
    g.isVindleRoomGuide = true;
    this.awaitQuit();
    this.openScene();
  }

  protected override onRequestLogout(): void {
    if (g.isVindleRoomGuide) g.isLogoutFromVindleRoomGuide = true;
    g.isVindleRoomGuide = false;
    super.onRequestLogout();
  }

  /** The lobby tells how many chips he was short of. */
  private onLogout({ uid, reason }: LogoutRecord): void {
    const table = g.vindleLoginResponse;
    if (uid !== g.user.uid || reason !== ErrorCode.LOGOUT_NOT_ENOUGH || !table) return;
    g.vindleNotEnoughChipsKicked = leastChips(table);
  }

  /** Told at the table and offered in the lobby; help says it all. */
  private onBroadcastBankrupt(offer: PushMessage): void {
    g.bankruptData = offer;
    if (offer['supportChips'] || offer['enableBankruptPaySet']) g.vindleNotEnoughChipsKicked = undefined;
  }
}
