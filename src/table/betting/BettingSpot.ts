import { type Component, display, easing, moveTo, type Node, type Playing, type Point } from '../../engine';
import type { BettingSeat } from './BettingSeat';
import { type BettingLayout, TABLE_WIDTH } from './bettingLayout';
import type { ChipPot } from './ChipPot';
import { seatWinChips } from './SeatWinChips';

/** Half the largest amount, so that none is cut off by the display. */
const EDGE = 80;
/** Who sits further out than this sits at an end of the table. */
const END = 400;

/** One player's part of a betting table: his seat and what lies around it. A game adds his cards. */
export abstract class BettingSpot {
  readonly winChips = seatWinChips();
  private moving?: Playing;
  abstract readonly cards: Component;

  constructor(
    readonly seat: BettingSeat,
    /** His bets since the pots were last collected. */
    readonly bets: ChipPot,
    private readonly layout: BettingLayout,
  ) {}

  /** Where the cards lie as they are: in the hand, or open beside his face. */
  protected abstract get cardsPoint(): Point;
  /** He has gone, and his cards with him. */
  abstract clearCards(): void;
  /** The own cards stay and turn grey, others fly back to the dealer. */
  abstract fold(done: () => void): void;
  /** What lies beside a seat can't walk along. */
  abstract showThings(isShown: boolean): void;

  /** Where the seat stands when it doesn't walk. */
  get point(): Point {
    return this.seat.isMySelf ? this.layout.ownSeat! : this.layout.seats[this.seat.place]!;
  }

  get betPoint(): Point {
    return this.beside(this.layout.bets);
  }

  get bankerPoint(): Point {
    return this.beside(this.layout.bankerMarks);
  }

  /** Puts the cards to where the seat stands now; they may take some seconds for their way. */
  placeCards(seconds = 0): void {
    const { node } = this.cards;
    const { x, y } = this.cardsPoint;
    node.stop(this.moving);
    if (seconds > 0) this.moving = node.run(moveTo(seconds, x, y).ease(easing.sineOut));
    else node.setPosition(x, y);
  }

  settle(): void {
    this.bets.setVid(this.seat.place);
    put(this.bets.node, this.betPoint);
    put(this.winChips.node, this.winPoint);
    this.winChips.isOverHead = Math.abs(this.point.x) > END;
    this.placeCards();
  }

  /** Nothing of a hand is left. */
  reset(): void {
    this.seat.reset();
    this.bets.clearData();
    this.winChips.hideWinChipsLabel();
    this.clearCards();
    this.settle();
  }

  private get winPoint(): Point {
    const { x, y } = this.point;
    const side = Math.max(display.width, TABLE_WIDTH) / 2 - EDGE;
    return { x: Math.max(-side, Math.min(side, x)), y };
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
