import type { Point } from '../../engine';
import type { BettingSeat } from '../../table/betting/BettingSeat';
import { BettingSpot } from '../../table/betting/BettingSpot';
import type { ChipPot } from '../../table/betting/ChipPot';
import { OPEN_POKERS, OrvelTableUIConfig, OWN_POKERS, SEAT_POKERS } from './orvelLayout';
import type { SeatPoker } from './SeatPoker';

/** One player's part of the table: his seat, his bets and his two cards. */
export class OrvelSpot extends BettingSpot {
  constructor(
    seat: BettingSeat,
    readonly cards: SeatPoker,
    bets: ChipPot,
  ) {
    super(seat, bets, OrvelTableUIConfig);
  }

  get openPoint(): Point {
    return this.beside(OPEN_POKERS);
  }

  protected override get cardsPoint(): Point {
    if (this.seat.isMySelf) return OWN_POKERS;
    return this.cards.getIsShow() ? this.openPoint : this.beside(SEAT_POKERS);
  }

  override clearCards(): void {
    this.cards.resetData();
  }

  override fold(done: () => void): void {
    if (this.seat.isMySelf) this.cards.selfFold(done);
    else this.cards.otherFold(done);
  }

  override showThings(isShown: boolean): void {
    this.cards.node.opacity = isShown ? 255 : 0;
  }
}
