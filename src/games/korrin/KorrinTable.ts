import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import { hear } from '../../core/hear';
import { fillPlain } from '../../core/lang/fill';
import type { Label, Point } from '../../engine';
import { KorrinPlayerStatus } from '../../protocol/games/korrinCodes';
import type { BankerIcon } from '../../table/BankerIcon';
import type { ControlPanel } from '../../table/betting/ControlPanel';
import type { TableParts } from '../../table/TableDescription';
import { TableScene, type WayOut } from '../../table/TableScene';
import type { TableSeat } from '../../table/TableSeat';
import type { KorrinArrangeCardCountDown } from './KorrinArrangeCardCountDown';
import { KorrinArranging } from './KorrinArranging';
import { KorrinBeanEvent, type KorrinPlayer, type KorrinSnapshot } from './KorrinBeanEvent';
import { type HandParts, KorrinHand } from './KorrinHand';
import type { KorrinSeat } from './KorrinSeat';
import { KorrinShowdown } from './KorrinShowdown';
import { korrinTable } from './korrinDescription';
import { DEALER_ICON_POS, placeOf } from './korrinLayout';
import type { PlayerSpot } from './PlayerSpot';

export interface KorrinParts extends TableParts, HandParts {
  spots: readonly PlayerSpot[];
  panel: ControlPanel;
  countDown: KorrinArrangeCardCountDown;
  dealerIcon: BankerIcon;
  totalPot: Label;
  tableId: Label;
  blind: Label;
}

const BEFORE_SWITCH = 0.5;
const QUESTIONS = {
  return: 'korrin.dialogLogoutRoom',
  standUp: 'korrin.dialogStandUp',
  switchTable: 'korrin.dialogExchangeTable',
} as const;

/** A table of seven at Korrin: who sits there with how many chips, and what the own player can do. */
export class KorrinTable extends TableScene<KorrinSnapshot> {
  bankerSeatId = -1;
  readonly hand: KorrinHand;
  private readonly arranging: KorrinArranging;
  private readonly showdown: KorrinShowdown;
  /** Chips of his are in the pot. */
  private hasBetted = false;

  constructor(protected override readonly parts: KorrinParts) {
    super(korrinTable(), parts);
    this.ring.seats.push(...parts.spots.map(({ seat }) => seat));
    this.hand = new KorrinHand(this, parts);
    this.arranging = new KorrinArranging(this, parts.countDown);
    this.showdown = new KorrinShowdown(this, this.hand, this.arranging, parts.pots);
  }

  override get seats(): readonly KorrinSeat[] {
    return this.ring.seats as KorrinSeat[];
  }

  get spots(): readonly PlayerSpot[] {
    return this.parts.spots;
  }

  get ownSpot(): PlayerSpot | undefined {
    return this.spotOf(g.user.uid);
  }

  spotOf(uid: number): PlayerSpot | undefined {
    return this.spots.find(({ seat }) => seat.player?.uid === uid);
  }

  get panel(): ControlPanel {
    return this.parts.panel;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(this.hand);
    this.node.addComponent(this.arranging);
    this.parts.layers.anim.addComponent(this.showdown);
    hear(this, {
      [KorrinBeanEvent.EVT_SVR_AUTO_ADD_CHIPS]: ({ buyin }) => this.onAutoAddChips(buyin),
    });
  }

  // ---- the whole table at once ----

  protected override showSnapshot(snapshot: KorrinSnapshot): void {
    const { tableId, blind, waitingLabel } = this.parts;
    const { players, minBuyIn, norBuyIn } = snapshot;
    const own = players.find(({ uid }) => uid === g.user.uid);
    const isRunning = players.some(isDealtIn);
    tableId.text = `ID ${snapshot.tid}`;
    blind.text = `Buta ${g.func.formatBigInt(snapshot.blind, 0)}`;
    this.bankerSeatId = snapshot.bankerSeatId;
    this.parts.dealerIcon.placeAt(isRunning ? this.bankerPoint : DEALER_ICON_POS);
    this.panel.setTable({ minBuyIn, quickBuyIn: norBuyIn });
    this.restPanel();
    this.isSelfPlaying = own !== undefined && isInHand(own);
    this.hasBetted = this.isSelfPlaying;
    if (own) this.showOwn(own);
    if (this.isSelfPlaying) this.onOwnHand();
    else if (own && !isDealtIn(own)) waitingLabel.show();
    else waitingLabel.hide();
    if (!isRunning) return;
    this.hand.show(snapshot);
    this.arranging.resume(players);
  }

  private showOwn({ seatChips, cardCount, playStatus }: KorrinPlayer): void {
    const { seat } = this.ownSpot!;
    this.panel.setSeatChips(seatChips);
    if (playStatus === KorrinPlayerStatus.LOOK_ON) seat.setSeatGray(true);
    if (cardCount) seat.playReconnectSpineAnim();
    else seat.playSelfSitDownSpineAnim();
  }

  override resetTable(): void {
    this.curSpeakSeatId = -1;
    this.isSelfPlaying = false;
    this.hasBetted = false;
    this.parts.searchLight.turnOff();
    this.hand.reset();
    this.arranging.reset();
    this.showdown.reset();
    for (const spot of this.spots) spot.reset();
    this.panel.clearData();
  }

  protected override finishAnimations(): void {
    this.hand.finishDeal();
  }

  showTotalPot(chips: number): void {
    const { totalPot } = this.parts;
    totalPot.text = fillPlain(g.lang.getContent('table.totalPot'), { chips: g.func.formatBigInt(chips) });
    totalPot.node.active = chips > 0;
  }

  // ---- seats ----

  protected override onSeatsWalk(): void {
    this.hand.finishDeal();
    this.parts.pots.stopDividing();
    this.parts.dealerIcon.placeAt(undefined);
    this.showThings(0);
  }

  protected override onSeatsStand(): void {
    for (const spot of this.spots) spot.settle();
    this.showThings(255);
    this.parts.dealerIcon.placeAt(this.bankerPoint);
    if (!this.isSelfSeated) this.restPanel();
  }

  /** What lies beside the seats can't walk along. */
  private showThings(opacity: number): void {
    for (const { cards, marker } of this.spots) {
      cards.setAllCardOpacity(opacity);
      marker.node.opacity = opacity;
    }
  }

  protected override onPlayerSat(seat: TableSeat, isOwn: boolean): void {
    this.spots[seat.seatId]!.cards.resetData();
    if (isOwn) this.panel.setSeatChips(seat.player!.seatChips);
    if (isOwn || !this.isSelfSeated) this.restPanel();
  }

  protected override onPlayerLeaves(seat: TableSeat, isOwn: boolean): void {
    const { cards, marker, winChips } = this.spots[seat.seatId]!;
    winChips.hideWinChipsLabel();
    marker.hide();
    cards.resetData();
    cards.node.active = false;
    if (!isOwn) return;
    this.hasBetted = false;
    this.panel.clearData();
    g.ui.window.moveBackWindow();
  }

  /** He chooses what he brings along. */
  protected override requestSeat(seatId: number): void {
    const { minBuyIn, maxBuyIn } = this.snapshot!;
    g.ui.showWindow('BuyInView', { minBuyIn, maxBuyIn, seatId, isFromPackage: true });
  }

  // ---- the banker ----

  moveBankerTo(seatId: number): void {
    this.bankerSeatId = seatId;
    this.parts.dealerIcon.moveTo(this.bankerPoint);
  }

  private get bankerPoint(): Point {
    const seat = this.seats[this.bankerSeatId];
    return seat && !seat.isEmpty ? placeOf('dealerIcon', seat.place, seat.isMySelf) : DEALER_ICON_POS;
  }

  // ---- the own player ----

  /** Who isn't in the new hand waits for the next. */
  startHand(players: readonly { uid: number; seatChips: number }[]): void {
    for (const seat of this.seats) {
      seat.setSeatGray(!seat.isEmpty && !players.some(({ uid }) => uid === seat.player?.uid));
    }
    this.isSelfPlaying = players.some(({ uid }) => uid === g.user.uid);
    if (this.isSelfPlaying) this.onOwnHand();
    this.restPanel();
  }

  /** His chips go into the pot. */
  spendChips(seatChips: number, userChips: number): void {
    this.hasBetted = true;
    this.panel.setSeatChips(seatChips);
    this.takeChips(userChips);
  }

  /** He has folded, or it is over. */
  leaveHand(): void {
    this.isSelfPlaying = false;
    this.hasBetted = false;
    g.ui.window.moveBackWindow();
    this.restPanel();
  }

  endTurn(): void {
    this.curSpeakSeatId = -1;
    this.parts.searchLight.turnOff();
    this.stopTimers();
  }

  stopTimers(): void {
    for (const seat of this.seats) seat.stopTimer();
  }

  /** Nothing to decide now: who stands may take a seat. */
  restPanel(): void {
    const isFree = this.seats.some(({ isEmpty }) => isEmpty);
    if (isFree && !this.isSelfSeated) this.panel.playShowSitDownAnim();
    else this.panel.playHideAnim();
  }

  /** Chips spent elsewhere are gone from the seat too. */
  override showOwnChips(): void {
    super.showOwnChips();
    const seat = this.ownSpot?.seat;
    if (!seat || g.user.chips >= seat.seatChips) return;
    seat.setSeatChipsLabel(g.user.chips);
    this.panel.setSeatChips(g.user.chips);
    this.panel.setRaiseMaxBet(g.user.chips);
  }

  private onAutoAddChips(buyin: number): void {
    if (!this.isSelfSeated) return;
    const chips = g.func.formatBigInt(buyin);
    g.ui.showTopTip(fillPlain(g.lang.getContent('korrin.autoAddChipsTip'), { chips }));
  }

  // ---- leaving ----

  protected override get isBoundToHand(): boolean {
    return this.hasBetted;
  }

  /** His bets are lost when he goes now, so he is asked. */
  protected override talkOver(way: WayOut, go: () => void): void {
    g.ui.showDialog({
      type: 'NORMAL',
      content: g.lang.getContent(QUESTIONS[way]),
      cannotTouchClose: way === 'switchTable',
      cannotClose: way === 'switchTable',
      target: this,
      callback: (answer) => {
        if (answer === g.ui.DialogConst.CONFIRM_BUTTON_CLICK) go();
      },
    });
  }

  /** His chips come back to him first: they decide where he can go. */
  protected override switchTable(): void {
    g.dataBean.syncChips(() => {
      g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_STAND_UP);
      this.scheduleOnce(() => super.switchTable(), BEFORE_SWITCH);
    });
  }
}

const isDealtIn = ({ playStatus }: KorrinPlayer): boolean =>
  playStatus !== KorrinPlayerStatus.LOOK_ON && playStatus !== KorrinPlayerStatus.NON_PLAY;

const isInHand = (player: KorrinPlayer): boolean => isDealtIn(player) && player.playStatus !== KorrinPlayerStatus.FOLD;
