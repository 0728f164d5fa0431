import { Component } from '../../engine';
import { dealOrder } from '../../table/dealOrder';
import type { Arrangement } from './KorrinBeanEvent';
import type { PlayerSpot } from './PlayerSpot';

/** What one player holds when the deal is over. */
export interface DealtHand {
  spot: PlayerSpot;
  /** Only of the own player one knows which. */
  own?: OwnHand;
}

export interface OwnHand {
  hand: Arrangement;
  groups: readonly Arrangement[];
  /** The fourth tile, as it comes; the hand may lay it elsewhere. */
  newTile?: number;
}

interface RunningDeal {
  hands: readonly DealtHand[];
  tileCount: 3 | 4;
  done(): void;
}

const GAP = 0.1;
/** The own tiles have found their order. */
const UNTIL_TOUCH = 0.35;
const LAST_SLOT = 3;

/** Deals tiles round the table, or lays them there at once. */
export class KorrinDeal extends Component {
  private running?: RunningDeal;

  /** The first three tiles, one each round; or only the fourth. `done` is told once, also when nobody is there. */
  deal(hands: readonly DealtHand[], bankerSeatId: number, tileCount: 3 | 4, done: () => void): void {
    const order = dealOrder(
      hands.map(({ spot }) => spot.seat.seatId),
      bankerSeatId,
    ).map((seatId) => hands.find(({ spot }) => spot.seat.seatId === seatId)!);
    this.running = { hands, tileCount, done };
    const slots = tileCount === 3 ? [0, 1, 2] : [LAST_SLOT];
    slots.forEach((slot, lap) => {
      order.forEach((dealt, i) => this.dealOne(dealt, slot, GAP * (lap * order.length + i), dealt === order.at(-1)));
    });
    if (order.length === 0) this.end();
  }

  /** What is still in the air lies on the table. */
  finish(): void {
    const { running } = this;
    if (!running) return;
    for (const hand of running.hands) this.lay(hand, running.tileCount);
    this.end();
  }

  clear(): void {
    this.unscheduleAll();
    this.running = undefined;
  }

  /** Without any movement. */
  lay({ spot, own }: DealtHand, tileCount: number): void {
    const { cards } = spot;
    cards.node.active = true;
    cards.stopDealCardAction();
    if (tileCount === 3) cards.setThreeCardShow(own?.hand.cards);
    else cards.setFourCardShow(own?.hand.cards);
    spot.placeCards();
    if (!own) return;
    cards.setArrangeGroupData(own.groups);
    cards.setCardTypeCount(own.hand, { isSilent: true });
    cards.setIsTouch(true);
  }

  private dealOne({ spot, own }: DealtHand, slot: number, delay: number, endsLap: boolean): void {
    const { cards } = spot;
    const isLastLap = slot >= 2;
    cards.node.active = true;
    spot.placeCards();
    cards.setIsTouch(false);
    const { running } = this;
    cards.deal(slot, {
      tile: slot === LAST_SLOT ? own?.newTile : own?.hand.cards[slot],
      delay,
      done: () => {
        if (!isLastLap) return;
        if (own) this.showOwn(spot, own);
        if (endsLap && running === this.running) this.end();
      },
    });
  }

  private showOwn({ cards }: PlayerSpot, { hand, groups }: OwnHand): void {
    cards.setArrangeGroupData(groups);
    cards.onExchangeCard(hand);
    this.scheduleOnce(() => cards.setIsTouch(true), UNTIL_TOUCH);
  }

  private end(): void {
    const { running } = this;
    this.running = undefined;
    running?.done();
  }
}
