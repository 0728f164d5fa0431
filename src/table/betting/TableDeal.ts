import { Component } from '../../engine';
import { dealOrder } from '../cards/dealOrder';
import type { BettingSpot } from './BettingSpot';

interface RunningDeal<Hand> {
  hands: readonly Hand[];
  cardCount: number;
  done(): void;
}

const GAP = 0.1;

/** Deals cards round the table, one to everybody in each lap, or lays them there at once. */
export abstract class TableDeal<Hand extends { spot: BettingSpot }> extends Component {
  private running?: RunningDeal<Hand>;

  /** Without any movement, so many cards. */
  abstract lay(hand: Hand, cardCount: number): void;
  protected abstract dealOne(hand: Hand, slot: number, delay: number, landed: () => void): void;
  /** All his cards lie before him. */
  protected abstract onDealt(hand: Hand): void;

  /** `done` is told once, also when nobody is there. */
  deal(hands: readonly Hand[], bankerSeatId: number, slots: readonly number[], done: () => void): void {
    const order = dealOrder(
      hands.map(({ spot }) => spot.seat.seatId),
      bankerSeatId,
    ).map((seatId) => hands.find(({ spot }) => spot.seat.seatId === seatId)!);
    const lastSlot = slots.at(-1)!;
    const running = { hands, cardCount: lastSlot + 1, done };
    this.running = running;
    slots.forEach((slot, lap) => {
      order.forEach((hand, i) => {
        this.dealOne(hand, slot, GAP * (lap * order.length + i), () => {
          if (slot !== lastSlot) return;
          this.onDealt(hand);
          if (hand === order.at(-1) && running === this.running) this.end();
        });
      });
    });
    if (order.length === 0) this.end();
  }

  /** What is still in the air lies on the table. */
  finish(): void {
    const { running } = this;
    if (!running) return;
    for (const hand of running.hands) this.lay(hand, running.cardCount);
    this.end();
  }

  clear(): void {
    this.unscheduleAll();
    this.running = undefined;
  }

  private end(): void {
    const { running } = this;
    this.running = undefined;
    running?.done();
  }
}
