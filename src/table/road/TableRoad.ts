import { g } from '../../core/context';
import {
  DataBeanEvent,
  type EventData,
  type EventName,
  LobbyBeanEvent,
  SocketBeanEvent,
  TableBeanEvent,
} from '../../core/events';
import { type GameDescription, gameOfScene, games, loginResponseOf, type TableLogin } from '../../core/games';
import { addressOf, isUsable } from '../../core/net/serverAddress';
import type { EnterRecord } from '../../core/records';
import { director } from '../../engine';
import { forgetNotices } from '../../lobby/notices';
import { ErrorCode } from '../../protocol/errorCode';
import { clock } from '../../shared/clock';
import { pick } from '../../shared/random';
import type { GameController } from '../../shell/GameApp';
import { bringRoom } from '../../shell/loading/bringRoom';
import type { TableChange } from '../traffic/loginRecords';
import { LONG_ABSENCE, SHORT_ABSENCE } from '../traffic/TableCodec';
import { explainLogout } from './explainLogout';
import { explainRefusal, isTooPoor, type Refusal } from './explainRefusal';
import type { RoadDescription } from './RoadDescription';
import { newVisit } from './Visit';

const RETRY_DELAY = 3000;
const RETRIES = 5;

/**
 * The player's one way into, between and out of all tables.
 *
 *            enter             the link opens          he is let in           the scene stands
 *     home ─────────► calling ───────────────► asking ─────────────► opening ─────────────────► there
 *      ▲                 ▲ │                     │ │                     │                      │  │
 *      │                 │ │                     │ └─ at a table already, whose scene stays ───►│  │
 *      │                 │ └───────── refused, called off, no scene to be had ──┐               │  │
 *      │                 └─ the old table lets go ── parting ◄──────────────────┼─── change ────┘  │
 *      └────────────────────── the lobby stands ── leaving ◄────────────────────┴──────────────────┘
 *
 * There is one wish at a time: a newer one ends it, as does signing out. Whatever ends a wish or a visit goes through
 * `end`, which leaves nothing behind: no request, no link, no snapshot.
 *
 * A new line leads back to where he was: in `asking` the login is sent once more, later the table is asked to describe
 * itself anew, whether its scene stands already or not.
 */
export class TableRoad implements GameController {
  private stage: 'home' | 'looking' | 'calling' | 'asking' | 'opening' | 'there' | 'parting' | 'leaving' = 'home';
  /** The game he is at, or on the way to. */
  private at: RoadDescription;
  /** Counts wishes and visits: what was begun for an older one doesn't count any more. */
  private turn = 0;
  /** The table he asks for, until it lets him in. */
  private wish?: EnterRecord;
  /** The login of this wish is a change of table. */
  private change?: TableChange;
  /** Said once more when the link has to be rebuilt. */
  private login?: TableLogin;
  /** The scene stands already, and is given another table. */
  private keepsScene = false;
  private afterParting?: () => void;
  private stopLooking?: () => void;
  /** The scene waits for the table's next words to be built anew from them, if it still may be. */
  private mayRenew?: () => boolean;
  /** Nothing of it is lost with the scene. */
  visit = newVisit();
  /** How often in a row the table's link was refused or closed before he was let in. */
  private failures = 0;

  constructor(private readonly descriptions: readonly RoadDescription[]) {
    this.at = descriptions[0]!;
  }

  init(): void {
    for (const description of this.descriptions) this.listenToGame(description);
    this.on(SocketBeanEvent.EVT_CONNECT_SUCCESS, () => this.call());
    this.on(LobbyBeanEvent.EVT_ENTERING_CALLED_OFF, () => this.callOff());
    this.on(SocketBeanEvent.EVT_CONNECT_GAME_SUCCESS, () => this.onLinkOpen());
    this.on(SocketBeanEvent.EVT_BACKEND_CLOSE, () => this.callAgain());
    this.on(SocketBeanEvent.EVT_CONNECT_BACKEND_FAILED, () => this.onLinkRefused());
    this.on(LobbyBeanEvent.ENTER_FOREGROUND, () => this.onEnterForeground());
    this.on(LobbyBeanEvent.EVT_QUIT_TO_LOBBY, () => this.goHome());
    this.on(LobbyBeanEvent.EVT_LOGOUT_CLEAR, () => this.onSignOut());
    this.on(TableBeanEvent.RECONNECT_REQUEST, () => this.logInAgain());
    // its answer may get lost with the line
    this.on(TableBeanEvent.EVT_CLI_REQUEST_STAND_UP, () => this.noteWish(g.user.uid, 0));
  }

  private on<Name extends EventName>(name: Name, handler: (data: EventData<Name>) => void): void {
    g.eventCenter.on(name, handler, this);
  }

  private listenToGame(description: RoadDescription): void {
    const { events } = description;
    this.on(games[description.game].enterEvent, (wish?: EnterRecord) => this.enter(description, wish));
    // another game's late word doesn't concern the table he is at
    const on = (name: EventName, handler: (data: never) => void) =>
      this.on(name, (data) => {
        if (this.at === description) handler(data as never);
      });
    on(events.EVT_SVR_LOGIN_SUCCESS, (snapshot: object) => this.onLetIn(snapshot));
    on(events.EVT_SVR_LOGIN_FAIL, (refusal: Refusal) => this.onRefused(refusal));
    on(events.EVT_SVR_HOME_FORE_FAIL, (refusal: Refusal) => this.onUntold(refusal));
    on(events.EVT_BROADCAST_LOGOUT, (record: { uid: number; reason: number }) => this.onLetGo(record));
    on(events.EVT_BROADCAST_SIT_DOWN, ({ uid }: { uid: number }) => this.noteWish(uid, 1));
    if (events.EVT_BROADCAST_STAND_UP)
      on(events.EVT_BROADCAST_STAND_UP, ({ uid }: { uid: number }) => this.noteWish(uid, 0));
    if (events.EVT_SVR_LOGOUT_FAIL) on(events.EVT_SVR_LOGOUT_FAIL, () => this.onKept());
  }

  private get game(): GameDescription {
    return games[this.at.game];
  }

  // ---- what players want ----

  /** Somebody finds out where the table is; `stop` ends that when he has changed his mind. */
  lookUp(stop: () => void): void {
    this.end();
    this.stage = 'looking';
    this.stopLooking = stop;
    g.ui.showSceneLoading({ isEnterGameScene: true });
  }

  private enter(description: RoadDescription, wish: EnterRecord = {}, change?: TableChange): void {
    const isAtSuchTable = this.stage !== 'leaving' && g.curScene === games[description.game].scene;
    this.end();
    this.at = description;
    const { game } = this;
    const request = wish.ip ? wish : { ...wish, ...pick(g.user.gameSvr[game.serverKey] ?? []) };
    if (!isUsable(addressOf(request))) {
      // the next try may find a server
      g.dataBean.getServerInfo(game.serverKey);
      this.goHome(tellNoConnection);
      return;
    }
    g.socketBean.setCurGame(description.game);
    this.stage = 'calling';
    this.wish = request;
    this.change = change;
    this.keepsScene = isAtSuchTable;
    if (!isAtSuchTable) {
      this.visit.slot = undefined;
      g.ui.showSceneLoading({ isEnterGameScene: true, game: description.game });
    }
    bringRoom(game, !this.keepsScene);
    this.call();
  }

  /** From this table to another, for which he asks in `then` as soon as this one has let him go. */
  leaveFor(then: () => void): void {
    this.stage = 'parting';
    this.afterParting = then;
    this.visit.endsWithHand = false;
    g.eventCenter.emit(this.at.events.EVT_CLI_REQUEST_LOGOUT);
  }

  /** On the way from one table to the next, while the old one is still to be seen. */
  get isSwitchingTable(): boolean {
    return this.stage === 'parting' || this.keepsScene;
  }

  /** Who has stood up isn't seated again when his line is back. */
  private noteWish(uid: number, autoSit: number): void {
    if (uid === g.user.uid && this.login) this.login.autoSit = autoSit;
  }

  /** To another table of the same kind. */
  changeTable(change: TableChange): void {
    this.leaveFor(() => this.enter(this.at, undefined, change));
  }

  /** The player doesn't want to wait any longer. At a table there is nothing to call off. */
  callOff(): void {
    if (!gameOfScene(g.curScene)) this.goHome();
  }

  /** The table for learners needs no server. */
  visitLesson(): void {
    this.end();
    this.at = this.descriptions.find(({ game }) => game === 'vindle')!;
    g.ui.showSceneLoading({ isEnterGameScene: true, game: this.at.game });
    this.openScene(true);
  }

  /** At a table's door. */
  get isAsking(): boolean {
    return this.stage === 'asking';
  }

  /** He has been let in, and may find his place again after a broken line. */
  private get isAtTable(): boolean {
    return this.stage === 'opening' || this.stage === 'there';
  }

  /** The lesson would begin again. */
  get canRenewScene(): boolean {
    return this.stage === 'there' && !g.isVindleRoomGuide && g.socketBean.hasGameLink;
  }

  /** The same table in a new scene, with everything that is on it by now. */
  renewScene(mayRenew: () => boolean): void {
    this.mayRenew = mayRenew;
    g.eventCenter.emit(this.at.events.EVT_CLI_REQUEST_HOME_FORE);
  }

  /** A scene is on its way: what the table tells is for that one. */
  get isOpening(): boolean {
    return this.stage === 'opening';
  }

  // ---- links ----

  /** Asks for the link that is needed next; there is one at a time. */
  private call(): void {
    if (!g.proxy.connected) return;
    // the table that he was leaving has lost him
    if (this.stage === 'parting') {
      this.goOn();
      return;
    }
    const table = this.wish ?? this.login;
    if (table) g.eventCenter.emit(SocketBeanEvent.EVT_CONNECT_GAME, addressOf(table));
  }

  private onLinkOpen(): void {
    g.enterForegroundFlag = false;
    if (this.stage === 'parting') this.goOn();
    else if (this.wish) this.logIn(this.wish);
    else if (loginResponseOf(this.game)) g.eventCenter.emit(TableBeanEvent.RECONNECT_REQUEST);
  }

  /** A table that was only being entered is given up. */
  private onLinkRefused(): void {
    if (this.isAtTable) this.callAgain();
    else if (this.stage !== 'home') this.goHome(tellNoConnection);
  }

  /** A table that was well is called at once. After that it is worth some patience, but not a dead screen. */
  private callAgain(): void {
    const { turn } = this;
    this.failures++;
    if (this.failures === 1) this.call();
    else if (this.failures > RETRIES) this.goHome(tellNoConnection);
    else clock.after(RETRY_DELAY, () => turn === this.turn && !g.socketBean.hasGameLink && this.call());
  }

  // ---- letting in ----

  private logIn(wish: EnterRecord): void {
    const { at, change } = this;
    const { tid, classId, systemSelect, ip, port } = wish;
    const tableType = at.tableType?.(wish) ?? 0;
    const { autoSit } = change ?? wish;
    const login = { tid, classId, autoSit, systemSelect, ip: ip!, port: Number(port), tableType };
    this.stage = 'asking';
    this.login = login;
    const { EVT_CLI_REQUEST_CHANGE_TABLE: changeTable, EVT_CLI_REQUEST_LOGIN: logIn } = at.events;
    if (change && changeTable) g.eventCenter.emit(changeTable, change as never);
    else g.eventCenter.emit(logIn, login as never);
  }

  /** The same seat at the same table. */
  private logInAgain(): void {
    const table = loginResponseOf(this.game);
    if (!this.login || !table) return;
    const { ip, port, autoSit } = this.login;
    this.login = { ip, port, autoSit, tid: table.tid, systemSelect: 0 };
    g.eventCenter.emit(this.at.events.EVT_CLI_REQUEST_LOGIN, this.login as never);
  }

  /** Also when a table describes itself anew. */
  private onLetIn(snapshot: object): void {
    Object.assign(g, { [this.game.loginResponse]: snapshot });
    this.wish = undefined;
    this.failures = 0;
    if (this.stage === 'asking') forgetNotices();
    const isForNewScene = this.stage === 'asking' || (this.stage === 'there' && this.mayRenew?.());
    this.mayRenew = undefined;
    if (!isForNewScene) return;
    if (!this.keepsScene) {
      this.openScene();
      return;
    }
    this.stage = 'there';
    this.keepsScene = false;
  }

  private openScene(isLesson = false): void {
    const { turn, game, at } = this;
    this.stage = 'opening';
    g.isVindleRoomGuide = isLesson;
    const open = () => {
      if (turn !== this.turn) return;
      g.lastScene = 'Lobby';
      director.loadScene(game.scene, () => {
        if (turn === this.turn) this.stage = 'there';
      });
    };
    director.preloadScene(game.scene, (isThere) => {
      if (turn !== this.turn) return;
      if (!isThere) this.goHome(tellNoConnection);
      else if (at.assets) g.loader.preloadAssert(at.assets, open);
      else open();
    });
  }

  private onRefused(refusal: Refusal): void {
    if (this.stage === 'home') return;
    const { at } = this;
    const { instead, ip, port } = this.wish ?? {};
    const hasLostPlace = this.isAtTable && refusal.errorCode === ErrorCode.ERR_NOT_FOUND;
    this.login = undefined;
    g.dataBean.getServerInfo(this.game.serverKey);
    if (instead && isTooPoor(refusal)) this.enter(at, { ip, port, ...instead });
    else if (hasLostPlace) this.goHome(() => g.tell('table.logoutOfflineTimeout'));
    else this.goHome(() => explainRefusal(refusal, at));
  }

  private onUntold(refusal: Refusal): void {
    if (this.at.goesOnUntold && refusal.errorCode !== ErrorCode.ERR_NOT_FOUND) this.mayRenew = undefined;
    else this.onRefused(refusal);
  }

  /** After a longer look at another app the table has to be told anew; after a very long one the line is rebuilt. */
  private onEnterForeground(): void {
    const away = g.enterForeTime - g.enterBackTime;
    if (away <= SHORT_ABSENCE || away > LONG_ABSENCE) return;
    if (loginResponseOf(this.game) && g.socketBean.hasGameLink)
      g.eventCenter.emit(this.at.events.EVT_CLI_REQUEST_HOME_FORE);
  }

  // ---- letting go ----

  /** The table has let somebody go: as he wished, or for a reason of its own. */
  private onLetGo({ uid, reason }: { uid: number; reason: number }): void {
    if (uid !== g.user.uid) return;
    const { at, game } = this;
    if (!at.explainLogout?.(reason)) explainLogout(reason, game);
    this.login = undefined;
    if (this.stage === 'parting') this.goOn();
    else this.goHome();
  }

  /** The table hasn't let him go: a hand has begun. */
  private onKept(): void {
    if (this.stage !== 'parting') return;
    this.stage = 'there';
    this.afterParting = undefined;
  }

  private goOn(): void {
    const go = this.afterParting;
    this.end();
    go?.();
  }

  // ---- the end of every way ----

  /** Into the lobby, if he isn't there already. It hears `tell` as soon as it stands. */
  private goHome(tell = () => {}): void {
    if (this.stage === 'leaving') return;
    const left = gameOfScene(g.curScene);
    this.end();
    if (!left) {
      g.ui.hideSceneLoading();
      tell();
      return;
    }
    this.stage = 'leaving';
    g.ui.showSceneLoading({ isLogin: true });
    g.isTableToLobby = true;
    g.lastGameType = left.serverKey;
    const { turn } = this;
    director.preloadScene('Lobby', () => {
      if (turn !== this.turn) return;
      g.lastScene = left.scene;
      director.loadScene('Lobby', () => {
        if (turn === this.turn) this.stage = 'home';
        tell();
      });
    });
    g.eventCenter.emit(DataBeanEvent.EVT_USER_CHIPS_CHANGE);
  }

  private onSignOut(): void {
    this.end();
    // whoever signs in next has been at no table
    forgetNotices();
    g.bankruptData = undefined;
  }

  private end(): void {
    const { game } = this;
    this.turn++;
    this.failures = 0;
    // who has no line has simply gone
    if (this.login && g.socketBean.hasGameLink) g.eventCenter.emit(this.at.events.EVT_CLI_REQUEST_LOGOUT);
    this.stopLooking?.();
    this.stopLooking = this.afterParting = this.wish = this.change = this.login = undefined;
    this.stage = 'home';
    this.mayRenew = undefined;
    this.keepsScene = false;
    this.visit = newVisit(this.visit);
    // the table still stands there until the lobby is ready
    g.eventCenter.emit(TableBeanEvent.EVT_TABLE_READY_STATUS, { ready: false });
    g.eventCenter.emit(SocketBeanEvent.EVT_CLOSE_GAME);
    Object.assign(g, { [game.loginResponse]: undefined });
    g.isVindleRoomGuide = false;
  }
}

const tellNoConnection = (): void => g.tell('common.badNetworkForLoging');

declare module '../../core/context' {
  interface Context {
    tableRoad: TableRoad;
  }
}
