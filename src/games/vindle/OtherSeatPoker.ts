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
import { flightTime } from './flightTime';
import { openPoker } from './openPoker';
import { type PointsBadge, pointsBadge } from './PointsBadge';
import type { OpenHand, PlayerState } from './rules/HandState';
import { VindleSeatPoker } from './VindleSeatPoker';

/** The fan turns round a point under the cards. */
const BACK = { width: 32, height: 45, anchorY: -0.45 };
const FAN_X = -25;
const FAN_ANGLE = 90;
const FAN_STEP = 15;
/** The others make room before a card lands. */
const ROOM_AFTER = 0.6;

const OPEN_SCALE = 0.6;
const OPEN_STEP = 30;
/** Open cards leave head and name free. */
const OPEN_X = 34;

/** Another player's cards: a fan of backs beside him, laid open at the end. */
export class OtherSeatPoker extends VindleSeatPoker {
  protected override readonly owner = 'other';
  private backs: Node[] = [];
  private readonly flying = new Set<Node>();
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
    this.match(cardCount - 1);
    this.fly(flightTime('timeOtherDraw'));
  }

  override play({ cardCount }: PlayerState, cards: readonly Card[]): Point {
    for (let i = 0; i < cards.length && this.backs.length > 0; i++) this.drop(pick(this.backs));
    this.match(cardCount);
    this.fan(0.4);
    return { x: this.node.x, y: this.node.y };
  }

  private fly(seconds: number, wait = 0): void {
    const back = this.add();
    const { deck } = this;
    this.flying.add(back);
    back.setPosition(deck.x, deck.y);
    back.scale = 1.4;
    back.rotation = 180;
    back.opacity = 0;
    const bend = { x: 0.7 * deck.x, y: 0.7 * deck.y };
    const start = call(() => {
      back.opacity = 255;
      g.audio.playSound('DEAL_POKER');
      const way = together(
        bezierTo(seconds, bend, bend, { x: this.side * FAN_X, y: 0 }),
        rotateTo(seconds, this.angleOf(back)),
        scaleTo(seconds, 1),
      );
      const land = call(() => {
        this.flying.delete(back);
        // a card may have gone while this one was in the air
        this.fan(0.1);
      });
      back.run(sequence(way.ease(easing.circleOut), land));
      this.scheduleOnce(() => this.fan(0.3), seconds * ROOM_AFTER);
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

  /** Those in the air find their places themselves. */
  private fan(seconds: number): void {
    for (const back of this.visible) {
      if (this.flying.has(back)) continue;
      const x = this.side * FAN_X;
      const angle = this.angleOf(back);
      back.stopAllActions();
      back.scale = 1;
      if (seconds === 0) {
        back.setPosition(x, 0);
        back.rotation = angle;
      } else back.run(together(moveTo(seconds, x, 0), rotateTo(seconds, angle)));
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
    this.flying.delete(back);
    back.destroy();
  }

  /** As many as the server says. */
  private match(cardCount: number): void {
    while (this.backs.length > cardCount) this.drop(this.backs[0]!);
    while (this.backs.length < cardCount) this.add();
  }

  // ---- the end of the hand ----

  /** One card turns over in the fan's place, then all spread from there. */
  protected override spread(hand: OpenHand): void {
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
  }

  private fanOut(cards: readonly Card[], hand: OpenHand): void {
    const { side } = this;
    g.audio.playSound('SHOW_CARDS');
    for (const node of this.open) node.destroy();
    this.open = cards.map((value, i) => {
      const { node } = openPoker(value, { x: side * OPEN_X, z: i, scale: OPEN_SCALE });
      const steps = side > 0 ? i : i - (cards.length - 1);
      const wait = 0.06 * (side > 0 ? cards.length - 1 - i : i);
      this.node.addChild(node);
      node.run(sequence(delay(wait), moveTo(0.5, side * OPEN_X + OPEN_STEP * steps, 0).ease(easing.backOut)));
      return node;
    });
    const end = side * (OPEN_X + OPEN_STEP * cards.length + 26);
    this.scheduleOnce(() => this.badge.show(hand, end, side * OPEN_X), 0.5 + 0.06 * (cards.length - 1));
  }

  protected override clearCards(): void {
    for (const node of [...this.backs, ...this.open]) node.destroy();
    this.backs = [];
    this.open = [];
    this.flying.clear();
    this.badge.hide();
  }
}

export function otherSeatPoker(): OtherSeatPoker {
  const badge = pointsBadge(0.7);
  const hand = new OtherSeatPoker(badge);
  new Node({ name: 'VindleSeatPoker', components: [hand], children: [badge] });
  return hand;
}
