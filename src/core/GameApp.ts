import { director } from '../engine';
import { host } from '../platform/host';
import { clock } from '../shared/clock';
import { shuffled } from '../shared/random';
import { backKey } from './backKey';
import { g } from './context';
import { BroadcastBeanEvent, DataBeanEvent, LobbyBeanEvent, SocketBeanEvent } from './events';
import { forgetTable, gameOfScene, games, loginResponseOf } from './games';
import { uniqueObjArray } from './helpers/lists';
import { addressOf, type ServerEntry } from './net/serverAddress';
import { StorageKeys } from './storageKeys';
import { nobody } from './user/UserRecord';

declare module './context' {
  interface Context {
    gameApp: GameApp;
    /** When the app last went to the background and came back, in milliseconds. */
    enterBackTime: number;
    enterForeTime: number;
  }
}

/** Takes a player to the tables of one game and back. */
export interface GameController {
  init(): void;
}

const RESTART_AFTER = 3_600_000;
const RECONNECT_AFTER = 300_000;
const TABLE_RETRY_DELAY = 3000;
const TABLE_RETRIES = 5;

/**
 * Ties the connection to the life of the app: it wants one from sign-in to sign-out, and on each new one the links that
 * the player needs. What a connection goes through by itself is told in `ProxyConnection`.
 */
export class GameApp {
  /** Refusals in a row of the link to the table in use. */
  private refusals = 0;

  init(controllers: readonly GameController[]): void {
    const { eventCenter } = g;
    eventCenter.on(SocketBeanEvent.EVT_CONNECT_SUCCESS, this.onProxyConnectSuccess, this);
    eventCenter.on(SocketBeanEvent.EVT_CONNECT_BROADCAST_SUCCESS, this.onConnectBroadcastSuccess, this);
    eventCenter.on(LobbyBeanEvent.EVT_BROADCAST_INFO_UPDATE, this.onBroadcastInfoUpdate, this);
    eventCenter.on(SocketBeanEvent.EVT_CONNECT_GAME_SUCCESS, this.onConnectGameSuccess, this);
    eventCenter.on(SocketBeanEvent.EVT_BACKEND_CLOSE, this.doConnectGameSvr, this);
    eventCenter.on(SocketBeanEvent.EVT_CONNECT_BACKEND_FAILED, this.onConnectBackendFail, this);
    eventCenter.on(LobbyBeanEvent.EVT_LOGIN_SUCCESS, this.onLoginSuccess, this);
    eventCenter.on(LobbyBeanEvent.EVT_LOGOUT, this.onLogout, this);
    eventCenter.on(DataBeanEvent.ON_KEY_BACK_PRESSED, backKey, this);
    eventCenter.on(LobbyBeanEvent.ENTER_FOREGROUND, this.onEnterForeGround, this);
    for (const controller of controllers) controller.init();
  }

  private onLoginSuccess(): void {
    if (g.proxy.connected) return;
    const { wsproxy, accelerator } = g.user;
    g.socketBean.connect(inRandomOrder(wsproxy), inRandomOrder(accelerator));
  }

  private onProxyConnectSuccess(): void {
    this.connectBroadcastSvr();
    this.doConnectGameSvr();
  }

  private connectBroadcastSvr(): void {
    if (!g.proxy.connected || !g.user.uid) return;
    g.eventCenter.emit(SocketBeanEvent.EVT_CONNECT_BROADCAST, addressOf(g.user.broadcast));
  }

  private onConnectBroadcastSuccess(): void {
    const { uid, loginKey } = g.user;
    if (uid && loginKey) g.eventCenter.emit(BroadcastBeanEvent.EVT_CLI_LOGIN, { uid, loginKey });
  }

  private onBroadcastInfoUpdate(): void {
    g.eventCenter.emit(SocketBeanEvent.EVT_CLOSE_BROADCAST);
    this.connectBroadcastSvr();
  }

  /** Opens the link to the table being entered, or else to the one in use. There is one such link at a time. */
  private doConnectGameSvr(): void {
    const table = tableBeingEntered() ?? tableInUse();
    if (table && g.proxy.connected) g.eventCenter.emit(SocketBeanEvent.EVT_CONNECT_GAME, addressOf(table));
  }

  private onConnectGameSuccess(): void {
    this.refusals = 0;
  }

  /** A table that was only being entered is given up; one in use is worth some patience, but not a dead screen. */
  private onConnectBackendFail(): void {
    const wasEntering = tableBeingEntered() !== undefined;
    forgetEnterRequests();
    if (tableInUse() && ++this.refusals <= TABLE_RETRIES) {
      clock.after(this.refusals === 1 ? 0 : TABLE_RETRY_DELAY, () => this.doConnectGameSvr());
      return;
    }
    this.refusals = 0;
    if (tableInUse()) g.eventCenter.emit(LobbyBeanEvent.EVT_QUIT_TO_LOBBY);
    else if (!wasEntering) return;
    else g.ui.hideSceneLoading();
    g.ui.showTopTip(g.lang.getContent('common.badNetworkForLoging'));
  }

  /** Features clear what they know of the player on "EVT_LOGOUT_CLEAR", while he is still known. */
  private onLogout(): void {
    // An empty type makes the next start show the sign-in buttons.
    host.storage.setItem(StorageKeys.loginType, JSON.stringify(''));
    g.eventCenter.emit(LobbyBeanEvent.EVT_LOGOUT_CLEAR);
    g.eventCenter.emit(BroadcastBeanEvent.EVT_CLI_LOGOUT);
    g.user = nobody();
    g.ui.window.removeAllWindow();
    g.socketBean.disconnect();
    g.fadaInfo.clear();
    g.eventCenter.emit(LobbyBeanEvent.EVT_QUIT_TO_LOGIN);
    this.leaveTable();
  }

  /** The lobby answers "EVT_QUIT_TO_LOGIN" by itself; a table would stay on screen. */
  private leaveTable(): void {
    const game = gameOfScene(g.curScene);
    if (!game) return;
    forgetTable(game);
    director.loadScene('Login');
  }

  private onEnterForeGround(): void {
    const away = g.enterForeTime - g.enterBackTime;
    if (away > RESTART_AFTER) g.func.restartApp();
    else if (away > RECONNECT_AFTER) g.eventCenter.emit(SocketBeanEvent.EVT_DISCONNECT);
  }
}

function inRandomOrder(servers: readonly ServerEntry[]) {
  return shuffled(uniqueObjArray(servers)).map(addressOf);
}

function tableBeingEntered() {
  return Object.values(games)
    .map(({ enterRequest }) => g[enterRequest])
    .find((request) => request);
}

/** A login that brought no snapshot left nothing to come back to. */
function tableInUse() {
  const game = Object.values(games).find((candidate) => loginResponseOf(candidate));
  return game && g[game.holder]?.loginRequest;
}

function forgetEnterRequests(): void {
  for (const { enterRequest } of Object.values(games)) g[enterRequest] = undefined;
}
