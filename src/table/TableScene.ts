import { g } from '../core/context';
import { ErrorCode } from '../core/errorCode';
import { DataBeanEvent, type EventName, LobbyBeanEvent, TableBeanEvent } from '../core/events';
import { type GameDescription, games, loginResponseOf } from '../core/games';
import { hear } from '../core/hear';
import { Component, Node, type Point } from '../engine';
import { clock } from '../shared/clock';
import { explainLogout } from './explainLogout';
import { SeatRing } from './SeatRing';
import type { TableDescription, TableParts, TableSnapshot } from './TableDescription';
import { TableLink } from './TableLink';
import type { SeatedPlayer, TableSeat } from './TableSeat';
import { TableSwitch } from './TableSwitch';
import { RoomBroadcastUtil } from './talk/RoomBroadcastUtil';
import { TableTalk } from './talk/TableTalk';
import { tellTooFewChips } from './tooFewChips';

interface LeaveRecord {
  uid: number;
  seatId: number;
  /** A logout reason of `ErrorCode`. */
  reason: number;
}

interface TrustRecord {
  seatId: number;
  trustStatus?: number;
}

/** How a player may want to leave his seat. */
export type WayOut = 'return' | 'standUp' | 'switchTable';

const MAGIC_PERIOD = 60_000;
const PANEL_DELAY = 0.1;
const ABOVE_SEATS = 999;
/** Servers give either number for these. */
const SEAT_TAKEN: readonly number[] = [ErrorCode.ERR_EXIST, ErrorCode.ERR_FULL];
const TOO_FEW_CHIPS: readonly number[] = [ErrorCode.ERR_NOT_ENOUGH, ErrorCode.LOGOUT_NOT_ENOUGH];

/**
 * What all tables do alike: people who come, sit, stand and go, the menu, leaving and changing the table, and coming
 * back after a lost connection or a stay in the background. A game adds its hand.
 */
export abstract class TableScene<Snapshot extends TableSnapshot = TableSnapshot> extends Component {
  readonly ring: SeatRing;
  /** The own player takes part in the running hand. */
  isSelfPlaying = false;
  /** He asked to leave when the hand is over. */
  isReturnWhenGameEnd = false;
  curSpeakSeatId = -1;
  readonly game: GameDescription;
  talk!: TableTalk;
  private tableSwitch!: TableSwitch;

  constructor(
    protected readonly description: TableDescription,
    protected readonly parts: TableParts,
  ) {
    super();
    this.game = games[description.game];
    this.ring = new SeatRing(description.layout);
  }

  // ---- what a game brings ----

  /** Nothing of a hand is left on the table. */
  protected abstract resetTable(): void;
  /** The people sit already; shows the hand, also in the middle of it. */
  protected abstract showSnapshot(snapshot: Snapshot): void;
  /** Whatever is being shown jumps to its end: nobody watches, or everybody has waited. */
  protected abstract finishAnimations(): void;
  /** The seats begin to walk: what lies beside them hides until they stand. */
  protected onSeatsWalk(): void {}
  protected onSeatsStand(): void {}
  protected onPlayerSat(_seat: TableSeat, _isOwn: boolean): void {}
  /** Called while he is still on the seat. */
  protected onPlayerLeaves(_seat: TableSeat, _isOwn: boolean): void {}

  /** All that a player owns. */
  chipsOf({ userChips }: { seatChips: number; userChips: number }): number {
    return userChips;
  }

  get snapshot(): Snapshot | undefined {
    return loginResponseOf(this.game) as Snapshot | undefined;
  }

  get isSelfSeated(): boolean {
    return this.ring.own !== undefined;
  }

  get seats(): readonly TableSeat[] {
    return this.ring.seats;
  }

  seatOf(uid: number): TableSeat | undefined {
    return this.ring.of(uid);
  }

  pointOf(seat: TableSeat): Point {
    return this.ring.pointOf(seat);
  }

  /** Where a seat's gift hangs. */
  giftPointOf(seat: TableSeat): Point {
    const { x, y } = this.pointOf(seat);
    return { x: x + seat.giftPoint.x, y: y + seat.giftPoint.y };
  }

  /** Bubbles open towards the middle of the table. */
  bubbleTailOf(seat: TableSeat): 'left' | 'right' {
    return this.pointOf(seat).x > 0 ? 'right' : 'left';
  }

  get dealerPoint(): Point | undefined {
    return this.description.layout.dealer;
  }

  // ---- life ----

  override onLoad(): void {
    g.curScene = this.game.scene;
    g.ui.window.removeAllWindow();
    this.parts.trustCover.active = false;
    this.parts.searchLight.turnOff();
    this.talk = new TableTalk(this, this.parts.chat.record);
    this.parts.layers.anim.addChild(new Node({ name: 'talk', components: [this.talk] }), ABOVE_SEATS);
    this.node.addComponent(new TableLink(this, this.description.events, this.parts.miniLoading));
    this.listen();
  }

  override start(): void {
    const magicTimer = clock.every(MAGIC_PERIOD, () => {
      g.user.sendMagicCounter = 0;
    });
    this.onEnd(() => clock.clear(magicTimer));
    const { entryChips, playNow, events } = this.description;
    const requestLogout = () => g.eventCenter.emit(events.EVT_CLI_REQUEST_LOGOUT);
    this.tableSwitch = new TableSwitch({ game: this.game, requestLogout, playNow, entryChips });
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
      [events.EVT_SVR_LOGIN_SUCCESS]: (snapshot: Snapshot | undefined) => this.takeSnapshot(snapshot),
      [events.EVT_SVR_LOGIN_FAIL]: () => this.quit(),
      [events.EVT_SVR_HOME_FORE_FAIL]: () => this.quit(),
      [events.EVT_BROADCAST_SIT_DOWN]: (record: SeatedPlayer) => this.onSitDown(record),
      [events.EVT_SVR_SIT_DOWN_FAIL]: ({ errorCode }: { errorCode: number }) => this.onSitDownFail(errorCode),
      [events.EVT_BROADCAST_STAND_UP]: (record: LeaveRecord) => this.onStandUp(record),
      [events.EVT_BROADCAST_LOGOUT]: (record: LeaveRecord) => this.onLogout(record),
      [events.EVT_BROADCAST_USER_TABLE_MSG]: (message: { msg: string }) =>
        RoomBroadcastUtil.parseUserBroadcastMessage(message),
      [events.EVT_BROADCAST_SYS_TABLE_MSG]: (message: { tid: number; msg: string }) => {
        if (message.tid === this.snapshot?.tid) RoomBroadcastUtil.parseSysBroadcastMessage(message);
      },
    };
    if (events.EVT_BROADCAST_TRUST) own[events.EVT_BROADCAST_TRUST] = (record: TrustRecord) => this.onTrust(record);
    hear(this, own as Parameters<typeof hear>[1]);
    hear(this, {
      [TableBeanEvent.SIT_DOWN_CLICK]: (seatId) => this.onRequestSitDown(seatId),
      [TableBeanEvent.EVT_BROADCAST_DELAY_CLOSE_MENU_PANEL]: () => this.closePanelsSoon(),
      [TableBeanEvent.EVT_CLI_REQUEST_RETURN_TABLE]: () => this.onReturnClick(),
      [TableBeanEvent.ON_KEY_BACK_PRESSED]: () => this.onReturnClick(),
      [LobbyBeanEvent.ENTER_FOREGROUND]: () => this.finishAnimations(),
      [LobbyBeanEvent.ENTER_BACKGROUND]: () => this.finishAnimations(),
      [LobbyBeanEvent.EVT_GENDER_UPDATE]: () => this.ring.own?.setHead({ gender: g.user.gender }),
      [DataBeanEvent.EVT_USER_CHIPS_CHANGE]: () => this.showOwnChips(),
      [DataBeanEvent.EVT_USER_PIC_CHANGE]: () => this.ring.own?.setHead({ gender: g.user.gender, pic: g.user.bPic }),
      [DataBeanEvent.EVT_USER_NAME_CHANGE]: () => this.ring.own?.updateMyName(),
    });
  }

  // ---- people ----

  private takeSnapshot(fresh?: Snapshot): void {
    if (fresh) Object.assign(g, { [this.game.loginResponse]: fresh });
    const { snapshot, ring } = this;
    if (!snapshot) return;
    g.isSwitchingTable = false;
    g.user.trustStatus = 0;
    this.parts.trustCover.active = false;
    this.isSelfPlaying = false;
    this.curSpeakSeatId = -1;
    g.slotbet = { blind: snapshot.blind };
    g.eventCenter.emit(TableBeanEvent.EVT_TABLE_BLIND, g.slotbet);
    this.resetTable();
    ring.reset();
    for (const player of snapshot.players) this.seat(player);
    this.noteSeated();
    if (ring.own) {
      this.turnTable(ring.own, false);
      ring.hideEmpty();
    } else {
      ring.showEmpty();
      this.onSeatsStand();
    }
    for (const player of snapshot.players) {
      this.onTrust(player);
      // he may have paid or won while the line was down
      if (player.uid === g.user.uid) g.user.chips = this.chipsOf(player);
    }
    this.showSnapshot(snapshot);
    this.showOwnChips();
    g.eventCenter.emit(TableBeanEvent.EVT_TABLE_READY_STATUS, { ready: true });
  }

  private seat(player: SeatedPlayer): TableSeat | undefined {
    const seat = this.seats[player.seatId];
    if (!seat) return undefined;
    if (!seat.isEmpty) seat.clearData();
    seat.setData(player);
    seat.showGiftShopBtn(player.giftId);
    seat.playSitDownAnim(false);
    return seat;
  }

  private onSitDown(record: SeatedPlayer): void {
    const seat = this.seat(record);
    if (!seat) return;
    seat.playSitDownAnim();
    seat.setSeatGray(true);
    g.audio.playSound('SIT_DOWN');
    this.noteSeated();
    if (seat.isMySelf) {
      this.turnTable(seat, true, () => seat.playSelfSitDownSpineAnim());
      if (!this.isSelfPlaying) this.parts.waitingLabel.show();
    }
    if (this.isSelfSeated) this.ring.hideEmpty();
    this.onPlayerSat(seat, seat.isMySelf);
  }

  private onSitDownFail(errorCode: number): void {
    if (SEAT_TAKEN.includes(errorCode)) g.ui.showTopTip(g.lang.getContent('table.tableSeatFull'));
    if (errorCode === ErrorCode.ERR_NOT_ENOUGH) g.ui.showTopTip(g.lang.getContent('table.chipsInsufficient'));
  }

  private onStandUp({ uid, reason }: LeaveRecord): void {
    const seat = this.seatOf(uid);
    if (!seat) return;
    const isOwn = seat.isMySelf;
    this.talk.leave(uid);
    this.onPlayerLeaves(seat, isOwn);
    this.onTrust({ seatId: seat.seatId, trustStatus: 0 });
    seat.clearData();
    seat.hideGiftShopBtn();
    if (isOwn) this.leaveSeat(seat, reason);
    seat.playLogoutAnim();
    this.noteSeated();
    if (this.seats.every(({ isEmpty }) => isEmpty)) this.resetTable();
  }

  private leaveSeat(seat: TableSeat, reason: number): void {
    this.isSelfPlaying = false;
    this.parts.waitingLabel.hide();
    seat.stopSitDownSpineAnim();
    if (TOO_FEW_CHIPS.includes(reason)) g.ui.showTopTip(g.lang.getContent('table.notEnoughChipsKicked'));
    if (g.switchTableParams) return;
    this.turnTable(this.seats[0]!, true);
    this.ring.showEmpty();
  }

  private onLogout(record: LeaveRecord): void {
    if (record.uid !== g.user.uid) {
      this.onStandUp(record);
      return;
    }
    explainLogout(record.reason, this.game);
    if (!this.tableSwitch.goOn()) this.quit();
  }

  private onTrust({ seatId, trustStatus = 0 }: TrustRecord): void {
    const seat = this.seats[seatId];
    if (!seat) return;
    const isOn = trustStatus === 1;
    if (isOn) seat.showTrust();
    else seat.hideTrust();
    if (!seat.isMySelf) return;
    g.user.trustStatus = trustStatus;
    this.parts.trustCover.active = isOn;
  }

  private noteSeated(): void {
    const { own } = this.ring;
    g.isSelfSit = own !== undefined;
    g.user.seatId = own?.seatId;
    const sitDownPlayers = this.seats.flatMap(({ player }) => player ?? []);
    if (this.snapshot) Object.assign(this.snapshot, { player: own?.player, sitDownPlayers });
  }

  /** Brings a seat to the bottom, the others round the table after it. */
  private turnTable(toBottom: TableSeat, isAnimated: boolean, done?: () => void): void {
    this.onSeatsWalk();
    const seconds = this.ring.rotate(toBottom, isAnimated);
    const stand = () => {
      this.onSeatsStand();
      if (this.parts.searchLight.node.active) this.turnSearchLight();
      done?.();
    };
    if (seconds > 0) this.scheduleOnce(stand, seconds);
    else stand();
  }

  turnSearchLight(): void {
    const seat = this.seats[this.curSpeakSeatId];
    const { ownSeat, searchLight } = this.description.layout;
    if (seat) this.parts.searchLight.turnTo((seat.isMySelf && ownSeat) || searchLight[seat.place]!);
  }

  private onRequestSitDown(seatId: number): void {
    const entry = this.snapshot ? this.description.entryChips(this.snapshot) : 0;
    if (g.user.chips >= entry) this.requestSeat(seatId);
    else tellTooFewChips(entry);
  }

  protected requestSeat(seatId: number): void {
    g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_SIT_DOWN, { seatId, buyInChips: 0, systemSelect: 0 });
  }

  /** The purse in the corner. */
  showOwnChips(): void {
    this.parts.ownChips.text = g.func.formatBigInt(g.user.chips);
  }

  // ---- the own player in a hand ----

  onOwnHand(): void {
    this.parts.waitingLabel.hide();
    if (g.user.funcSta?.exchangeGuide) g.user.isPlaying = true;
  }

  /** What he owns after a payment. */
  takeChips(userChips: number): void {
    g.user.chips = userChips;
    this.showOwnChips();
  }

  /** Nothing may lie between him and his tiles. */
  clearView(): void {
    this.parts.panels.close();
    g.ui.window.moveOutWindow();
    g.eventCenter.emit(TableBeanEvent.EVT_TABLE_SLOT_FOLD);
    g.eventCenter.emit(TableBeanEvent.EVT_WORLD_SPEAK_CLOSE);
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
    if (g.socketBean.isConnected()) this.leave('return', () => this.doReturn());
    else this.doReturn();
  }

  onStandUpClick(): void {
    this.closePanelsSoon();
    this.leave('standUp', () => g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_STAND_UP));
  }

  onSwitchTableClick(): void {
    this.closePanelsSoon();
    this.leave('switchTable', () => this.switchTable());
  }

  private leave(way: WayOut, go: () => void): void {
    if (!this.isBoundToHand) {
      g.audio.playSound('CLICK_BUTTON');
      go();
    } else if (this.isWindowAllowed()) this.talkOver(way, go);
  }

  /** He can't simply go: the running hand has something of his. */
  protected get isBoundToHand(): boolean {
    return this.isSelfPlaying;
  }

  /** What somebody hears who wants to go in the middle of a hand. `go` lets him. */
  protected talkOver(way: WayOut, _go: () => void): void {
    if (way === 'return') {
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
    } else g.ui.showDialog({ type: 'ALERT', content: g.lang.getContent(`table.${way}Tip`) });
  }

  doReturn(): void {
    if (g.socketBean.isConnected()) g.eventCenter.emit(this.description.events.EVT_CLI_REQUEST_LOGOUT);
    g.eventCenter.emit(TableBeanEvent.EVT_TABLE_READY_STATUS, { ready: false });
    this.quit();
  }

  protected switchTable(): void {
    this.talk.clear();
    g.eventCenter.emit(TableBeanEvent.EVT_TABLE_SLOT);
    this.tableSwitch.begin();
  }

  /** From the menu and the buttons at the sides. */
  openWindow(name: 'HelpView' | 'SettingView' | 'ExchangeTaskView' | 'PointPlayView'): void {
    this.closePanelsSoon();
    if (this.isWindowAllowed()) g.ui.showWindow(name);
  }

  private closePanelsSoon(): void {
    this.scheduleOnce(() => this.parts.panels.close(), PANEL_DELAY);
  }

  private quit(): void {
    g.eventCenter.emit(LobbyBeanEvent.EVT_QUIT_TO_LOBBY);
  }

  onTrustBtnClick(): void {
    g.audio.playSound('CLICK_BUTTON');
    const { EVT_CLI_REQUEST_CANCEL_TRUST: cancel } = this.description.events;
    if (cancel) g.eventCenter.emit(cancel);
  }
}

declare module '../core/context' {
  interface Context {
    /** The own player holds a seat at the table on the screen. */
    isSelfSit?: boolean;
    /** The stakes of the slot machine beside the table. */
    slotbet?: { blind: number };
  }
}

declare module '../core/user/UserRecord' {
  interface UserRecord {
    /** Magic emoji thrown within the running minute. */
    sendMagicCounter?: number;
  }
}
