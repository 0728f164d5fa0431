import type { Node, Point } from '../../engine';
import type { BettingSeat } from './BettingSeat';
import { BANKER_MARKS, BETS, type BettingLayout } from './bettingLayout';
import type { ChipPot } from './ChipPot';

/** One player's part of a betting table: his seat and what lies around it. A game adds his cards. */
export abstract class BettingSpot {
  constructor(
    readonly seat: BettingSeat,
    /** His bets since the pots were last collected. */
    readonly bets: ChipPot,
    private readonly layout: BettingLayout,
  ) {}

  /** Puts the cards to where the seat stands now. */
  protected abstract placeCards(): void;
  /** He has gone, and his cards with him. */
  abstract clearCards(): void;
  /** The own cards stay and turn grey, others fly back to the dealer. */
  abstract fold(done: () => void): void;
  /** An amount rises over the seat, also when its player has left meanwhile. */
  abstract showWin(chips: number): void;
  /** What lies beside a seat can't walk along. */
  abstract showThings(isShown: boolean): void;

  /** Where the seat stands when it doesn't walk. */
  get point(): Point {
    return this.seat.isMySelf ? this.layout.ownSeat! : this.layout.seats[this.seat.place]!;
  }

  get betPoint(): Point {
    return this.beside(BETS);
  }

  get bankerPoint(): Point {
    return this.beside(BANKER_MARKS);
  }

  settle(): void {
    this.bets.setVid(this.seat.place);
    put(this.bets.node, this.betPoint);
    this.placeCards();
  }

  /** Nothing of a hand is left. */
  reset(): void {
    this.seat.reset();
    this.bets.clearData();
    this.clearCards();
    this.settle();
  }

  /** One of the points by place; the own player's things lie where he sits. */
  protected beside(places: readonly Point[]): Point {
    const { place, isMySelf } = this.seat;
    const { x, y } = places[place]!;
    return { x: isMySelf ? x + this.layout.ownShift : x, y };
  }
}

export function put(node: Node, { x, y }: Point): void {
  node.setPosition(x, y);
}
