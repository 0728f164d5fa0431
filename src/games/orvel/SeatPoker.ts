import { g } from '../../core/context';
import {
  Component,
  call,
  delay,
  easing,
  moveTo,
  Node,
  type Point,
  rotateTo,
  Skeleton,
  scaleTo,
  sequence,
  together,
} from '../../engine';
import { CardFold, type DealerPoints, dealCard, fromHand, layCard, spread } from '../../table/betting/cardFlights';
import { type Poker, poker } from '../../table/cards/Poker';
import { type HandTypePlate, handTypePlate } from './HandTypePlate';
import { handType } from './rules/handTypes';

export interface SeatPokerParts {
  plate: HandTypePlate;
  /** Calls out a strong hand over the seat. */
  smallCardTypeAnim: Skeleton;
  /** Shines behind the cards that have won with a big hand. */
  bigCardTypeAnim: Skeleton;
}

/** How the name of a hand appears. */
export interface Announcement {
  isAnimated?: boolean;
  /** Strong hands are called out before they are written down. */
  isCalled?: boolean;
  hasSound?: boolean;
}

/** The ways the two cards lie. */
const SPREADS = {
  own: spread(1, [-31, 0, -5], [31, -1, 7]),
  backs: spread(0.36, [-9, 0, -8], [9, 0, 8]),
  open: spread(0.67, [-27, 0, -3], [27, 0, 3]),
} as const;
const ABOVE_CARDS = 46;
const SLOTS = [0, 1];
const FLIGHT = 0.5;
const OPENING = 0.4;
/** They lie there a moment before they turn over. */
const CLOSED = 0.2;
const FLIP = 0.4;
const COVER = 64;
const FOLD = 0.7;
const FOLDED_SCALE = 0.36;
const LIFT = 0.3;

/** The two cards of a player: dealt, turned over, folded, marked and laid open. */
export class SeatPoker extends Component {
  private isOwn = false;
  private isOpen = false;
  /** He has shown them after the hand: they are no longer compared with others. */
  private isShown = false;
  private pokers: Poker[] = [];
  private cards: readonly number[] = [];
  private readonly folding = new CardFold(FOLD);

  constructor(
    private readonly parts: SeatPokerParts,
    private readonly points: DealerPoints,
  ) {
    super();
  }

  override onAdded(): void {
    this.resetData();
  }

  /** Fresh cards for the next hand. */
  resetData(): void {
    this.folding.end();
    this.isOwn = false;
    this.isOpen = false;
    this.isShown = false;
    this.cards = [];
    this.node.stopAllActions();
    this.node.active = false;
    this.clearEffect();
    for (const { node } of this.pokers) node.destroy();
    this.pokers = SLOTS.map((slot) => {
      const card = poker({ z: slot, active: false });
      this.node.addChild(card.node);
      return card;
    });
    this.hideCardType();
  }

  /** Those one knows of; none of somebody else's hand that lies face down. */
  getCards(): readonly number[] {
    return this.cards;
  }

  getIsShow(): boolean {
    return this.isOpen;
  }

  // ---- lying there ----

  /** The own cards face up, or another player's backs. */
  setHandPokers(own?: readonly number[]): void {
    this.isOwn = own !== undefined;
    this.isOpen = false;
    this.lay(own);
  }

  /** Another player's cards face up. */
  setOpenPokers(cards: readonly number[]): void {
    this.isOpen = true;
    this.lay(cards);
  }

  showAllPokerCover(): void {
    for (const card of this.pokers) card.showPokerCover(COVER);
  }

  private lay(cards: readonly number[] = []): void {
    this.folding.end();
    this.bind(cards);
    this.node.active = true;
    const lies = SPREADS[this.isOpen ? 'open' : this.isOwn ? 'own' : 'backs'];
    this.pokers.forEach((card, slot) => {
      card.node.stopAllActions();
      card.node.active = true;
      card.node.opacity = 255;
      layCard(card.node, lies[slot]!);
      if (cards.length > 0) card.showPokerInfo();
      else card.hidePokerInfo();
    });
  }

  private bind(cards: readonly number[]): void {
    this.cards = cards;
    cards.forEach((card, slot) => {
      this.pokers[slot]?.bindData(card);
    });
  }

  // ---- coming and going ----

  /** The own cards are known, but stay face down until both are there. */
  deal(slot: number, own: readonly number[] | undefined, wait: number, landed: () => void): void {
    this.isOwn = own !== undefined;
    if (own) this.bind(own);
    this.node.active = true;
    const card = this.pokers[slot]!;
    card.hidePokerInfo();
    dealCard(card.node, {
      from: fromHand(this.node, this.points.dealPoint),
      to: SPREADS[own ? 'own' : 'backs'][slot]!,
      seconds: FLIGHT,
      sound: 'DEAL_POKER',
      wait,
      landed,
    });
  }

  turnOverAllPoker(): void {
    for (const card of this.pokers) card.turnOverPoker();
    this.node.run(
      sequence(
        delay(FLIP),
        call(() => g.audio.playSound('FLIP')),
      ),
    );
  }

  /** The own cards stay and turn grey; their backs fly away in their place. */
  selfFold(done?: () => void): void {
    this.clearEffect();
    this.showAllPokerCover();
    const copies = this.pokers.map(({ node: { x, y } }) =>
      this.node.addChild(poker({ x, y, scale: FOLDED_SCALE, z: -1 }).node),
    );
    this.folding.fly(copies, this.foldPoint, () => {
      for (const copy of copies) copy.destroy();
      done?.();
    });
  }

  otherFold(done?: () => void): void {
    this.hideCardType();
    this.folding.fly(
      this.pokers.map(({ node }) => node).filter(({ active }) => active),
      this.foldPoint,
      done,
    );
  }

  private get foldPoint(): Point {
    return fromHand(this.node, this.points.foldPoint);
  }

  // ---- the end of the hand ----

  /** Another player's cards come forward to where everybody can read them, and turn over. */
  showOthersPoker(cards: readonly number[], { x, y }: Point): void {
    this.isOpen = true;
    this.bind(cards);
    this.node.run(moveTo(OPENING, x, y));
    this.pokers.forEach(({ node }, slot) => {
      const to = SPREADS.open[slot]!;
      node.run(together(moveTo(OPENING, to.x, to.y), scaleTo(OPENING, to.scale), rotateTo(OPENING, to.rotation)));
    });
    this.node.run(
      sequence(
        delay(OPENING + CLOSED),
        call(() => this.turnOverAllPoker()),
      ),
    );
  }

  /** The own cards jump up for everybody to see. */
  showSelfPoker({ x, y }: Point): void {
    this.isShown = true;
    this.hideCardType();
    this.clearEffect();
    for (const card of this.pokers) card.hidePokerCover();
    const jump = sequence(scaleTo(LIFT / 2, 1.4), scaleTo(LIFT / 2, 1).ease(easing.quadIn));
    const thud = call(() => g.audio.playSound('SHOW_HAND'));
    this.node.run(sequence(together(moveTo(LIFT, x, y), jump), thud));
  }

  // ---- what they are worth ----

  showCardType(cardType: number, { isAnimated = false, isCalled = false, hasSound = false }: Announcement = {}): void {
    const { plate, smallCardTypeAnim: anim } = this.parts;
    const clip = isCalled ? handType(cardType)?.clip : undefined;
    this.hideCardType();
    plate.node.y = this.isOwn ? -61 : ABOVE_CARDS;
    anim.node.y = this.isOwn ? 86 : ABOVE_CARDS;
    if (!clip) {
      plate.show(cardType, isAnimated);
      return;
    }
    if (hasSound) g.audio.playSound('ORVEL_SHOW_SPECIAL');
    anim.node.active = true;
    anim.play(0, clip, false, () => {
      anim.node.active = false;
      plate.show(cardType, true);
    });
  }

  hideCardType(): void {
    const { plate, smallCardTypeAnim: anim } = this.parts;
    plate.hide();
    anim.clearTracks();
    anim.node.active = false;
  }

  /** Those that belong to the best hand shine; the others may step back. */
  setHightLight(best: readonly number[], coversOthers: boolean): void {
    if (this.isShown) return;
    this.parts.plate.isBeaten = coversOthers && best.length === 0;
    this.cards.forEach((value, slot) => {
      const card = this.pokers[slot]!;
      const isBest = best.includes(value);
      if (isBest) card.showHightLight();
      else card.hideHightLight();
      if (isBest) card.hidePokerCover();
      else if (coversOthers) card.showPokerCover(COVER);
    });
  }

  playBigCardTypeAnim(): void {
    const { bigCardTypeAnim: anim } = this.parts;
    this.hideCardType();
    anim.node.active = true;
    anim.play(0, 'play', false, () => {
      anim.node.active = false;
    });
  }

  clearEffect(): void {
    this.parts.bigCardTypeAnim.node.active = false;
    for (const card of this.pokers) card.hideHightLight();
  }
}

export function seatPoker(points: DealerPoints): SeatPoker {
  const plate = handTypePlate(0);
  const smallCardTypeAnim = new Skeleton('spine/SmallCardTypeAnim/SmallCardTypeAnim');
  const anim = new Node({ name: 'small_card_type_anim', z: 10, active: false, components: [smallCardTypeAnim] });
  const bigCardTypeAnim = new Skeleton('spine/OrvelBigCardTypeAnim/seatWin/seatWin');
  const light = new Node({ name: 'big_card_type_anim', scale: 2, z: -1, active: false, components: [bigCardTypeAnim] });
  const hand = new SeatPoker({ plate, smallCardTypeAnim, bigCardTypeAnim }, points);
  new Node({ name: 'SeatPoker', children: [light, plate, anim], components: [hand] });
  return hand;
}
