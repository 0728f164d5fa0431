import { moveTo, type Point, sequence } from '../../engine';
import { walkOf } from './seatRotation';
import type { TableSeat } from './TableSeat';

/** Where things stand, by the place at which a seat is drawn; place 0 is the own player's. */
export interface TableLayout {
  seats: readonly Point[];
  /** Where place 0 is drawn while the own player sits there and needs room beside him. */
  ownSeat?: Point;
  /** Where the dealer is spoken to, at tables that have one. */
  dealer?: Point;
  /** Where the light falls, at tables that have one. */
  searchLight?: readonly Point[];
  /** Which way round the seats walk when the one at this place comes to the bottom. */
  turnsForward(place: number): boolean;
  /** Seconds from one place to the next. */
  stepTime: number;
}

/** The seats of a table, which turns so that the own player always sits at the bottom. */
export class SeatRing {
  readonly seats: TableSeat[] = [];

  constructor(readonly layout: TableLayout) {}

  get own(): TableSeat | undefined {
    return this.seats.find((seat) => seat.isMySelf);
  }

  of(uid: number): TableSeat | undefined {
    return this.seats.find((seat) => seat.player?.uid === uid);
  }

  /** Where a seat is drawn, from the middle of the table. */
  pointOf(seat: TableSeat): Point {
    const { ownSeat, seats } = this.layout;
    return ownSeat && seat.isMySelf ? ownSeat : seats[seat.place]!;
  }

  /** Brings a seat to the bottom; all others keep their order. Answers how many seconds they walk. */
  rotate(toBottom: TableSeat, isAnimated: boolean): number {
    const { layout, seats } = this;
    const from = toBottom.place;
    const isForward = layout.turnsForward(from);
    const walks = seats.map((seat) => walkOf(seat.place, from, seats.length, isForward));
    seats.forEach((seat, i) => {
      const path = walks[i]!;
      seat.setPlace(path.at(-1) ?? seat.place);
      seat.node.stopAllActions();
      if (isAnimated && path.length > 0) this.walk(seat, path);
      else this.stand(seat);
    });
    return isAnimated ? walks[0]!.length * layout.stepTime : 0;
  }

  /** Back to the natural order with nobody there, as before a snapshot. */
  reset(): void {
    for (const seat of this.seats) {
      seat.clearData();
      seat.hide();
      seat.hideGiftShopBtn();
      seat.setPlace(seat.seatId);
      seat.node.stopAllActions();
      this.stand(seat);
    }
  }

  /** For who looks on. */
  showEmpty(): void {
    for (const seat of this.seats) if (seat.isEmpty) seat.showSeatBg();
  }

  /** Beside the own player free chairs only take room. */
  hideEmpty(): void {
    for (const seat of this.seats) if (seat.isEmpty) seat.hide();
  }

  private walk(seat: TableSeat, path: readonly number[]): void {
    const { seats, stepTime } = this.layout;
    const points = path.map((place, i) => (i === path.length - 1 ? this.pointOf(seat) : seats[place]!));
    seat.node.run(sequence(...points.map(({ x, y }) => moveTo(stepTime, x, y))));
  }

  private stand(seat: TableSeat): void {
    const { x, y } = this.pointOf(seat);
    seat.node.setPosition(x, y);
  }
}
