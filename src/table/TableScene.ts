import { g } from '../core/context';
import { DataBeanEvent, type EventName, LobbyBeanEvent, SocketBeanEvent, TableBeanEvent } from '../core/events';
import { type GameDescription, type GameKey, games, loginResponseOf } from '../core/games';
import { hear } from '../core/hear';
import { fillPlain } from '../core/lang/fill';
import { Component, type Label, moveTo, Node, type Point, sequence } from '../engine';
import { clock } from '../shared/clock';
import type { SearchLight } from './SearchLight';
import { walkOf } from './seatRotation';
import type { TablePanels } from './TablePanels';
import type { TableSeat } from './TableSeat';
import type { ChatPanel } from './talk/ChatPanel';
import { RoomBroadcastUtil } from './talk/RoomBroadcastUtil';
import { TableTalk } from './talk/TableTalk';
import type { WaitingLabel } from './WaitingLabel';

/** What every snapshot of a table tells. */
export interface TableSnapshot {
  tid: number;
  classId: number;
  players: readonly { uid: number; seatId: number }[];
}

/** Where things stand, by the place at which a seat is drawn. */
export interface TableLayout {
  seats: readonly Point[];
  /** Where the dealer is spoken to, at tables that have one. */
  dealer?: Point;
  /** Where the light falls. */
  searchLight: readonly Point[];
  /** Which way round the seats walk when the one at this place comes to the bottom. */
  turnsForward(place: number): boolean;
  /** Seconds from one place to the next. */
  stepTime: number;
}

/** The codec's events under the names that all tables know them by. */
export interface TableEvents {
  requestLogin: EventName;
  requestLogout: EventName;
  requestHomeFore: EventName;
  requestCancelTrust: EventName;
  loginSuccess: EventName;
  loginFail: EventName;
  homeForeFail: EventName;
  /** What players say to the table, and what the operator does. */
  userMessage: EventName;
  systemMessage: EventName;
}

export interface TableDescription {
  game: GameKey;
  events: TableEvents;
  layout: TableLayout;
  /** Chips that a snapshot asks of who wants to sit. */
  entryChips(snapshot: TableSnapshot): number;
  playNow(): void;
}

/** The table's parts that every game has; the scene's builder makes them. */
export interface TableParts {
  layers: Record<'bg' | 'seat' | 'card' | 'operate' | 'anim' | 'menu' | 'top', Node>;
  panels: TablePanels;
  chat: ChatPanel;
  searchLight: SearchLight;
  waitingLabel: WaitingLabel;
  /** Turns while the connection is down. */
  miniLoading: Node;
  /** Over everything while the server plays for the player. */
  trustCover: Node;
  ownChips: Label;
}

const HOME_FORE_AFTER = 5_000;
const HOME_FORE_UNTIL = 300_000;
const MAGIC_PERIOD = 60_000;
const PANEL_DELAY = 0.1;
const ABOVE_SEATS = 999;

/**
 * What all tables do alike: seats in a ring with the own player at the bottom, menu and panels, leaving, changing the
 * table, and coming back after a lost connection or a stay in the background. A game adds its hand.
 */
export abstract class TableScene<Snapshot extends TableSnapshot = TableSnapshot> extends Component {
  readonly seats: TableSeat[] = [];
  /** The own player takes part in the running hand. */
  isSelfPlaying = false;
  /** He asked to leave when the hand is over. */
  isReturnWhenGameEnd = false;
  curSpeakSeatId = -1;
  protected readonly game: GameDescription;
  protected talk!: TableTalk;
  private lowestStake?: number;

  constructor(
    protected readonly description: TableDescription,
    protected readonly parts: TableParts,
  ) {
    super();
    this.game = games[description.game];
  }

  // ---- what a game brings ----

  /** Builds the whole table from a snapshot, also in the middle of a hand. */
  protected abstract showSnapshot(snapshot: Snapshot): void;
  /** Whatever is being shown jumps to its end: nobody watches, or everybody has waited. */
  protected abstract finishAnimations(): void;

  get snapshot(): Snapshot | undefined {
    return loginResponseOf(this.game) as Snapshot | undefined;
  }

  /** The own player holds a seat. */
  get isSelfSeated(): boolean {
    return this.seats.some((seat) => seat.isMySelf);
  }

  // ---- life ----

  override onLoad(): void {
    g.curScene = this.game.scene;
    g.ui.window.removeAllWindow();
    this.parts.miniLoading.active = false;
    this.parts.trustCover.active = false;
    this.parts.searchLight.turnOff();
    this.talk = new TableTalk(this, this.parts.chat.record);
    this.parts.layers.anim.addChild(new Node({ name: 'talk', components: [this.talk] }), ABOVE_SEATS);
    this.listen();
  }

  override start(): void {
    const magicTimer = clock.every(MAGIC_PERIOD, () => {
      g.user.sendMagicCounter = 0;
    });
    this.onEnd(() => clock.clear(magicTimer));
    this.askLowestStake();
    this.takeSnapshot();
    g.ui.hideSceneLoading();
  }

  override onDestroy(): void {
    g.isSelfSit = false;
    g.user.seatId = undefined;
    g.ui.window.moveBackWindow();
    g.ui.window.removeAllWindow();
  }

  private listen(): void {
    const { events } = this.description;
    const own: Partial<Record<EventName, (data: never) => void>> = {
      [events.loginSuccess]: (snapshot: Snapshot | undefined) => this.takeSnapshot(snapshot),
      [events.loginFail]: () => this.quit(),
      [events.homeForeFail]: () => this.quit(),
      [events.userMessage]: (message: { msg: string }) => RoomBroadcastUtil.parseUserBroadcastMessage(message),
      [events.systemMessage]: (message: { tid: number; msg: string }) => {
        if (message.tid === this.snapshot?.tid) RoomBroadcastUtil.parseSysBroadcastMessage(message);
      },
    };
    hear(this, own as Parameters<typeof hear>[1]);
    hear(this, {
      [TableBeanEvent.SIT_DOWN_CLICK]: (seatId) => this.onRequestSitDown(seatId),
      [TableBeanEvent.EVT_BROADCAST_DELAY_CLOSE_MENU_PANEL]: () => this.closePanelsSoon(),
      [TableBeanEvent.EVT_CLI_REQUEST_RETURN_TABLE]: () => this.onReturnClick(),
      [TableBeanEvent.ON_KEY_BACK_PRESSED]: () => this.onReturnClick(),
      [TableBeanEvent.RECONNECT_REQUEST]: () => this.logInAgain(),
      [LobbyBeanEvent.ENTER_FOREGROUND]: () => this.onEnterForeGround(),
      [LobbyBeanEvent.ENTER_BACKGROUND]: () => this.finishAnimations(),
      [LobbyBeanEvent.EVT_GENDER_UPDATE]: () => this.ownSeat?.setHead({ gender: g.user.gender }),
      [DataBeanEvent.EVT_USER_CHIPS_CHANGE]: () => this.showOwnChips(),
      [DataBeanEvent.EVT_USER_PIC_CHANGE]: () => this.ownSeat?.setHead({ gender: g.user.gender, pic: g.user.bPic }),
      [DataBeanEvent.EVT_USER_NAME_CHANGE]: () => this.ownSeat?.updateMyName(),
      [SocketBeanEvent.EVT_CLOSED]: () => this.showOffline(true),
      [SocketBeanEvent.EVT_BACKEND_CLOSE]: () => this.showOffline(true),
      [SocketBeanEvent.EVT_CONNECT_SUCCESS]: () => this.showOffline(false),
      [SocketBeanEvent.EVT_CONNECT_GAME_SUCCESS]: () => this.showOffline(false),
    });
  }

  private takeSnapshot(fresh?: Snapshot): void {
    if (fresh) Object.assign(g, { [this.game.loginResponse]: fresh });
    const { snapshot } = this;
    if (!snapshot) return;
    g.isSwitchingTable = false;
    g.isSelfSit = snapshot.players.some(({ uid }) => uid === g.user.uid);
    g.user.trustStatus = 0;
    this.isSelfPlaying = false;
    this.showSnapshot(snapshot);
    this.showOwnChips();
    g.eventCenter.emit(TableBeanEvent.EVT_TABLE_READY_STATUS, { ready: true });
  }

  // ---- the menu ----

  /** While it is the own turn nothing may cover the table. */
  protected isWindowAllowed(): boolean {
    if (g.ui.window.getIsInside()) return true;
    g.ui.showTopTip(g.lang.getContent('table.isYourTurn'));
    return false;
  }

  onReturnClick(): void {
    this.closePanelsSoon();
    if (!g.socketBean.isConnected() || !this.isSelfPlaying) {
      g.audio.playSound('CLICK_BUTTON');
      this.doReturn();
      return;
    }
    if (!this.isWindowAllowed()) return;
    g.ui.showDialog({
      type: 'ALERT',
      noButtons: true,
      content: g.lang.getContent('table.returnToLobbyTip'),
      checkContent: g.lang.getContent('table.returnCheckTips'),
      checkState: this.isReturnWhenGameEnd,
      checkCallback: (isChecked) => {
        this.isReturnWhenGameEnd = isChecked;
      },
    });
  }

  doReturn(): void {
    if (g.socketBean.isConnected()) g.eventCenter.emit(this.description.events.requestLogout);
    g.eventCenter.emit(TableBeanEvent.EVT_TABLE_READY_STATUS, { ready: false });
    this.quit();
  }

  onStandUpClick(): void {
    if (this.isSelfPlaying) {
      if (!this.isWindowAllowed()) return;
      g.ui.showDialog({ type: 'ALERT', content: g.lang.getContent('table.standUpTip') });
    } else {
      g.audio.playSound('CLICK_BUTTON');
      g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_STAND_UP);
    }
    this.closePanelsSoon();
  }

  onHelpClick(): void {
    this.closePanelsSoon();
    if (this.isWindowAllowed()) g.ui.showWindow('HelpView');
  }

  onSettingClick(): void {
    this.closePanelsSoon();
    if (this.isWindowAllowed()) g.ui.showWindow('SettingView');
  }

  onSwitchTableClick(): void {
    this.closePanelsSoon();
    if (this.isSelfPlaying) {
      if (!this.isWindowAllowed()) return;
      g.ui.showDialog({ type: 'ALERT', content: g.lang.getContent('table.switchTableTip') });
      return;
    }
    g.audio.playSound('CLICK_BUTTON');
    this.clearForSwitch();
    g.eventCenter.emit(TableBeanEvent.EVT_TABLE_SLOT);
    const { snapshot } = this;
    if (!snapshot || g.user.chips > this.description.entryChips(snapshot)) this.switchTable();
    else this.offerOtherStake();
  }

  /** What flies about belongs to this table. */
  protected clearForSwitch(): void {
    this.talk.clear();
  }

  private switchTable(): void {
    const { uid, loginKey, settingInfo } = g.user;
    g.isSwitchingTable = true;
    g.switchTableParams = {
      uid,
      loginKey,
      classId: this.snapshot?.classId || 1,
      autoSit: settingInfo?.autoSeat ?? 1,
    };
    g.eventCenter.emit(this.description.events.requestLogout);
  }

  private offerOtherStake(): void {
    const isTooPoor = this.lowestStake !== undefined && g.user.chips < this.lowestStake;
    const { lang } = g;
    g.ui.showDialog({
      type: 'SWITCH_TABLE',
      cannotTouchClose: true,
      cannotClose: true,
      content: lang.getContent(isTooPoor ? 'room.noSwitchTableDialog' : 'room.switchTableDialog'),
      confirmButtonText: lang.getContent(isTooPoor ? 'common.quitRoomLable' : 'common.confirm'),
      cancelButtonText: lang.getContent('coffer.ChongQian'),
      target: this,
      callback: (result) => {
        if (result === g.ui.DialogConst.CONFIRM_BUTTON_CLICK) this.leaveForOtherStake();
        else this.openShop();
      },
    });
  }

  /** The quick seat is asked for when the old table has let go; otherwise its farewell would end the new visit. */
  private leaveForOtherStake(): void {
    this.seeksOtherStake = this.lowestStake !== undefined && g.user.chips > this.lowestStake;
    g.eventCenter.emit(this.description.events.requestLogout);
  }
  private seeksOtherStake = false;

  private openShop(): void {
    g.ui.window.removeAllWindow();
    this.scheduleOnce(() => g.ui.showWindow('FadaView', { isFromPackage: true }), 0.05);
  }

  protected closePanelsSoon(): void {
    this.scheduleOnce(() => this.parts.panels.close(), PANEL_DELAY);
  }

  private askLowestStake(): void {
    g.tableListInfo.getTableListData({ gameType: this.game.serverKey }, ({ online }) => {
      if (this.isValid) this.lowestStake = online[0]?.info[0]?.forbiddenPlayChips;
    });
  }

  // ---- leaving ----

  /** The server has let the own player go. */
  protected onOwnLogout(): void {
    if (g.switchTableParams) {
      Object.assign(g, { [this.game.loginResponse]: undefined, [this.game.enterRequest]: undefined });
      g.eventCenter.emit(this.game.enterEvent, undefined as never);
    } else if (this.seeksOtherStake) {
      this.seeksOtherStake = false;
      g.isSwitchingTable = true;
      Object.assign(g, { [this.game.loginResponse]: undefined });
      this.description.playNow();
    } else this.quit();
  }

  protected quit(): void {
    g.eventCenter.emit(LobbyBeanEvent.EVT_QUIT_TO_LOBBY);
  }

  // ---- connection ----

  private showOffline(isOffline: boolean): void {
    this.parts.miniLoading.active = isOffline;
  }

  /** The link was rebuilt: the same seat at the same table. */
  private logInAgain(): void {
    const holder = g[this.game.holder];
    const { snapshot } = this;
    if (!holder?.loginRequest || !snapshot) return;
    holder.loginRequest = { ...holder.loginRequest, tid: snapshot.tid, systemSelect: 0 };
    g.eventCenter.emit(this.description.events.requestLogin, holder.loginRequest as never);
  }

  private onEnterForeGround(): void {
    const away = g.enterForeTime - g.enterBackTime;
    for (const seat of this.seats) if (seat.player) seat.setHead(seat.player);
    if (away > HOME_FORE_AFTER && away <= HOME_FORE_UNTIL) {
      g.eventCenter.emit(this.description.events.requestHomeFore);
    }
    this.finishAnimations();
  }

  onTrustBtnClick(): void {
    g.audio.playSound('CLICK_BUTTON');
    g.eventCenter.emit(this.description.events.requestCancelTrust);
  }

  // ---- seats ----

  get ownSeat(): TableSeat | undefined {
    return this.seats.find((seat) => seat.isMySelf);
  }

  seatOf(uid: number): TableSeat | undefined {
    return this.seats.find((seat) => seat.player?.uid === uid);
  }

  /** Where a seat is drawn, from the middle of the table. */
  pointOf(seat: TableSeat): Point {
    return this.description.layout.seats[seat.place]!;
  }

  /** Where a seat's gift hangs. */
  giftPointOf(seat: TableSeat): Point {
    const { x, y } = this.pointOf(seat);
    return { x: x + seat.giftPoint.x, y: y + seat.giftPoint.y };
  }

  get dealerPoint(): Point | undefined {
    return this.description.layout.dealer;
  }

  private onRequestSitDown(seatId: number): void {
    const entry = this.snapshot ? this.description.entryChips(this.snapshot) : 0;
    if (g.user.chips >= entry) {
      this.requestSeat(seatId);
      return;
    }
    const chips = g.func.formatBigInt(entry);
    g.ui.showTopTip(fillPlain(g.lang.getContent('room.kickedForNotEnoughChips'), { chips }));
    if (!g.packageConf.isLudraOppoApp()) g.ui.showWindow('QuickFadaView');
  }

  protected requestSeat(seatId: number): void {
    g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_SIT_DOWN, { seatId, buyInChips: 0, systemSelect: 0 });
  }

  /** Brings a seat to the bottom; all others keep their order. `done` is told once, when they stand. */
  protected rotateSeat(toBottom: TableSeat, isAnimated: boolean, done?: () => void): void {
    const { layout } = this.description;
    const from = toBottom.place;
    const isForward = layout.turnsForward(from);
    const walks = this.seats.map((seat) => walkOf(seat.place, from, this.seats.length, isForward));
    this.seats.forEach((seat, i) => {
      const { target, path } = walks[i]!;
      seat.setPlace(target);
      seat.node.stopAllActions();
      if (isAnimated && path.length > 0) this.walk(seat, path);
      else this.standAt(seat, target);
    });
    const steps = isAnimated ? walks[0]!.path.length : 0;
    const arrive = () => {
      this.onSeatsStand();
      done?.();
    };
    if (steps > 0) this.scheduleOnce(arrive, steps * layout.stepTime);
    else arrive();
  }

  /** Everything beside the seats finds its place. */
  protected onSeatsStand(): void {}

  private walk(seat: TableSeat, path: readonly number[]): void {
    const { seats, stepTime } = this.description.layout;
    seat.node.run(sequence(...path.map((place) => moveTo(stepTime, seats[place]!.x, seats[place]!.y))));
  }

  private standAt(seat: TableSeat, place: number): void {
    const { x, y } = this.description.layout.seats[place]!;
    seat.node.setPosition(x, y);
  }

  /** Back to the natural order, as somebody sees it who only looks on. */
  protected resetSeats(): void {
    for (const seat of this.seats) {
      seat.clearData();
      seat.hide();
      seat.hideGiftShopBtn();
      seat.setPlace(seat.seatId);
      seat.node.stopAllActions();
      this.standAt(seat, seat.seatId);
    }
  }

  protected showEmptySeat(): void {
    for (const seat of this.seats) if (seat.isEmpty) seat.showSeatBg();
  }

  protected hideEmptySeat(): void {
    for (const seat of this.seats) if (seat.isEmpty) seat.hide();
  }

  protected turnSearchLight(): void {
    const seat = this.seats[this.curSpeakSeatId];
    if (seat) this.parts.searchLight.turnTo(this.description.layout.searchLight[seat.place]!);
  }

  /** The purse in the corner. */
  protected showOwnChips(): void {
    this.parts.ownChips.text = g.func.formatBigInt(g.user.chips);
  }
}

declare module '../core/context' {
  interface Context {
    /** The own player holds a seat at the table on the screen. */
    isSelfSit?: boolean;
  }
}

declare module '../core/user/UserRecord' {
  interface UserRecord {
    /** Magic emoji thrown within the running minute. */
    sendMagicCounter?: number;
  }
}
