import { Component, fadeIn, moveTo, Node, type Playing, type Point, scaleTo, together } from '../../engine';
import { picture } from '../../kit';
import { type Poker, poker } from '../../table/cards/Poker';
import { type HandTypePlate, handTypePlate } from './HandTypePlate';
import { ranksOf } from './rules/handTypes';

const CARDS = 5;
const GAP = 83;
const SCALE = 0.92;
const BEST = { scale: 0.98, y: 5 };
const MARKING = 0.1;
const FADE = 0.1;
const COVER = 64;
const FLOP = 3;
/** Seconds before a card turns over: the first three follow one another quickly. */
const WAIT = { flop: 0.1, later: 0.2, allIn: 0.7 };

/** The five cards in the middle that belong to everybody, and what the winner has made of them. */
export class CommPoker extends Component {
  private readonly rising = new Map<Poker, Playing>();

  constructor(
    private readonly pokers: readonly Poker[],
    /** Where cards will lie. */
    private readonly places: Node,
    private readonly plate: HandTypePlate,
  ) {
    super();
  }

  override onAdded(): void {
    this.reset();
  }

  reset(): void {
    for (const card of this.pokers) {
      card.node.stopAllActions();
      card.node.active = false;
      card.clearData();
    }
    this.resetHightLight();
    this.places.active = false;
  }

  /** A hand is being played: the places wait for their cards. */
  open(): void {
    this.places.active = true;
  }

  getPokeCount(): number {
    return this.shown.length;
  }

  /** Face up at once. */
  lay(cards: readonly number[]): void {
    cards.forEach((value, i) => {
      const card = this.pokers[i];
      if (!card) return;
      card.bindData(value);
      card.node.active = true;
      card.node.opacity = 255;
      card.showPokerInfo();
    });
  }

  /**
   * One after the other turns over. When nobody can bet any more it takes longer, and the first three lie there together
   * before. `done` is always told.
   */
  dealCard(cards: readonly number[], isAllinShowdown: boolean, done: () => void): void {
    const from = this.getPokeCount();
    const dealt = this.pokers.slice(from, from + cards.length);
    const wait = from < FLOP ? WAIT.flop : isAllinShowdown ? WAIT.allIn : WAIT.later;
    dealt.forEach((card, i) => {
      card.bindData(cards[i]!);
      card.node.active = true;
      card.node.opacity = 0;
      if (isAllinShowdown) card.node.run(fadeIn(FADE));
    });
    const turnOver = ([card, ...rest]: readonly Poker[]): void => {
      card?.node.run(fadeIn(FADE));
      if (card) card.turnOverPoker(() => turnOver(rest), wait);
      else done();
    };
    turnOver(dealt);
  }

  // ---- marking ----

  resetHightLight(): void {
    this.plate.hide();
    for (const card of this.pokers) {
      card.hidePokerCover();
      this.mark(card, false);
    }
  }

  /** Those of the best hand rise; the others may step back. */
  showMaxCardsHightLight(best: readonly number[], coversOthers: boolean): void {
    for (const card of this.shown) {
      const isBest = best.includes(card.getValue());
      if (isBest) card.hidePokerCover();
      else if (coversOthers) card.showPokerCover(COVER);
      this.mark(card, isBest);
    }
  }

  /** Lets the cards shine that win, and names their hand unless that is called out. */
  setHightLight(best: readonly number[], cardType: number, isCalled: boolean): void {
    this.showMaxCardsHightLight(best, true);
    if (!isCalled) this.plate.show(cardType, true, ranksOf(best));
  }

  private mark(card: Poker, isBest: boolean): void {
    const { node } = card;
    node.stop(this.rising.get(card));
    if (isBest) {
      card.showHightLight();
      this.rising.set(card, node.run(together(scaleTo(MARKING, BEST.scale), moveTo(MARKING, node.x, BEST.y))));
      return;
    }
    card.hideHightLight();
    node.scale = SCALE;
    node.y = 0;
  }

  private get shown(): Poker[] {
    return this.pokers.filter(({ node }) => node.active);
  }
}

export function commPoker(place: Point): CommPoker {
  const slots = Array.from({ length: CARDS }, (_, i) => (i - (CARDS - 1) / 2) * GAP);
  const pokers = slots.map((x) => poker({ x, scale: SCALE, active: false }));
  const places = new Node({ name: 'places', children: slots.map((x) => picture('card/place', { x, scale: SCALE })) });
  const plate = handTypePlate(-74);
  const cards = new CommPoker(pokers, places, plate);
  new Node({ name: 'CommPoker', ...place, components: [cards], children: [places, ...pokers, plate] });
  return cards;
}
