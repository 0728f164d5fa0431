import { g } from '../../core/context';
import { Component, type Point } from '../../engine';
import { headEdge } from '../seats/headEdge';
import type { BettingSpot } from './BettingSpot';
import { type ChipPot, chipPot } from './ChipPot';
import type { PotPlaces } from './potPlaces';

/** A winner's share of one pot. */
export interface Share {
  to: Point;
  arrived(): void;
}

export type Pots = readonly { potChips: number }[];

const BETWEEN_SEATS = 1;
/** Places on the left have their chips left of the amount. */
const LEFT_PLACES = 3;
const CHIPS_BESIDE_AMOUNT = 40;

/** The chips on the felt: they fly before the seats, gather in the pots and travel to who wins them. */
export class BettingPots extends Component {
  private sidePots: ChipPot[] = [];
  private travelling: ChipPot[] = [];

  constructor(
    private readonly spots: readonly BettingSpot[],
    private readonly placesFor: PotPlaces,
  ) {
    super();
  }

  /** From the seat to the stack before it, which grows when the chips land. */
  bet(spot: BettingSpot, chips: number, landed: () => void): void {
    const { x, y } = spot.betPoint;
    const side = spot.seat.place <= LEFT_PLACES ? -1 : 1;
    const flying = this.add(chips, headEdge(spot.point, spot.betPoint));
    const land = () => {
      flying.node.destroy();
      spot.bets.setPotChips(spot.bets.value + chips);
      landed();
    };
    flying.betAnim({ x: x + side * CHIPS_BESIDE_AMOUNT, y }, land);
  }

  /** All bets go to the middle and make these pots. */
  collect(pots: Pots, done: () => void): void {
    const stacks = this.spots.map(({ bets }) => bets).filter(({ value }) => value > 0);
    let onTheWay = stacks.length;
    const layOut = () => {
      this.layOut(pots);
      done();
    };
    if (onTheWay === 0) {
      layOut();
      return;
    }
    const [{ x, y }] = this.placesFor(1) as [Point];
    g.audio.playSound('COLLECT_POT');
    for (const stack of stacks) {
      stack.moveAnim({ x: x - CHIPS_BESIDE_AMOUNT, y }, () => {
        stack.clearData();
        if (--onTheWay === 0) layOut();
      });
    }
  }

  /** A pot travels to its winners: to the first itself, to the others as copies. */
  divide(index: number, shares: readonly Share[]): void {
    const pot = this.sidePots[index];
    if (!pot) {
      for (const { arrived } of shares) arrived();
      return;
    }
    const { value } = pot;
    shares.forEach(({ to, arrived }, i) => {
      const stack = i === 0 ? pot : this.addPot(value, pot.node);
      this.travelling.push(stack);
      stack.moveAnim(headEdge(to, pot.node), arrived, true);
    });
    g.audio.playSound('MOVE_CHIP');
  }

  /** The seats walk: what travels to them would miss them. */
  stopDividing(): void {
    for (const stack of this.travelling) stack.stopMoveAnim();
  }

  /** Not even what would land in this frame lands any more. */
  clear(): void {
    for (const child of [...this.node.children]) child.dispose();
    this.sidePots = [];
    this.travelling = [];
  }

  layOut(pots: Pots): void {
    const places = this.placesFor(pots.length);
    pots.forEach(({ potChips }, i) => {
      const { x, y } = places[i]!;
      this.sidePots[i] ??= this.addPot(potChips, places[i]!);
      const pot = this.sidePots[i]!;
      pot.setPotChips(potChips);
      pot.node.setPosition(x, y);
    });
  }

  /** With the amount at its right. */
  private addPot(chips: number, at: Point): ChipPot {
    const pot = this.add(chips, at);
    pot.setVid(BETWEEN_SEATS);
    return pot;
  }

  private add(chips: number, { x, y }: Point): ChipPot {
    const pot = chipPot();
    pot.node.setPosition(x, y);
    this.node.addChild(pot.node);
    pot.createPot(chips);
    return pot;
  }
}
