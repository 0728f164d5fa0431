/*
 * Keeps a seat together with its tiles, bets and arranging marker, so that they are placed,
 * cleared, folded and hidden as one. Where the tiles belong depends on whose seat it is and
 * whether they lie open.
 */
import type { Point } from '../../engine';
import type { BettingSeat } from '../../table/betting/BettingSeat';
import { BettingSpot, put } from '../../table/betting/BettingSpot';
import type { ChipPot } from '../../table/betting/ChipPot';
import type { KorrinSeatArrangeCardAnim } from './KorrinSeatArrangeCardAnim';
import type { KorrinSeatCard } from './KorrinSeatCard';
import { KorrinTableUIConfig, MARKERS, OPEN_TILES, OWN_TILES, TILES } from './korrinLayout';

/** One player's part of the table: his tiles, and whether he has arranged them. */
export class PlayerSpot extends BettingSpot {
  constructor(
    seat: BettingSeat,
    readonly cards: KorrinSeatCard,
    bets: ChipPot,
    readonly marker: KorrinSeatArrangeCardAnim,
  ) {
    super(seat, bets, KorrinTableUIConfig);
  }

  override settle(): void {
    super.settle();
    put(this.marker.node, this.beside(MARKERS));
  }

  /** Another player's tiles lie beside his head until they are laid open. */
  protected override get cardsPoint(): Point {
    if (this.seat.isMySelf) return OWN_TILES;
    // The answer changes with isOpen, so tiles that have just been opened must be placed again to
    // come forward.
    return this.beside(this.cards.isOpen ? OPEN_TILES : TILES);
  }

  override clearCards(): void {
    this.cards.resetData();
    this.cards.node.active = false;
    this.marker.resetData();
    this.marker.hide();
  }

  override fold(done: () => void): void {
    this.marker.hide();
    if (this.seat.isMySelf) this.cards.selfFold(done);
    else this.cards.otherFold(done);
  }

  override showThings(isShown: boolean): void {
    // Opacity leaves the active flags alone, so what was switched on or off before is still so
    // when things are shown again.
    const opacity = isShown ? 255 : 0;
    this.cards.setAllCardOpacity(opacity);
    this.marker.node.opacity = opacity;
  }
}
