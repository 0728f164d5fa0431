import { g } from '../core/context';
import { DataBeanEvent, LobbyBeanEvent, SocketBeanEvent, TableBeanEvent } from '../core/events';
import type { GameController } from '../core/GameApp';
import { forgetTable, type GameDescription, type GameKey, games, loginResponseOf } from '../core/games';
import type { AssetGroupName } from '../core/LoaderManager';
import { fillPlain } from '../core/lang/fill';
import type { TextKey } from '../core/lang/textKeys';
import type { EnterRecord } from '../core/records';
import { director, loader } from '../engine';
import { ErrorCode } from '../protocol/errorCode';
import { pick } from '../shared/random';
import type { SwitchRecord } from './traffic/loginRecords';
import type { TableEventNames } from './traffic/tableTraffic';

/** What a game's controller needs to know beside the game's own row. */
export interface AppDescription {
  game: GameKey;
  /** The game's own table of event names. */
  events: TableEventNames;
  /** Brought in before the scene opens. */
  assets?: AssetGroupName;
  /** The kind of table to name in the login. */
  tableType?(): number | undefined;
  /** What he hears who is too rich for a room. */
  tooManyChips?: TextKey;
}

interface LoginFailure {
  errorCode: number;
  errMsg: string;
}

const TOO_FEW_FOR_ROOM = 10045;
const LEVEL_TOO_LOW = 10044;
const TOO_MANY_CHIPS: readonly number[] = [ErrorCode.ERR_OVERR_LIMIT, 10052];
export const TOO_FEW_CHIPS: readonly number[] = [ErrorCode.ERR_NOT_ENOUGH, ErrorCode.ERR_CHIPS_NEEDED];

/** Takes a player to the tables of one game and back to the lobby: server, link, login, scene. */
export class TableApp implements GameController {
  protected readonly game: GameDescription;
  private isLoggingIn = false;
  private hearsQuit = false;

  constructor(private readonly description: AppDescription) {
    this.game = games[description.game];
  }

  /** The player is at a table. */
  protected onEntered(): void {}

  /** A table refused him; a game may know another one that he can be led to instead. */
  protected triesAgain(_errorCode: number): boolean {
    return false;
  }

  init(): void {
    g.eventCenter.on(SocketBeanEvent.EVT_CONNECT_GAME_SUCCESS, this.onConnectGameSuccess, this);
    g.eventCenter.on(this.game.enterEvent, this.onEnterTable, this);
  }

  private onEnterTable(record?: EnterRecord): void {
    g.socketBean.setCurGame(this.description.game);
    const request = record?.ip ? record : this.withServer(record);
    if (!request) {
      this.giveUpEntering();
      return;
    }
    Object.assign(g, { [this.game.enterRequest]: request, [this.game.holder]: g[this.game.holder] ?? {} });
    loader.prepareScene(this.game.scene);
    if (g.proxy.connected) {
      g.eventCenter.emit(SocketBeanEvent.EVT_CONNECT_GAME, { host: request.ip!, port: Number(request.port) });
    }
  }

  private withServer(record?: EnterRecord): EnterRecord | undefined {
    const servers = g.user.gameSvr[this.game.serverKey] ?? [];
    return servers.length > 0 ? { ...record, ...pick(servers) } : undefined;
  }

  /** No server is known: the next try may find one. */
  private giveUpEntering(): void {
    Object.assign(g, { [this.game.enterRequest]: undefined });
    g.ui.hideSceneLoading();
    g.ui.showTopTip(g.lang.getContent('common.badNetworkForLoging'));
    g.dataBean.getServerInfo(this.game.serverKey);
  }

  /** A link opened: to a new table, or again to the one that is being played at. */
  private onConnectGameSuccess(): void {
    g.enterForegroundFlag = false;
    if (g[this.game.enterRequest]) this.loginTable(g[this.game.enterRequest]!);
    else if (loginResponseOf(this.game)) g.eventCenter.emit(TableBeanEvent.RECONNECT_REQUEST);
  }

  private loginTable(request: EnterRecord): void {
    const { tid, classId, autoSit, systemSelect, ip, port } = request;
    const { events, tableType } = this.description;
    const login = { tid, classId, autoSit, systemSelect, ip: ip!, port: Number(port), tableType: tableType?.() ?? 0 };
    this.listenToLogin(true);
    g[this.game.holder]!.loginRequest = login;
    const change = g.switchTableParams;
    g.switchTableParams = undefined;
    const { EVT_CLI_REQUEST_CHANGE_TABLE: changeTable } = events;
    if (change && changeTable) g.eventCenter.emit(changeTable, change as never);
    else g.eventCenter.emit(events.EVT_CLI_REQUEST_LOGIN, login as never);
  }

  private listenToLogin(isOn: boolean): void {
    if (isOn === this.isLoggingIn) return;
    this.isLoggingIn = isOn;
    const { EVT_SVR_LOGIN_SUCCESS: success, EVT_SVR_LOGIN_FAIL: failure } = this.description.events;
    if (isOn) {
      g.eventCenter.on(success, this.onTableLoginSuccess as () => void, this);
      g.eventCenter.on(failure, this.onTableLoginFail as () => void, this);
    } else {
      g.eventCenter.off(success, this);
      g.eventCenter.off(failure, this);
    }
  }

  private onTableLoginSuccess(snapshot: object): void {
    Object.assign(g, { [this.game.loginResponse]: snapshot, [this.game.enterRequest]: undefined });
    this.onEntered();
    if (g.curScene !== this.game.scene) {
      if (!g.isSwitchingTable) this.openScene();
    } else g.ui.hideSceneLoading();
    this.listenToLogin(false);
    this.awaitQuit();
  }

  protected awaitQuit(): void {
    if (this.hearsQuit) return;
    this.hearsQuit = true;
    g.eventCenter.on(LobbyBeanEvent.EVT_QUIT_TO_LOBBY, this.onRequestLogout, this);
  }

  protected openScene(): void {
    const open = () => {
      g.lastScene = 'Lobby';
      director.loadScene(this.game.scene);
    };
    const { assets } = this.description;
    director.preloadScene(this.game.scene, () => (assets ? g.loader.preloadAssert(assets, open) : open()));
  }

  private onTableLoginFail(failure: LoginFailure): void {
    Object.assign(g, { [this.game.enterRequest]: undefined });
    this.listenToLogin(false);
    g.dataBean.getServerInfo(this.game.serverKey);
    if (this.triesAgain(failure.errorCode)) return;
    g.ui.hideSceneLoading();
    this.explain(failure);
  }

  private explain({ errorCode, errMsg }: LoginFailure): void {
    const tip = (text: string) => g.ui.showTopTip(text);
    const { lang } = g;
    const { tooManyChips = 'tableList.chipsNimiety' } = this.description;
    if (errorCode === TOO_FEW_FOR_ROOM || (errorCode === ErrorCode.ERR_NOT_ENOUGH && Number(errMsg))) {
      tip(fillPlain(lang.getContent('table.chipsNotLimit'), { chips: g.func.formatBigInt(Number(errMsg)) }));
    } else if (TOO_FEW_CHIPS.includes(errorCode)) tip(lang.getContent('common.notEnoughChips'));
    else if (errorCode === ErrorCode.ERR_FORBIDDEN) tip(lang.getContent('table.loginKicked'));
    else if (errorCode === ErrorCode.ERR_NOT_FOUND) tip(lang.getContent('tableList.searchTableFailed'));
    else if (TOO_MANY_CHIPS.includes(errorCode)) tip(lang.getContent(tooManyChips));
    else if (errorCode === ErrorCode.ERR_EXIST) g.dataBean.getUserOnlineInfo();
    else if (errorCode === LEVEL_TOO_LOW) tip(fillPlain(lang.getContent('table.levelNot'), { lv: errMsg }));
    else tip(lang.getContent('table.loginTableFail'));
  }

  protected onRequestLogout(): void {
    g.eventCenter.off(LobbyBeanEvent.EVT_QUIT_TO_LOBBY, this);
    this.hearsQuit = false;
    this.listenToLogin(false);
    // the table still stands there until the lobby is ready
    g.eventCenter.emit(TableBeanEvent.EVT_TABLE_READY_STATUS, { ready: false });
    forgetTable(this.game);
    g.isSwitchingTable = false;
    g.isTableToLobby = true;
    g.lastGameType = this.game.serverKey;
    g.eventCenter.emit(SocketBeanEvent.EVT_CLOSE_GAME);
    g.ui.showSceneLoading({ isLogin: true });
    director.preloadScene('Lobby', () => {
      g.lastScene = this.game.scene;
      director.loadScene('Lobby');
    });
    g.eventCenter.emit(DataBeanEvent.EVT_USER_CHIPS_CHANGE);
  }
}

declare module '../core/context' {
  interface Context {
    /** The next table login is a change of table. */
    switchTableParams?: SwitchRecord;
  }
}
