/*
 * Draws the thrown cards in the middle of the table and sweeps them away. A throw is first put at
 * its final places; then its cards are set back to the thrower and fly in from there. The list of
 * cards and the set of seats describe the pile that lies there now. When a seat that is already in
 * the set throws again, the old pile is swept before the new cards are added.
 */
import { g } from '../../core/context';
import {
  Component,
  delay,
  easing,
  moveTo,
  type Node,
  type Point,
  removeSelf,
  rotateTo,
  scaleTo,
  sequence,
  together,
} from '../../engine';
import type { Card } from '../../shared/cards';
import { openPoker } from '../../table/cards/Poker';
import { cardOfThrow, type PilePlace, pilePlace, type StarPlace } from './rules/pilePlaces';
import type { DiscardRecord } from './VindleBeanEvent';
import { COLLECT_CARDS_POINT, TABLE_CENTER } from './vindleLayout';

const CENTER = { x: TABLE_CENTER.x, y: TABLE_CENTER.y - 10 };
/**
 * Units a second: a throw from 225 units away flies for half a second.
 */
const SPEED = 450;
const SCALE = 0.86;
const SWEEP = 0.5;
const SWEEP_GAP = 0.2;
const SWEPT_SCALE = 0.45;

/** What has been thrown lies scattered in the middle, one throw for each seat; then the table is swept. */
export class VindleOutPokers extends Component {
  private readonly seats = new Set<number>();
  private pokers: Node[] = [];

  /** In the middle, without a flight, as nobody tells who threw it. */
  lay(card: Card): void {
    const { node } = openPoker(card, { ...CENTER, scale: SCALE });
    this.node.addChild(node);
    this.pokers.push(node);
  }

  /** `place` is where the seat is drawn; `landed` hears where a star can wake beside the cards. */
  playOutPokersAnim(thrown: DiscardRecord, place: number, from: Point, landed: (star: StarPlace) => void): void {
    if (this.seats.has(thrown.seatId)) this.playCollectAnim();
    const spot = pilePlace(place);
    const nodes = this.put(thrown, spot);
    const seconds = Math.hypot(CENTER.x + spot.x - from.x, CENTER.y + spot.y - from.y) / SPEED;
    for (const node of nodes) {
      const { x, y } = node;
      // The cards keep their offsets from the middle of the throw, so they start fanned out and
      // fly as one.
      node.setPosition(from.x + x - CENTER.x - spot.x, from.y + y - CENTER.y - spot.y);
      node.run(moveTo(seconds, x, y).ease(easing.circleOut));
    }
    // Cards count from 0, so this index is one past the last card.
    const behind = onTable(spot, nodes.length, nodes.length);
    const { x, y, side } = spot.star;
    this.scheduleOnce(() => landed({ x: behind.x + x, y: behind.y + y, side }), seconds);
  }

  private put({ seatId, cards }: DiscardRecord, spot: PilePlace): Node[] {
    // Equal values become one card, and the order on the table doesn't depend on the order in the
    // record.
    const each = [...new Set(cards)].sort((a, b) => a - b);
    const nodes = each.map((value, i) => openPoker(value, { ...onTable(spot, i, each.length), scale: SCALE }).node);
    for (const node of nodes) this.node.addChild(node);
    this.seats.add(seatId);
    this.pokers.push(...nodes);
    return nodes;
  }

  /** Everything goes beside the deck. */
  playCollectAnim(): void {
    const { x, y } = COLLECT_CARDS_POINT;
    if (this.pokers.length > 0) g.audio.playSound('COLLECT_POKER');
    this.pokers.forEach((node, i) => {
      node.stopAllActions();
      const way = together(moveTo(SWEEP, x, y), rotateTo(SWEEP, 0), scaleTo(SWEEP, SWEPT_SCALE));
      // The third card waits 0.4 seconds; the easing covers its wait and its flight together.
      node.run(sequence(sequence(delay(SWEEP_GAP * i), way).ease(easing.circleOut), removeSelf()));
    });
    // Swept cards stay children until they remove themselves, but the next throw starts a new pile
    // without them.
    this.forget();
  }

  /**
   * This also drops `landed` calls that are still due, and cards in the middle of a sweep.
   */
  clear(): void {
    this.unscheduleAll();
    this.node.removeAllChildren();
    this.forget();
  }

  private forget(): void {
    this.pokers = [];
    this.seats.clear();
  }
}

const onTable = (spot: PilePlace, index: number, count: number): Point & { rotation: number } => {
  const { x, y, rotation } = cardOfThrow(spot, index, count);
  return { x: CENTER.x + x, y: CENTER.y + y, rotation };
};
