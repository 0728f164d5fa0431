import { g } from '../../core/context';
import { fillPlain } from '../../core/lang/fill';
import type { TextKey } from '../../core/lang/textKeys';
import type { Label, Point } from '../../engine';
import type { BankerIcon } from '../BankerIcon';
import type { TableSeat } from '../seats/TableSeat';
import type { SnapshotPlayer, TableDescription, TableParts, TableSnapshot } from '../TableDescription';
import { TableScene, type WayOut } from '../TableScene';
import type { BettingHand } from './BettingHand';
import type { BettingPots } from './BettingPots';
import type { BettingSeat } from './BettingSeat';
import type { BettingSpot } from './BettingSpot';
import { BANKER_MARK_RESTS } from './bettingLayout';
import type { ControlPanel } from './ControlPanel';

export interface BettingSnapshot extends TableSnapshot {
  players: readonly (SnapshotPlayer & { playStatus: number })[];
  bankerSeatId: number;
  /** Not every table fills all its chairs. */
  maxSeatCount: number;
  minBuyIn: number;
  maxBuyIn: number;
  /** Seconds of a turn. */
  speakTime: number;
}

export interface BettingParts<Spot extends BettingSpot = BettingSpot> extends TableParts {
  spots: readonly Spot[];
  pots: BettingPots;
  panel: ControlPanel;
  dealerIcon: BankerIcon;
  totalPot: Label;
  tableId: Label;
  blind: Label;
}

/** A table where people bet: who sits there with how many chips, and what the own player can do. */
export abstract class BettingTable<
  Snapshot extends BettingSnapshot = BettingSnapshot,
  Spot extends BettingSpot = BettingSpot,
> extends TableScene<Snapshot> {
  bankerSeatId = -1;
  abstract override readonly hand: BettingHand;
  /** Chips of his are in the pot. */
  private hasBetted = false;

  constructor(
    description: TableDescription,
    protected override readonly parts: BettingParts<Spot>,
  ) {
    super(description, parts);
    this.ring.seats.push(...parts.spots.map(({ seat }) => seat));
  }

  // ---- what a game brings ----

  /** He holds cards of the hand that is being played, or has folded them. */
  protected abstract isDealtIn(player: Snapshot['players'][number], snapshot: Snapshot): boolean;
  protected abstract hasFolded(player: Snapshot['players'][number]): boolean;
  /** Of who takes any seat with one tap. */
  protected abstract quickBuyIn(snapshot: Snapshot): number;
  protected abstract stakes(snapshot: Snapshot): string;
  /** Texts that ask whether he means to go. */
  protected abstract readonly questions: Readonly<Record<WayOut, TextKey>>;
  protected abstract showHand(snapshot: Snapshot): void;

  override get seats(): readonly BettingSeat[] {
    return this.ring.seats as BettingSeat[];
  }

  get spots(): readonly Spot[] {
    return this.parts.spots;
  }

  get ownSpot(): Spot | undefined {
    return this.spotOf(g.user.uid);
  }

  spotOf(uid: number): Spot | undefined {
    return this.spots.find(({ seat }) => seat.player?.uid === uid);
  }

  get panel(): ControlPanel {
    return this.parts.panel;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(this.hand);
  }

  // ---- the whole table at once ----

  protected override showSnapshot(snapshot: Snapshot): void {
    const { tableId, blind, waitingLabel, dealerIcon } = this.parts;
    const dealtIn = snapshot.players.filter((player) => this.isDealtIn(player, snapshot));
    const own = snapshot.players.find(({ uid }) => uid === g.user.uid);
    const isOwnDealtIn = own !== undefined && dealtIn.includes(own);
    tableId.text = `ID ${snapshot.tid}`;
    blind.text = this.stakes(snapshot);
    this.bankerSeatId = snapshot.bankerSeatId;
    dealerIcon.placeAt(dealtIn.length > 0 ? this.bankerPoint : BANKER_MARK_RESTS);
    this.panel.setTable({ minBuyIn: snapshot.minBuyIn, quickBuyIn: this.quickBuyIn(snapshot) });
    this.restPanel();
    this.hand.isSelfPlaying = isOwnDealtIn && !this.hasFolded(own);
    this.hasBetted = this.hand.isSelfPlaying;
    if (own) this.showOwn(own, isOwnDealtIn);
    if (this.hand.isSelfPlaying) this.onOwnHand();
    else if (own && !isOwnDealtIn) waitingLabel.show();
    else waitingLabel.hide();
    if (dealtIn.length > 0) this.showHand(snapshot);
  }

  protected showOwn({ seatChips }: Snapshot['players'][number], isDealtIn: boolean): void {
    const { seat } = this.ownSpot!;
    this.panel.setSeatChips(seatChips);
    if (isDealtIn) seat.playReconnectSpineAnim();
    else seat.playSelfSitDownSpineAnim();
  }

  override resetTable(): void {
    super.resetTable();
    this.hasBetted = false;
    for (const spot of this.spots) spot.reset();
    this.panel.clearData();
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
    for (const spot of this.spots) spot.showThings(false);
  }

  protected override onSeatsStand(): void {
    for (const spot of this.spots) {
      spot.settle();
      spot.showThings(true);
    }
    this.parts.dealerIcon.placeAt(this.bankerPoint);
    if (!this.isSelfSeated) this.restPanel();
  }

  protected override onPlayerSat(seat: TableSeat, isOwn: boolean): void {
    this.spots[seat.seatId]!.clearCards();
    if (isOwn) this.panel.setSeatChips(seat.player!.seatChips);
    if (isOwn || !this.isSelfSeated) this.restPanel();
  }

  protected override onPlayerLeaves(seat: TableSeat, isOwn: boolean): void {
    const spot = this.spots[seat.seatId]!;
    spot.clearCards();
    spot.winChips.hideWinChipsLabel();
    if (!isOwn) return;
    g.dataBean.syncChips();
    this.hasBetted = false;
    this.panel.clearData();
  }

  /** He chooses what he brings along. */
  protected override requestSeat(seatId: number): void {
    const { minBuyIn, maxBuyIn } = this.snapshot!;
    g.ui.showWindow('BuyInView', { minBuyIn, maxBuyIn, seatId });
  }

  // ---- the banker ----

  moveBankerTo(seatId: number): void {
    this.bankerSeatId = seatId;
    this.parts.dealerIcon.moveTo(this.bankerPoint);
  }

  private get bankerPoint(): Point {
    const spot = this.spots[this.bankerSeatId];
    return spot && !spot.seat.isEmpty ? spot.bankerPoint : BANKER_MARK_RESTS;
  }

  // ---- the own player ----

  /** Who isn't in the new hand waits for the next. */
  startHand(players: readonly { uid: number; seatChips: number }[]): void {
    for (const seat of this.seats) {
      seat.setSeatGray(!seat.isEmpty && !players.some(({ uid }) => uid === seat.player?.uid));
    }
    if (this.hand.isSelfPlaying) this.onOwnHand();
    this.restPanel();
  }

  /** His chips go into the pot. */
  spendChips(seatChips: number): void {
    this.hasBetted = true;
    this.panel.setSeatChips(seatChips);
  }

  /** He has folded, or it is over. */
  leaveHand(): void {
    this.hasBetted = false;
    this.restPanel();
  }

  stopTimers(): void {
    for (const seat of this.seats) seat.stopTimer();
  }

  /** Nothing to decide now: who stands may take a seat. */
  restPanel(): void {
    const seated = this.seats.filter(({ isEmpty }) => !isEmpty).length;
    const isFree = seated < (this.snapshot?.maxSeatCount ?? this.seats.length);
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

  // ---- leaving ----

  protected override get isBoundToHand(): boolean {
    return this.description.holdsOnlyBettors ? this.hasBetted : this.hand.isSelfPlaying;
  }

  /** His bets are lost when he goes now, so he is asked. */
  protected override talkOver(way: WayOut, go: () => void): void {
    g.ui.showDialog({
      type: 'NORMAL',
      content: g.lang.getContent(this.questions[way]),
      cannotTouchClose: way === 'switchTable',
      cannotClose: way === 'switchTable',
      target: this,
      callback: (answer) => {
        if (answer === g.ui.DialogConst.CONFIRM_BUTTON_CLICK) go();
      },
    });
  }
}
