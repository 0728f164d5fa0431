import type { Point } from '../../engine';
import type { OtherSeatPoker } from './OtherSeatPoker';
import type { OwnSeatPoker } from './OwnSeatPoker';
import type { VindleSeat } from './VindleSeat';
import type { VindleSeatPoker } from './VindleSeatPoker';
import { isRight, LEFT_CARDS_POINT, type VindleLayout } from './vindleLayout';

/** Everybody's cards: the own ones before their player, the others' beside their chairs. */
export class VindleCards {
  constructor(
    readonly own: OwnSeatPoker,
    /** One for each chair. */
    readonly others: readonly OtherSeatPoker[],
    private readonly layout: VindleLayout,
  ) {}

  of(seat: VindleSeat): VindleSeatPoker {
    return seat.isMySelf ? this.own : this.others[seat.seatId]!;
  }

  clear(): void {
    for (const hand of [this.own, ...this.others]) hand.clear();
  }

  /** While chairs walk. */
  hide(): void {
    for (const { node } of this.others) node.active = false;
  }

  /** Where the chairs stand now. */
  follow(seats: readonly VindleSeat[]): void {
    this.place(this.own, 0);
    for (const { seatId, place } of seats) {
      const hand = this.others[seatId]!;
      hand.isRight = isRight(place);
      hand.node.active = true;
      this.place(hand, place);
    }
  }

  private place(hand: VindleSeatPoker, place: number): void {
    const { showCards, specialShowCards } = this.layout;
    const { x, y } = showCards[place]!;
    const fromHere = (point: Point): Point => ({ x: point.x - x, y: point.y - y });
    hand.node.setPosition(x, y);
    hand.deck = fromHere(LEFT_CARDS_POINT);
    hand.specialPlace = fromHere(specialShowCards[place]!);
  }
}
