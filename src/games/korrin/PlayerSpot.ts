import type { Node, Point } from '../../engine';
import type { ChipPot } from '../../table/betting/ChipPot';
import type { KorrinSeat } from './KorrinSeat';
import type { KorrinSeatArrangeCardAnim } from './KorrinSeatArrangeCardAnim';
import type { KorrinSeatCard } from './KorrinSeatCard';
import type { KorrinSeatWinChips } from './KorrinSeatWinChips';
import { KorrinTableUIConfig, OWN_TILES, placeOf } from './korrinLayout';

const { seats, ownSeat } = KorrinTableUIConfig();

/** One player's part of the table: his seat and what lies around it. */
export class PlayerSpot {
  constructor(
    readonly seat: KorrinSeat,
    readonly cards: KorrinSeatCard,
    /** His bets since the pots were last collected. */
    readonly bets: ChipPot,
    readonly marker: KorrinSeatArrangeCardAnim,
    readonly winChips: KorrinSeatWinChips,
  ) {}

  /** Where the seat stands when it doesn't walk. */
  get point(): Point {
    return this.seat.isMySelf ? ownSeat! : seats[this.seat.place]!;
  }

  get betPoint(): Point {
    return placeOf('bets', this.seat.place, this.seat.isMySelf);
  }

  /** Puts everything to where the seat stands now. */
  settle(): void {
    const { place, isMySelf } = this.seat;
    this.bets.setVid(place);
    put(this.bets.node, this.betPoint);
    put(this.marker.node, placeOf('markers', place, isMySelf));
    put(this.winChips.node, this.point);
    this.placeCards();
  }

  /** Another player's tiles lie beside his head until they are laid open. */
  placeCards(): void {
    const { place, isMySelf } = this.seat;
    const isOpen = this.cards.getTurnCard();
    put(this.cards.node, isMySelf ? OWN_TILES : placeOf(isOpen ? 'openTiles' : 'tiles', place, false));
  }

  /** Nothing of a hand is left. */
  reset(): void {
    this.seat.reset();
    this.cards.resetData();
    this.cards.node.active = false;
    this.bets.clearData();
    this.marker.resetData();
    this.marker.hide();
    this.winChips.hideWinChipsLabel();
    this.settle();
  }
}

function put(node: Node, { x, y }: Point): void {
  node.setPosition(x, y);
}
