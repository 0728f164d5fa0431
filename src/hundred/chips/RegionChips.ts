import type { Node, Point } from '../../engine';
import { splitIntoChips } from '../rules/splitIntoChips';
import type { ChipLayer } from './ChipLayer';
import { anyAngle, FLIGHT, near, payChip, takeChip, throwChip } from './flights';

/** Whoever bets: a chair, the own player, or all who stand around. */
export interface Bettor {
  id: number;
  /** Where his chips come from and go back to. */
  point: Point;
}

/** Where the chips of a region may lie. */
export interface ChipArea {
  middle: Point;
  /** How far from the middle. */
  farX: number;
  farY: number;
  /** More than this many are never shown. */
  most: number;
}

interface LaidChip {
  node: Node;
  value: number;
  bettor: Bettor;
}

const THROW_GAP = 0.03;
const PAY_GAP = 0.008;
const PAY_NEAR = 10;

/** The bets on one region as chips. What moves them answers how many seconds it takes. */
export class RegionChips {
  private bets: LaidChip[] = [];
  private won: LaidChip[] = [];

  constructor(
    private readonly layer: ChipLayer,
    private readonly area: ChipArea,
  ) {}

  get middle(): Point {
    return this.area.middle;
  }

  bet(amount: number, bettor: Bettor, isThere = false): void {
    const { most, middle, farX, farY } = this.area;
    splitIntoChips(amount, this.layer.values, most).forEach((value, i) => {
      if (this.bets.length >= most) this.removeOne();
      const node = this.layer.take(value);
      const to = near(middle, farX, farY);
      this.bets.push({ node, value, bettor });
      if (isThere) {
        node.setPosition(to.x, to.y);
        node.rotation = anyAngle();
        node.opacity = 255;
      } else {
        node.setPosition(bettor.point.x, bettor.point.y);
        throwChip(node, to, i * THROW_GAP);
      }
    });
  }

  /** All is lost. */
  toBanker(banker: Point): number {
    for (const { node } of this.bets) takeChip(node, banker);
    return this.bets.length ? FLIGHT : 0;
  }

  /** The banker lays as much beside every chip. */
  payOut(banker: Point): number {
    this.won = this.bets.map(({ node: bet, value, bettor }, i) => {
      const node = this.layer.take(value);
      node.setPosition(banker.x, banker.y);
      payChip(node, near(bet, PAY_NEAR), i * PAY_GAP);
      return { node, value, bettor };
    });
    return this.won.length ? FLIGHT + this.won.length * PAY_GAP + 0.2 : 0;
  }

  /** Everybody takes his stake and what he has won. */
  toPlayers(): number {
    for (const { node, bettor } of [...this.bets, ...this.won]) takeChip(node, bettor.point);
    return this.bets.length ? FLIGHT : 0;
  }

  reset(): void {
    for (const { node } of [...this.bets, ...this.won]) this.layer.give(node);
    this.bets = [];
    this.won = [];
  }

  /** The oldest chip of whoever has most of them makes room; among equals the own ones stay longest. */
  private removeOne(): void {
    const counts = new Map<number, number>();
    for (const { bettor } of this.bets) counts.set(bettor.id, (counts.get(bettor.id) ?? 0) + 1);
    const place = (id: number) => (id < 0 ? Number.POSITIVE_INFINITY : id);
    const inOrder = [...counts].sort(([a], [b]) => place(a) - place(b));
    const [richest] = inOrder.reduce((most, entry) => (entry[1] > most[1] ? entry : most));
    const oldest = this.bets.findIndex(({ bettor }) => bettor.id === richest);
    for (const { node } of this.bets.splice(oldest, 1)) this.layer.give(node);
  }
}
