import { g } from '../core/context';
import { TableBeanEvent } from '../core/events';
import { hear, hearOwn } from '../core/events/hear';
import type { TextKey } from '../core/lang/textKeys';
import type { Point } from '../engine';
import { ErrorCode } from '../protocol/errorCode';
import { clock } from '../shared/clock';
import { followOwnLooks } from '../shell/people/ownLooks';
import { canBeHeard } from './canBeHeard';
import { Leaving } from './road/Leaving';
import { SeatRing } from './seats/SeatRing';
import type { SeatedPlayer, TableSeat } from './seats/TableSeat';
import type { TableDescription, TableParts, TableSnapshot } from './TableDescription';
import type { TableHand } from './TableHand';
import { TableRoom } from './TableRoom';
import type { Speech } from './talk/chatBubble';
import { dealerSpeech, seatSpeech } from './talk/speeches';
import { tellTooFewChips } from './tooFewChips';
import type { HandEnd, LeaveRecord, SeatNews, TableNews, TrustRecord } from './traffic/tableTraffic';

/** Servers give either number for it. */
const TOO_FEW_CHIPS: readonly number[] = [ErrorCode.ERR_NOT_ENOUGH, ErrorCode.LOGOUT_NOT_ENOUGH];
/** Milliseconds in which a phone that had stopped the page shows it: what the page hears then is old. */
const WAKING = 500;

/**
 * What all tables do alike whose players take chairs: people who come, sit, stand and go, a table that turns towards
 * the own player, and changing to another one. A game adds its hand.
 */
export abstract class TableScene<Snapshot extends TableSnapshot = TableSnapshot> extends TableRoom<Snapshot> {
  readonly ring: SeatRing;
  /** What he hears who has too few chips left for his seat. */
  protected readonly tooPoorToStay?: TextKey;
  readonly leaving: Leaving;
  /** How a hand has ended is being shown. */
  isEndShown = false;

  constructor(
    protected override readonly description: TableDescription,
    protected override readonly parts: TableParts,
  ) {
    super(description, parts);
    this.ring = new SeatRing(description.layout);
    this.leaving = new Leaving(this as TableScene, description);
  }

  // ---- what a game brings ----

  abstract readonly hand: TableHand;
  /** Nothing of a hand is left on the table. */
  resetTable(): void {
    this.isEndShown = false;
    this.expectChips(0);
    this.hand.reset();
    this.followHand();
  }
  /** The people sit already; shows the hand, also in the middle of it. */
  protected abstract showSnapshot(snapshot: Snapshot): void;
  /** The seats begin to walk: what lies beside them hides until they stand. */
  protected onSeatsWalk(): void {}
  protected onSeatsStand(): void {}
  protected onPlayerSat(_seat: TableSeat, _isOwn: boolean): void {}
  /** Called while he is still on the seat. */
  protected onPlayerLeaves(_seat: TableSeat, _isOwn: boolean): void {}
  /** From the last move to the chips, and what else there is to see. */
  protected abstract showEnd(record: HandEnd): void;

  protected override get isBusy(): boolean {
    return super.isBusy || this.hand.needsView || this.isEndShown;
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

  speechOf(seat: TableSeat): Speech {
    return seatSpeech(this.pointOf(seat), seat.isMySelf);
  }

  get dealerPoint(): Point | undefined {
    return this.description.layout.dealer;
  }

  get dealerSpeech(): Speech | undefined {
    return this.dealerPoint && dealerSpeech(this.dealerPoint);
  }

  // ---- life ----

  override onLoad(): void {
    super.onLoad();
    this.parts.trustCover.active = false;
    this.parts.searchLight.turnOff();
    this.listen();
  }

  override start(): void {
    super.start();
    this.leaving.start();
    this.takeSnapshot();
    g.ui.hideSceneLoading();
  }

  /** Without a line he can decide nothing, but he may go. */
  protected override showOffline(isOffline: boolean): void {
    super.showOffline(isOffline);
    this.followHand();
  }

  protected override finishAnimations(): void {
    this.hand.finishDeal();
  }

  private listen(): void {
    const { events } = this.description;
    hearOwn<TableNews & SeatNews>(this, events, {
      EVT_SVR_LOGIN_SUCCESS: () => g.tableRoad.isOpening || this.takeSnapshot(),
      EVT_BROADCAST_GAME_START: (record) => {
        this.resetTable();
        this.hand.begin(record);
        if (this.hand.isSelfPlaying) this.onOwnHand();
        else this.showWaiting();
      },
      EVT_BROADCAST_GAME_OVER: (record) => {
        this.isEndShown = true;
        this.showEnd(record);
      },
      EVT_BROADCAST_SIT_DOWN: (record) => this.onSitDown(record),
      EVT_BROADCAST_LOGOUT: (record) => {
        if (record.uid !== g.user.uid) this.onStandUp(record);
      },
      EVT_BROADCAST_TRUST: (record) => this.onTrust(record),
      EVT_BROADCAST_STAND_UP: (record) => this.onStandUp(record),
      EVT_SVR_SIT_DOWN_FAIL: ({ errorCode }) => this.onSitDownFail(errorCode),
    });
    hear(this, {
      [TableBeanEvent.SIT_DOWN_CLICK]: (seatId) => this.onRequestSitDown(seatId),
    });
    followOwnLooks(this, () => this.ring.own?.showLooks());
  }

  // ---- people ----

  private takeSnapshot(): void {
    const { snapshot, ring } = this;
    if (!snapshot) return;
    const { visit } = g.tableRoad;
    g.user.trustStatus = 0;
    this.parts.trustCover.active = false;
    visit.slot = { ...visit.slot, blind: snapshot.blind };
    g.slotbet = visit.slot;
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
    for (const player of snapshot.players) this.onTrust(player);
    this.showSnapshot(snapshot);
    this.showOwnPlace();
    this.showOwnChips();
    g.eventCenter.emit(TableBeanEvent.EVT_TABLE_READY_STATUS, { ready: true });
    // the hand after which he wanted to go has ended unseen
    if (this.leaving.isDueAfterHand && !this.hand.isSelfPlaying) this.doReturn();
  }

  /** He is back in his hand, or waits for one. */
  private showOwnPlace(): void {
    const { hand, ring } = this;
    if (hand.isSelfDealtIn) ring.own?.playReconnectSpineAnim();
    else ring.own?.playSelfSitDownSpineAnim();
    if (hand.isSelfPlaying) this.onOwnHand();
    this.showWaiting();
  }

  /** Who sits and doesn't play waits for the next hand. While he is hosted, a button lies there. */
  protected showWaiting(): void {
    const { waitingLabel } = this.parts;
    if (this.isSelfSeated && !this.hand.isSelfDealtIn && !this.isHosted) waitingLabel.show();
    else waitingLabel.hide();
  }

  private seat(player: SeatedPlayer): TableSeat | undefined {
    const seat = this.seats[player.seatId];
    if (!seat) return undefined;
    if (!seat.isEmpty && seat.player?.uid !== player.uid) seat.clearData();
    seat.setData(player);
    seat.showGiftShopBtn(player.giftId);
    seat.playSitDownAnim(false);
    return seat;
  }

  private onSitDown(record: SeatedPlayer): void {
    const sitsAlready = this.seatOf(record.uid)?.seatId === record.seatId;
    const seat = this.seat(record);
    if (!seat) return;
    this.noteSeated();
    if (sitsAlready) return;
    seat.playSitDownAnim();
    seat.setSeatGray(true);
    g.audio.playSound('SIT_DOWN');
    if (seat.isMySelf) {
      this.turnTable(seat, true, () => seat.playSelfSitDownSpineAnim());
      this.showWaiting();
    }
    if (this.isSelfSeated) this.ring.hideEmpty();
    this.onPlayerSat(seat, seat.isMySelf);
  }

  protected onSitDownFail(errorCode: number): void {
    const { noChairLeft = ErrorCode.ERR_FULL } = this.description;
    // the answer to a second tap
    if (this.isSelfSeated) return;
    if (errorCode === noChairLeft) g.tell('table.tableSeatFull');
    if (errorCode === ErrorCode.ERR_NOT_ENOUGH) g.tell('table.chipsInsufficient');
  }

  private onStandUp({ uid, reason = ErrorCode.LOGOUT_NORMAL }: LeaveRecord): void {
    const seat = this.seatOf(uid);
    if (!seat) return;
    const isOwn = seat.isMySelf;
    this.talk.leave(uid);
    this.onPlayerLeaves(seat, isOwn);
    this.onTrust({ uid, trustStatus: 0 });
    seat.clearData();
    seat.hideGiftShopBtn();
    this.hand.leave(uid);
    this.followHand();
    if (isOwn) this.leaveSeat(seat, reason);
    seat.playLogoutAnim();
    this.noteSeated();
    if (this.seats.every(({ isEmpty }) => isEmpty)) this.resetTable();
  }

  private leaveSeat(seat: TableSeat, reason: number): void {
    seat.stopSitDownSpineAnim();
    if (this.tooPoorToStay && TOO_FEW_CHIPS.includes(reason)) g.tell(this.tooPoorToStay);
    if (g.tableRoad.isSwitchingTable) return;
    this.turnTable(this.seats[0]!, true);
    this.ring.showEmpty();
  }

  get isHosted(): boolean {
    return this.parts.trustCover.active;
  }

  private onTrust({ uid, trustStatus = 0 }: TrustRecord): void {
    const seat = this.seatOf(uid);
    if (!seat) return;
    const isOn = trustStatus === 1;
    if (isOn) seat.showTrust();
    else seat.hideTrust();
    if (!seat.isMySelf) return;
    const wasHosted = this.isHosted;
    g.user.trustStatus = trustStatus;
    this.parts.trustCover.active = isOn;
    if (wasHosted !== isOn) this.showWaiting();
    this.followHand();
  }

  private noteSeated(): void {
    const { own } = this.ring;
    g.isSelfSit = own !== undefined;
    g.user.seatId = own?.seatId;
    const sitDownPlayers = this.seats.flatMap(({ player }) => player ?? []);
    if (this.snapshot) Object.assign(this.snapshot, { player: own?.player, sitDownPlayers });
    if (!own) this.showWaiting();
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

  private turnSearchLight(): void {
    const seat = this.seats[this.hand.curSpeakSeatId];
    const { ownSeat, searchLight } = this.description.layout;
    if (seat && searchLight) this.parts.searchLight.turnTo((seat.isMySelf && ownSeat) || searchLight[seat.place]!);
    else this.parts.searchLight.turnOff();
  }

  private onRequestSitDown(seatId: number): void {
    if (this.leaving.isSettling || !this.snapshot || !canBeHeard()) return;
    const { minBuyIn = 0 } = this.snapshot;
    if (g.user.chips >= minBuyIn) this.requestSeat(seatId);
    else tellTooFewChips(minBuyIn);
  }

  protected requestSeat(seatId: number): void {
    g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_SIT_DOWN, { seatId, buyInChips: 0, systemSelect: 0 });
  }

  /** The purse in the corner. */
  showOwnChips(): void {
    this.parts.ownChips.text = g.func.formatBigInt(this.seenChips);
  }

  // ---- the own player in a hand ----

  protected onOwnHand(): void {
    this.parts.waitingLabel.hide();
    if (g.user.funcSta?.exchangeGuide) g.user.isPlaying = true;
  }

  /** The light falls on whoever is on turn; windows make room while it is the own player, and come back after that. */
  followHand(): void {
    const { window } = g.ui;
    const canPlay = !this.parts.miniLoading.active;
    this.turnSearchLight();
    if (!this.hand.needsView || !canPlay) {
      window.moveBackWindow();
      g.eventCenter.emit(TableBeanEvent.EVT_WORLD_SPEAK_OUT);
    } else if (window.getIsInside()) {
      window.moveOutWindow();
      this.closePanels();
    }
  }

  /** What has slid over the table doesn't come back by itself. */
  protected closePanels(): void {
    this.parts.panels.close();
    g.eventCenter.emit(TableBeanEvent.EVT_TABLE_SLOT_FOLD);
    g.eventCenter.emit(TableBeanEvent.EVT_WORLD_SPEAK_CLOSE);
  }

  /** Who looks away when his hand has ended, or so many seconds later, isn't dealt the next one: he gives up his chair. */
  protected leaveUnseen(seconds = 0): void {
    const { visit } = g.tableRoad;
    const ask = () => {
      const isHere = g.tableRoad.visit === visit && this.isSelfSeated;
      if (!g.isBackGround || !isHere || this.hand.isRunning) return;
      if (this.leaving.isDueAfterHand) this.doReturn();
      else if (this.description.entryInList) this.leaving.askToStand();
    };
    clock.after(1000 * seconds, () => g.isBackGround && clock.after(WAKING, ask));
  }

  // ---- the menu ----

  onReturnClick(): void {
    this.closePanelsSoon();
    this.leaving.goHome();
  }

  /** On his own turn he only hears why not: the menu stays open. */
  onStandUpClick(): void {
    if (this.hand.isSelfPlaying && !this.isWindowAllowed()) return;
    this.closePanelsSoon();
    this.leaving.standUp();
  }

  onSwitchTableClick(): void {
    this.closePanelsSoon();
    this.leaving.switchTable();
  }

  mayOpenChest(): boolean {
    return true;
  }

  /** What still moves and sounds doesn't belong to the next table. */
  comeToRest(): void {
    g.audio.leave(this.description.game);
    this.talk.clear();
    g.eventCenter.emit(TableBeanEvent.EVT_TABLE_SLOT);
  }

  onTrustBtnClick(): void {
    g.audio.playSound('CLICK_BUTTON');
    const { EVT_CLI_REQUEST_CANCEL_TRUST: cancel } = this.description.events;
    if (cancel && canBeHeard()) g.eventCenter.emit(cancel);
  }
}
