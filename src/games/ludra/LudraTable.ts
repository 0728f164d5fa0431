import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import type { Label, Point } from '../../engine';
import { tableTypes } from '../../protocol/gameFacts';
import type { TableParts } from '../../table/TableDescription';
import { TableScene } from '../../table/TableScene';
import { HandFlow, type HandParts } from './HandFlow';
import type { GameOverRecord, LudraTableState } from './LudraBeanEvent';
import type { LudraSeat } from './LudraSeat';
import { ludraTable } from './ludraDescription';
import { BESIDE_SEAT } from './ludraLayout';
import { handOfSnapshot } from './rules/HandState';

export interface LudraParts extends TableParts, HandParts {
  bet: Label;
  tableId: Label;
}

/** A table of four at Ludra: who sits there, who is the banker, and what stands at the edges. */
export class LudraTable extends TableScene<LudraTableState> {
  readonly hand: HandFlow;
  bankerSeatId = -1;

  constructor(protected override readonly parts: LudraParts) {
    super(ludraTable(), parts);
    this.hand = new HandFlow(this, parts);
  }

  override get seats(): readonly LudraSeat[] {
    return this.ring.seats as LudraSeat[];
  }

  get isDoubleRoom(): boolean {
    return this.snapshot?.tableType === tableTypes.LUDRA_DOUBLE;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(this.hand);
    hear(this, {
      [TableBeanEvent.EVT_TOTAL_CLOSE]: () => {
        if (this.isSelfSeated && !this.hand.isSelfPlaying) this.parts.waitingLabel.show();
      },
    });
  }

  protected override showSnapshot(snapshot: LudraTableState): void {
    const { bet, tableId, waitingLabel } = this.parts;
    const hand = handOfSnapshot(snapshot);
    g._ludraTableType = snapshot.tableType;
    bet.text = `Bet:${g.func.formatBigInt(snapshot.blind, 0)}`;
    tableId.text = `ID:${snapshot.tid}`;
    for (const seat of this.seats) seat.setSeatGray(!seat.isEmpty);
    this.bankerSeatId = snapshot.bankerSeatId;
    this.placeBankerIcon();
    this.hand.show(hand);
    if (this.hand.isSelfPlaying) this.onOwnHand();
    else if (this.isSelfSeated) waitingLabel.show();
    else waitingLabel.hide();
    if (this.hand.isSelfPlaying) this.ring.own!.playReconnectSpineAnim();
    else this.ring.own?.playSelfSitDownSpineAnim();
  }

  /** Everything a Ludra player owns is at stake, so the seat shows all of it. */
  override showOwnChips(): void {
    super.showOwnChips();
    this.ring.own?.setSeatChipsLabel(this.seenChips);
  }

  override comeToRest(): void {
    this.parts.chips.clearChipsAnim();
    for (const seat of this.seats) seat.stopWinHandCardsAnim();
    super.comeToRest();
  }

  // ---- seats ----

  protected override onSeatsWalk(): void {
    this.parts.dealerIcon.placeAt(undefined);
  }

  protected override onSeatsStand(): void {
    this.placeBankerIcon();
    this.hand.placeAlarm();
  }

  protected override onPlayerLeaves(seat: LudraSeat, isOwn: boolean): void {
    if (seat.seatId === this.bankerSeatId) this.parts.dealerIcon.placeAt(undefined);
    this.parts.openHands.remove(seat);
    if (isOwn) this.parts.handCards.reset();
  }

  /** Where the banker's mark lies; nowhere when his seat is free. */
  get bankerPoint(): Point | undefined {
    const seat = this.seats[this.bankerSeatId];
    if (!seat || seat.isEmpty) return undefined;
    const { x, y } = this.pointOf(seat);
    const beside = BESIDE_SEAT.dealerIcon[seat.place]!;
    return { x: x + beside.x, y: y + beside.y };
  }

  private placeBankerIcon(): void {
    this.parts.dealerIcon.placeAt(this.bankerPoint);
  }

  onHandOver({ winnerUid, players }: GameOverRecord): void {
    if (this.snapshot) this.snapshot.winnerUid = winnerUid;
    // who doesn't look isn't dealt in again
    const tookPart = players?.some(({ uid }) => uid === g.user.uid);
    if (g.isBackGround && tookPart) g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_STAND_UP);
  }

  /** Everything has been shown: who took part reads the result, then the table is bare. */
  closeHand(record: GameOverRecord): void {
    const tookPart = record.players?.some(({ uid }) => uid === g.user.uid);
    if (tookPart && (g.isSwitchingTable || !this.snapshot)) return;
    if (tookPart && this.isReturnWhenGameEnd) {
      this.doReturn();
      return;
    }
    if (tookPart && this.isSelfSeated) {
      const data = { ...record, tid: this.snapshot!.tid };
      g.ui.showWindow('TotalAnim', { data, isDoubleField: this.isDoubleRoom });
    }
    this.resetTable();
  }
}
