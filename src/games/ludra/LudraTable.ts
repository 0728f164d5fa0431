/*
 * Turns each snapshot of a Ludra table into what is seen: labels, grey seats and the running hand,
 * which LudraHand plays with this table as its HandTable. When a hand ends, showEnd passes the
 * record to the hand, and the showdown calls closeHand once its time is over. closeHand then opens
 * the result window or leaves, and otherwise just clears the table. When that window closes with
 * EVT_TOTAL_CLOSE, the table goes back to waiting.
 */
import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import type { Label } from '../../engine';
import { tableTypes } from '../../protocol/gameFacts';
import type { TableParts } from '../../table/TableDescription';
import { TableScene } from '../../table/TableScene';
import type { HandTable } from './HandTable';
import type { GameOverRecord, LudraTableState } from './LudraBeanEvent';
import { type HandParts, LudraHand } from './LudraHand';
import type { LudraSeat } from './LudraSeat';
import { secondsToSee } from './LudraShowdown';
import { ludraTable } from './ludraDescription';
import { handOfSnapshot } from './rules/HandState';

export interface LudraParts extends TableParts, HandParts {
  bet: Label;
  tableId: Label;
}

/** A table of four at Ludra: who sits there, and what stands at the edges. */
export class LudraTable extends TableScene<LudraTableState> implements HandTable {
  readonly hand: LudraHand;
  protected override readonly tooPoorToStay = 'table.notEnoughChipsKicked';

  constructor(protected override readonly parts: LudraParts) {
    super(ludraTable(), parts);
    this.hand = new LudraHand(this, parts);
  }

  override get seats(): readonly LudraSeat[] {
    return this.ring.seats as LudraSeat[];
  }

  override seatOf(uid: number): LudraSeat | undefined {
    return super.seatOf(uid) as LudraSeat | undefined;
  }

  /**
   * Without a snapshot the room counts as a normal one, and turnTime is 0.
   */
  get isDoubleRoom(): boolean {
    return this.snapshot?.tableType === tableTypes.LUDRA_DOUBLE;
  }

  get turnTime(): number {
    return this.snapshot?.discardTime ?? 0;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(this.hand);
    hear(this, { [TableBeanEvent.EVT_TOTAL_CLOSE]: () => this.showWaiting() });
  }

  protected override showSnapshot(snapshot: LudraTableState): void {
    const { bet, tableId } = this.parts;
    // Kept in the shared context because LudraTableInfo reads it for quick play, to ask for the
    // same kind of table again.
    g._ludraTableType = snapshot.tableType;
    bet.text = `Bet:${g.func.formatBigInt(snapshot.blind, 0)}`;
    tableId.text = `ID:${snapshot.tid}`;
    const hand = handOfSnapshot(snapshot);
    // Occupied seats turn grey only while the snapshot holds a hand; empty seats, and all seats
    // between hands, lose the grey.
    for (const seat of this.seats) seat.setSeatGray(!seat.isEmpty && hand !== undefined);
    this.hand.show(hand, snapshot.bankerSeatId);
  }

  /** Everything a Ludra player owns is at stake, so the seat shows all of it. */
  override showOwnChips(): void {
    super.showOwnChips();
    this.ring.own?.setSeatChipsLabel(this.seenChips);
  }

  /**
   * For the player's own seat the amount passed in is ignored: showOwnChips writes seenChips
   * instead.
   */
  showChips(seat: LudraSeat | undefined, chips: number): void {
    if (seat?.isMySelf) this.showOwnChips();
    else seat?.setSeatChipsLabel(chips);
  }

  override comeToRest(): void {
    this.parts.chips.clearChipsAnim();
    for (const seat of this.seats) seat.stopWinHandCardsAnim();
    super.comeToRest();
  }

  protected override onSeatsWalk(): void {
    this.hand.hideMarks();
  }

  protected override onSeatsStand(): void {
    this.hand.placeMarks();
  }

  // ---- the end of a hand ----

  protected override showEnd(record: GameOverRecord): void {
    if (this.snapshot) this.snapshot.winnerUid = record.winnerUid;
    this.hand.end(record);
    // The same time after which the showdown calls closeHand: 4.3 seconds for a blocked hand, 6.3
    // for a won one.
    if (tookPart(record)) this.leaveUnseen(secondsToSee(record));
  }

  /** Who took part reads the result, then the table is bare. */
  closeHand(record: GameOverRecord): void {
    // Nothing is cleared for a participant who is switching tables or has no snapshot. One who is
    // due to leave returns without seeing the result. A mere onlooker skips all of this and gets
    // the bare table at once.
    const { snapshot } = this;
    const isOwn = tookPart(record);
    if (isOwn && (g.tableRoad.isSwitchingTable || !snapshot)) return;
    if (isOwn && this.leaving.isDueAfterHand) {
      this.doReturn();
      return;
    }
    if (isOwn && this.isSelfSeated) {
      // The snapshot is there: a participant without one has already returned above.
      const data = { ...record, tid: snapshot!.tid };
      g.ui.showWindow('TotalAnim', { data, isDoubleField: this.isDoubleRoom });
    }
    this.resetTable();
  }
}

/**
 * A record without players counts as one the user had no part in.
 */
const tookPart = ({ players }: GameOverRecord): boolean => players?.some(({ uid }) => uid === g.user.uid) ?? false;
