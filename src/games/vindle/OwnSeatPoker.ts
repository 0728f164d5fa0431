import { g } from '../../core/context';
import { call, delay, easing, moveTo, Node, type Point, rotateTo, scaleTo, sequence, together } from '../../engine';
import type { Card } from '../../shared/cards';
import { inOrder } from '../../shared/vindle';
import type { Poker } from '../../table/cards/Poker';
import { openPoker } from '../../table/cards/Poker';
import { flightTime } from './flightTime';
import { type PointsBadge, pointsBadge } from './PointsBadge';
import type { OpenHand, PlayerState } from './rules/HandState';
import { afterTap, firstChoice, type Offer } from './rules/selection';
import { VindleSeatPoker } from './VindleSeatPoker';

interface Held {
  value: Card;
  poker: Poker;
  isFlying: boolean;
}

const STEP = 66;
const RAISED = 18;
const GREYED = 56;
/** The others make room before a card lands. */
const ROOM_AFTER = 0.8;
/** Seconds from its landing until a card that was taken can be played. */
const SETTLES = 0.12;
/** The badge comes out from under the first card. */
const BADGE_X = 50;
const JUMP = 0.66;
const SPREAD = 0.6;
/** His cards, as long as no server has named them. */
const UNTOLD: OpenHand = { cards: [], taem: 0, cardType: 0 };
const FROM_DECK = { scale: 0.64, rotation: 180 };

/** The own cards stand open in order. Those the player chooses rise. */
export class OwnSeatPoker extends VindleSeatPoker {
  protected override readonly owner = 'mine';
  private held: Held[] = [];
  private offer?: Offer;
  private raised: readonly Card[] = [];
  /** What he has raised himself, by what he held and was offered: told that anew after a broken line, he finds it so. */
  private readonly chosen = new Map<string, readonly Card[]>();
  /** What the badge tells; during the deal nothing yet. */
  private counted?: OpenHand;
  /** Offered as soon as the card that he has taken lies in his hand. */
  private next?: () => void;

  constructor(private readonly badge: PointsBadge) {
    super();
  }

  // ---- what he may do ----

  /** In ascending order of their bytes, as the server wants them. */
  getSelectedPokers(): Card[] {
    return [...this.raised].sort((a, b) => a - b);
  }

  /** Nothing is offered while others play. `isRaised`: what he would choose stands out. */
  setOffer(offer: Offer | undefined, isRaised = true): void {
    const isComing = this.held.some(({ isFlying }) => isFlying);
    const now = isComing ? undefined : offer;
    this.next = isComing ? () => this.setOffer(offer, isRaised) : undefined;
    this.offer = now;
    this.raised = now && isRaised ? (this.chosen.get(this.heldAnd(now)) ?? firstChoice(now)) : [];
    this.showChoice();
  }

  /** One that rises or falls can't be touched. */
  private onTap({ value, poker }: Held): void {
    if (!this.offer || (poker.node.y !== 0 && poker.node.y !== RAISED)) return;
    const raised = afterTap(this.raised, value, this.offer);
    if (raised === this.raised) return;
    g.audio.playSound('CLICK_POKER');
    this.raised = raised;
    this.chosen.set(this.heldAnd(this.offer), raised);
    this.showChoice();
  }

  private heldAnd(offer: Offer): string {
    return `${this.held.map(({ value }) => value)} ${firstChoice(offer)}`;
  }

  private showChoice(): void {
    const { offer } = this;
    for (const { value, poker } of this.held) {
      if (offer?.kind === 'call' && !offer.cards.includes(value)) poker.showPokerCover(GREYED);
      else poker.hidePokerCover();
    }
    this.closeUp(0.15);
  }

  // ---- coming and going ----

  override deal(card: Card | undefined, wait: number): void {
    this.fly(card!, flightTime('timeMyDeal'), wait);
  }

  override lay({ hand = UNTOLD }: PlayerState): void {
    this.clearCards();
    for (const value of hand.cards) this.add(value);
    this.closeUp(0);
    this.showPoints(hand);
  }

  override draw({ hand = UNTOLD }: PlayerState, card: Card): void {
    this.match(hand.cards, card);
    this.counted = hand;
    this.fly(card, flightTime('timeMyDraw'));
  }

  override play({ hand = UNTOLD }: PlayerState, cards: readonly Card[]): Point {
    const first = this.held.find(({ value }) => value === cards[0])?.poker.node;
    const { x, y } = this.node;
    const from = { x: x + (first?.x ?? 0), y: y + (first?.y ?? 0) };
    this.match(hand.cards);
    this.closeUp(0.3);
    this.showPoints(hand);
    return from;
  }

  /** At the end of the row; at first it slides there. */
  showPoints(hand: OpenHand = UNTOLD, isNew = false): void {
    this.counted = hand;
    this.badge.show(hand, STEP * hand.cards.length + 28, isNew ? BADGE_X : undefined);
  }

  private fly(value: Card, seconds: number, wait = 0): void {
    const card = this.add(value);
    const { node } = card.poker;
    card.isFlying = true;
    node.setPosition(this.deck.x, this.deck.y);
    node.scale = FROM_DECK.scale;
    node.rotation = FROM_DECK.rotation;
    node.opacity = 0;
    const start = call(() => {
      node.opacity = 255;
      g.audio.playSound('DEAL_POKER');
      const x = STEP * this.visible.indexOf(card);
      const land = call(() => {
        card.isFlying = false;
        this.closeUp(0.2);
        this.scheduleOnce(() => this.next?.(), SETTLES);
      });
      node.run(sequence(together(moveTo(seconds, x, 0), rotateTo(seconds, 0), scaleTo(seconds, 1)), land));
      this.scheduleOnce(() => this.makeRoom(), seconds * ROOM_AFTER);
    });
    node.run(sequence(delay(wait), start));
  }

  private makeRoom(): void {
    this.closeUp(0.2);
    if (this.counted) this.showPoints(this.counted);
  }

  private get visible(): Held[] {
    return this.held.filter(({ poker }) => poker.isShow);
  }

  private add(value: Card): Held {
    const poker = openPoker(value);
    const card = { value, poker, isFlying: false };
    poker.node.on(
      'start',
      (event) => {
        event.stop();
        this.onTap(card);
      },
      this,
    );
    const order = inOrder([...this.held.map((other) => other.value), value]);
    this.held = order.map((held) => this.held.find((other) => other.value === held) ?? card);
    this.node.addChild(poker.node);
    this.held.forEach((held, i) => {
      held.poker.node.z = i;
    });
    return card;
  }

  /** Holds what the server says, apart from a card that is on its way. */
  private match(cards: readonly Card[], coming?: Card): void {
    const stays = ({ value }: Held) => cards.includes(value) && value !== coming;
    for (const card of this.held) if (!stays(card)) card.poker.node.destroy();
    this.held = this.held.filter(stays);
    this.chosen.clear();
    for (const value of cards) {
      if (value !== coming && !this.held.some((held) => held.value === value)) this.add(value);
    }
  }

  /** Every card that isn't in the air goes to its place. */
  private closeUp(seconds: number): void {
    this.visible.forEach(({ value, poker, isFlying }, i) => {
      if (isFlying) return;
      const { node } = poker;
      const isRaised = this.raised.includes(value);
      const y = isRaised ? RAISED : 0;
      if (isRaised) poker.showHightLight();
      else poker.hideHightLight();
      node.stopAllActions();
      node.rotation = 0;
      node.scale = 1;
      if (seconds === 0) node.setPosition(STEP * i, y);
      else node.run(moveTo(seconds, STEP * i, y).ease(easing.cubicOut));
    });
  }

  // ---- the end of the hand ----

  /** The top card turns over alone, then all spread from there. */
  protected override spread(hand: OpenHand): number {
    this.match(hand.cards);
    this.forget();
    const top = this.held.at(-1);
    if (!top) return 0;
    for (const { poker } of this.held) {
      poker.node.stopAllActions();
      poker.hidePokerCover();
      poker.node.setPosition(0, 0);
      poker.node.opacity = poker === top.poker ? 255 : 0;
    }
    top.poker.hidePokerInfo();
    top.poker.turnOverPoker(undefined, 0);
    top.poker.node.run(
      sequence(moveTo(0.2, 0, 40).ease(easing.circleOut), delay(0.2), moveTo(0.2, 0, 0).ease(easing.circleOut)),
    );
    this.scheduleOnce(() => this.fanOut(hand), JUMP);
    return JUMP + SPREAD;
  }

  private fanOut(hand: OpenHand): void {
    g.audio.playSound('SHOW_CARDS');
    this.held.forEach(({ poker }, i) => {
      poker.show();
      poker.node.run(moveTo(SPREAD, STEP * i, 0).ease(easing.backOut));
    });
    this.scheduleOnce(() => this.showPoints(hand, true), SPREAD);
  }

  protected override clearCards(): void {
    for (const { poker } of this.held) poker.node.destroy();
    this.held = [];
    this.forget();
  }

  private forget(): void {
    this.offer = this.next = this.counted = undefined;
    this.raised = [];
    this.badge.hide();
  }
}

export function ownSeatPoker(): OwnSeatPoker {
  const badge = pointsBadge();
  const hand = new OwnSeatPoker(badge);
  new Node({ name: 'VindleSeatPoker', components: [hand], children: [badge] });
  return hand;
}
