import { g } from '../../core/context';
import {
  bezierTo,
  call,
  delay,
  easing,
  moveTo,
  Node,
  type Point,
  rotateTo,
  scaleTo,
  sequence,
  together,
} from '../../engine';
import { picture } from '../../kit';
import type { Card } from '../../shared/cards';
import { pick } from '../../shared/random';
import { inOrder } from '../../shared/vindle';
import { openPoker } from '../../table/cards/Poker';
import { flightTime } from './flightTime';
import { type PointsBadge, pointsBadge } from './PointsBadge';
import type { OpenHand, PlayerState } from './rules/HandState';
import { VindleSeatPoker } from './VindleSeatPoker';

/** The fan turns round a point under the cards. */
const BACK = { width: 32, height: 45, anchorY: -0.6 };
const FAN_X = -25;
const FAN_ANGLE = 90;
const FAN_STEP = 15;
/** Turned round a point beyond its edge, the back lies on the deck when that point is above it. */
const ABOVE_DECK = 100;
/** The others make room before a card lands. */
const ROOM_AFTER = 0.6;

const OPEN_SCALE = 0.6;
const OPEN_STEP = 30;
const JUMP = 0.6;
const SPREAD = 0.5;
const SPREAD_GAP = 0.06;
/** Open cards leave head and name free. */
const OPEN_X = 34;

/** Another player's cards: a fan of backs beside him, laid open at the end. */
export class OtherSeatPoker extends VindleSeatPoker {
  protected override readonly owner = 'other';
  private backs: Node[] = [];
  private open: Node[] = [];

  constructor(private readonly badge: PointsBadge) {
    super();
  }

  /** Right of the table it opens to the left. */
  set isRight(isRight: boolean) {
    this.side = isRight ? -1 : 1;
  }
  private side: 1 | -1 = 1;

  override deal(_card: undefined, wait: number): void {
    this.fly(flightTime('timeOtherDeal'), wait);
  }

  override lay({ cardCount }: PlayerState): void {
    this.clearCards();
    this.match(cardCount);
    this.fan(0);
  }

  override draw({ cardCount }: PlayerState): void {
    const before = Math.max(0, cardCount - 1);
    if (this.backs.length !== before) {
      this.match(before);
      this.fan(0);
    }
    this.fly(flightTime('timeOtherDraw'));
  }

  override play({ cardCount }: PlayerState, cards: readonly Card[]): Point {
    for (let i = 0; i < cards.length && this.backs.length > 0; i++) this.drop(pick(this.backs));
    this.match(cardCount);
    this.fan(0.4);
    return { x: this.node.x, y: this.node.y };
  }

  /** Out of the deck in a bow; the others make room on the way. */
  private fly(seconds: number, wait = 0): void {
    const { x, y } = this.deck;
    const back = this.add();
    back.setPosition(x - 1, y + ABOVE_DECK);
    back.scale = 1.4;
    back.rotation = this.side * 180;
    back.opacity = 0;
    const bend = { x: 0.7 * x, y: 0.7 * y };
    const start = call(() => {
      back.opacity = 255;
      g.audio.playSound('DEAL_POKER');
      const way = together(
        bezierTo(seconds, bend, bend, { x: this.side * FAN_X, y: 0 }),
        rotateTo(seconds, this.angleOf(back)),
        scaleTo(seconds, 1),
      );
      back.run(way.ease(easing.circleOut));
      this.scheduleOnce(() => this.fan(seconds, back), seconds * ROOM_AFTER);
    });
    back.run(sequence(delay(wait), start));
  }

  private get visible(): Node[] {
    return this.backs.filter(({ opacity }) => opacity > 0);
  }

  private angleOf(back: Node): number {
    const { visible, side } = this;
    return side * FAN_ANGLE + FAN_STEP * (visible.indexOf(back) - (visible.length - 1) / 2);
  }

  /** Everybody but `coming`, who is on his way already. */
  private fan(seconds: number, coming?: Node): void {
    const x = this.side * FAN_X;
    for (const back of this.visible) {
      if (back === coming) continue;
      const angle = this.angleOf(back);
      back.stopAllActions();
      if (seconds === 0) {
        back.setPosition(x, 0);
        back.rotation = angle;
        back.scale = 1;
      } else back.run(together(moveTo(seconds, x, 0), rotateTo(seconds, angle), scaleTo(seconds, 1)));
    }
  }

  private add(): Node {
    const back = picture('card/back', { name: 'back', ...BACK }).node;
    this.backs.push(back);
    this.node.addChild(back);
    return back;
  }

  private drop(back: Node): void {
    this.backs = this.backs.filter((other) => other !== back);
    back.destroy();
  }

  /** As many as the server says. */
  private match(cardCount: number): void {
    while (this.backs.length > cardCount) this.drop(this.backs[0]!);
    while (this.backs.length < cardCount) this.add();
  }

  // ---- the end of the hand ----

  /** One card turns over in the fan's place, then all spread from there. */
  protected override spread(hand: OpenHand): number {
    this.clearCards();
    const cards = inOrder(hand.cards);
    const x = this.side * OPEN_X;
    const top = openPoker(cards.at(-1)!, { x, scale: OPEN_SCALE });
    this.open = [top.node];
    this.node.addChild(top.node);
    top.hidePokerInfo();
    top.turnOverPoker(undefined, 0);
    const jump = [moveTo(0.2, x, 26).ease(easing.circleOut), delay(0.2), moveTo(0.2, x, 0).ease(easing.circleOut)];
    top.node.run(
      sequence(
        ...jump,
        call(() => this.fanOut(cards, hand)),
      ),
    );
    return JUMP + this.fanTime(cards);
  }

  /** The badge comes with the lowest card, which starts last on the left and first on the right. */
  private fanTime({ length }: readonly Card[]): number {
    return SPREAD + (this.side > 0 ? SPREAD_GAP * (length - 1) : 0);
  }

  private fanOut(cards: readonly Card[], hand: OpenHand): void {
    const { side } = this;
    g.audio.playSound('SHOW_CARDS');
    for (const node of this.open) node.destroy();
    this.open = cards.map((value, i) => {
      const { node } = openPoker(value, { x: side * OPEN_X, z: i, scale: OPEN_SCALE });
      const steps = side > 0 ? i : i - (cards.length - 1);
      const wait = SPREAD_GAP * (side > 0 ? cards.length - 1 - i : i);
      this.node.addChild(node);
      node.run(sequence(delay(wait), moveTo(SPREAD, side * OPEN_X + OPEN_STEP * steps, 0).ease(easing.backOut)));
      return node;
    });
    const end = side * (OPEN_X + OPEN_STEP * cards.length + 26);
    this.scheduleOnce(() => this.badge.show(hand, end, side * OPEN_X), this.fanTime(cards));
  }

  protected override clearCards(): void {
    for (const node of [...this.backs, ...this.open]) node.destroy();
    this.backs = [];
    this.open = [];
    this.badge.hide();
  }
}

export function otherSeatPoker(): OtherSeatPoker {
  const badge = pointsBadge(0.7);
  const hand = new OtherSeatPoker(badge);
  new Node({ name: 'VindleSeatPoker', components: [hand], children: [badge] });
  return hand;
}
