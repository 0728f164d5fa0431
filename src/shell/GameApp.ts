import { g } from '../core/context';
import { BroadcastBeanEvent, DataBeanEvent, LobbyBeanEvent, SocketBeanEvent } from '../core/events';
import { StorageKeys } from '../core/files/storageKeys';
import { uniqueObjArray } from '../core/helpers/lists';
import { addressOf, type ServerEntry } from '../core/net/serverAddress';
import { nobody } from '../core/user/UserRecord';
import { director } from '../engine';
import { host } from '../platform/host';
import { clock } from '../shared/clock';
import { shuffled } from '../shared/random';
import { backKey } from './backKey';

declare module '../core/context' {
  interface Context {
    gameApp: GameApp;
    /** When the app last went to the background and came back, in milliseconds. */
    enterBackTime: number;
    enterForeTime: number;
  }
}

/** Something that lives as long as the app and listens to what happens in it. */
export interface GameController {
  init(): void;
}

const RESTART_AFTER = 3_600_000;
const RECONNECT_AFTER = 300_000;
/** What stands on the screen moves away first. */
const FAREWELL = 500;

/**
 * Ties the connection to the life of the app: it wants one from sign-in to sign-out, and on each new one the link to the
 * broadcast server. What a connection goes through by itself is told in `ProxyConnection`, the links to tables in
 * `TableRoad`.
 */
export class GameApp {
  init(controllers: readonly GameController[]): void {
    const { eventCenter } = g;
    eventCenter.on(SocketBeanEvent.EVT_CONNECT_SUCCESS, this.connectBroadcastSvr, this);
    eventCenter.on(SocketBeanEvent.EVT_CONNECT_BROADCAST_SUCCESS, this.onConnectBroadcastSuccess, this);
    eventCenter.on(LobbyBeanEvent.EVT_BROADCAST_INFO_UPDATE, this.onBroadcastInfoUpdate, this);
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

  /** Features clear what they know of the player on "EVT_LOGOUT_CLEAR", while he is still known. */
  private onLogout(): void {
    // An empty type makes the next start show the sign-in buttons.
    host.storage.setItem(StorageKeys.loginType, JSON.stringify(''));
    g.eventCenter.emit(LobbyBeanEvent.EVT_LOGOUT_CLEAR);
    g.eventCenter.emit(BroadcastBeanEvent.EVT_CLI_LOGOUT);
    g.user = nobody();
    g.ui.window.removeAllWindow(true);
    g.socketBean.disconnect();
    this.quitToLogin();
  }

  /** The one way out, wherever the player is: also from the sign-in screen, when he was on his way into the lobby. */
  private quitToLogin(): void {
    g.ui.showSceneLoading({ isLogout: true });
    g.eventCenter.emit(LobbyBeanEvent.EVT_QUIT_TO_LOGIN);
    clock.after(FAREWELL, () => {
      g.lastScene = g.curScene;
      director.loadScene('Login');
    });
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
