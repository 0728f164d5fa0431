import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { clock } from '../../shared/clock';
import type { TableSeat } from '../seats/TableSeat';
import type { SnapshotPlayer, TableDescription, TableSnapshot } from '../TableDescription';
import { TableScene } from '../TableScene';
import { showTableFacts } from '../tableFacts';
import type { HandEnd } from '../traffic/tableTraffic';
import type { BettingHand, BettingParts, HandTable } from './BettingHand';
import type { BettingShowdown } from './BettingShowdown';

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

/** A table where people bet: who sits there with how many chips, and how he comes and goes. */
export abstract class BettingTable<Snapshot extends BettingSnapshot = BettingSnapshot>
  extends TableScene<Snapshot>
  implements HandTable
{
  abstract override readonly hand: BettingHand;
  protected abstract readonly showdown: BettingShowdown;

  constructor(
    description: TableDescription,
    protected override readonly parts: BettingParts,
  ) {
    super(description, parts);
    this.ring.seats.push(...parts.spots.map(({ seat }) => seat));
  }

  // ---- what a game brings ----

  /** Of who takes any seat with one tap. */
  protected abstract quickBuyIn(snapshot: Snapshot): number;
  protected abstract stakes(snapshot: Snapshot): string;
  /** Nothing between two hands. */
  protected abstract showHand(snapshot: Snapshot): void;

  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(this.hand);
    this.parts.layers.anim.addComponent(this.showdown);
    hear(this, {
      // one that comes late was asked for before the silence
      [LobbyBeanEvent.UPDATA_NETWORK_DELAY]: (delay) => g.socketBean.hasGameLink && this.noteLine(clock.now() - delay),
    });
  }

  /**
   * The table could be heard then. In a silence as long as a turn his next one may have passed: what he has chosen for it
   * holds for no other.
   */
  private noteLine(at: number): void {
    const { visit } = g.tableRoad;
    const { heardAt = at } = visit;
    if (at - heardAt > 1000 * (this.snapshot?.speakTime ?? 0)) this.parts.panel.forgetChoice();
    visit.heardAt = Math.max(heardAt, at);
  }

  // ---- the whole table at once ----

  protected override showSnapshot(snapshot: Snapshot): void {
    const { hand, parts } = this;
    this.noteLine(clock.now());
    showTableFacts(parts, snapshot.tid, this.stakes(snapshot));
    parts.panel.setTable({ minBuyIn: snapshot.minBuyIn, quickBuyIn: this.quickBuyIn(snapshot) });
    this.showHand(snapshot);
    if (!hand.isRunning) this.restPanel();
    parts.dealerIcon.placeAt(hand.bankerPoint);
  }

  override resetTable(): void {
    super.resetTable();
    for (const spot of this.parts.spots) spot.reset();
    this.showdown.reset();
  }

  // ---- the end of a hand ----

  protected override showEnd(record: HandEnd): void {
    this.showdown.play(record);
    this.leaveUnseen();
  }

  clearAfterHand(): void {
    this.resetTable();
    this.restPanel();
  }

  // ---- seats ----

  protected override onSeatsWalk(): void {
    const { pots, dealerIcon, spots } = this.parts;
    this.hand.finishDeal();
    pots.stopDividing();
    dealerIcon.placeAt(undefined);
    for (const spot of spots) spot.showThings(false);
  }

  protected override onSeatsStand(): void {
    const { dealerIcon, spots } = this.parts;
    for (const spot of spots) {
      spot.settle();
      spot.showThings(true);
    }
    dealerIcon.placeAt(this.hand.bankerPoint);
    if (!this.isSelfSeated) this.restPanel();
  }

  protected override onPlayerSat(seat: TableSeat, isOwn: boolean): void {
    this.parts.spots[seat.seatId]!.clearCards();
    if (isOwn || !this.isSelfSeated) this.restPanel();
  }

  protected override onSitDownFail(errorCode: number): void {
    super.onSitDownFail(errorCode);
    if (!this.isSelfSeated) this.restPanel();
  }

  protected override onPlayerLeaves(seat: TableSeat, _isOwn: boolean): void {
    const spot = this.parts.spots[seat.seatId]!;
    // a deal ends with its last card, which may be his
    this.parts.deal.finish();
    spot.clearCards();
    spot.winChips.hideWinChipsLabel();
    this.showdown.endWin(spot.seat);
  }

  /** He chooses what he brings along. */
  protected override requestSeat(seatId: number): void {
    const { minBuyIn, maxBuyIn } = this.snapshot!;
    g.ui.showWindow('BuyInView', { minBuyIn, maxBuyIn, seatId });
  }

  restPanel(): void {
    const { panel } = this.parts;
    const seated = this.seats.filter(({ isEmpty }) => !isEmpty).length;
    const hasFreeChair = seated < (this.snapshot?.maxSeatCount ?? 0);
    if (hasFreeChair && !this.isSelfSeated) panel.playShowSitDownAnim();
    else panel.playHideAnim();
  }

  override showOwnChips(): void {
    super.showOwnChips();
    this.hand.followPurse();
    if (!this.isSelfSeated) this.restPanel();
  }
}
