import { type VindleGameoverType, VindleRoomDef } from '../../../src/protocol/games/vindleCodes';
import type { Card } from '../../../src/shared/cards';
import { callCardsOf, inOrder, isThrowable, taemOf, VINDLE_HAND } from '../../../src/shared/vindle';
import { type SpecialKind, specialKindOf } from './specialKind';

const Ending = VindleRoomDef.gameoverType;

/** At tables with odds every called card multiplies what the end of the hand costs. */
export const FOLLOW_MULTIPLE = 1.2;

/** The kind is that of his five dealt cards: only there it counts. */
export interface VindlePlayer extends Readonly<SpecialKind> {
  cards: Card[];
}

export interface VindleEnd {
  type: VindleGameoverType;
  winner: VindlePlayer;
  /** Who showed his hand, or threw everything by himself. */
  opener?: VindlePlayer;
  /** Whose cards let the winner throw his last ones. */
  bomber?: VindlePlayer;
  /** Nobody had a second turn. */
  isFirstRound: boolean;
}

/**
 * One hand without money and time. The banker begins. Whoever is on turn shows his hand and ends it, or takes a card
 * and throws one rank, or calls: throws cards of the rank that was just thrown, without taking.
 */
export class VindleHand {
  readonly players: VindlePlayer[];
  /** What the player before has thrown. */
  lastThrow: readonly Card[] = [];
  /** Everything that lies open, the oldest first. */
  readonly thrown: Card[] = [];
  /** In hundredths. */
  odds = 100;
  end?: VindleEnd;
  /** The speaker has taken a card and must throw. */
  hasTaken = false;
  private readonly deck: Card[];
  private turnCount = 0;

  /** The banker is the first player. */
  constructor(
    playerCount: number,
    shuffledCards: readonly Card[],
    private readonly hasOdds: boolean,
  ) {
    const hands = Array.from({ length: playerCount }, (_, i) =>
      shuffledCards.slice(i * VINDLE_HAND, (i + 1) * VINDLE_HAND),
    );
    this.players = hands.map((cards) => ({ cards: inOrder(cards), ...specialKindOf(cards) }));
    this.deck = shuffledCards.slice(playerCount * VINDLE_HAND);
    this.endByKind();
  }

  get speaker(): VindlePlayer {
    return this.playerAt(this.turnCount);
  }

  get cardsLeft(): number {
    return this.deck.length;
  }

  get turns(): number {
    return this.turnCount;
  }

  /** What the speaker may throw without taking a card. */
  get callCards(): Card[] {
    return this.hasTaken ? [] : callCardsOf(this.speaker.cards, this.lastThrow);
  }

  /** Nothing, and nothing changes, when the speaker may not take one. */
  take(): Card | undefined {
    if (this.end || this.hasTaken) return undefined;
    const card = this.deck.pop()!;
    this.speaker.cards = inOrder([...this.speaker.cards, card]);
    this.hasTaken = true;
    return card;
  }

  /** Throws after a take, or calls before one. False, and nothing changes, when these cards can't be thrown now. */
  throwCards(cards: readonly Card[]): boolean {
    const { speaker, hasTaken } = this;
    const allowed = hasTaken ? speaker.cards : this.callCards;
    if (this.end || !isThrowable(cards) || !cards.every((card) => allowed.includes(card))) return false;
    speaker.cards = speaker.cards.filter((card) => !cards.includes(card));
    this.lastThrow = cards;
    this.thrown.push(...cards);
    if (!hasTaken && this.hasOdds) this.odds = Math.round(this.odds * FOLLOW_MULTIPLE ** cards.length);
    if (speaker.cards.length === 0) this.endByEmptyHand(hasTaken);
    else if (this.deck.length === 0) this.endByEmptyDeck();
    else this.turnCount++;
    this.hasTaken = false;
    return true;
  }

  /** Shows the speaker's hand. Not after a take. */
  open(): boolean {
    if (this.end || this.hasTaken) return false;
    const { speaker } = this;
    const lowest = this.lowestFrom(this.turnCount);
    this.finish(Ending.VINDLE_OPEN, lowest, { opener: speaker });
    return true;
  }

  /** Who spoke before the speaker: he pays for a call. */
  get previous(): VindlePlayer {
    return this.playerAt(this.turnCount + this.players.length - 1);
  }

  private endByKind(): void {
    const kinds = this.players.map(({ strength }) => strength);
    const strongest = Math.max(...kinds);
    const holder = this.players[kinds.indexOf(strongest)]!;
    if (strongest > 0) this.finish(Ending.VINDLE_OPEN, holder, { opener: holder });
  }

  private endByEmptyHand(hasTaken: boolean): void {
    const { speaker, previous } = this;
    if (hasTaken) this.finish(Ending.VINDLE_SELF_DRAW, speaker, { opener: speaker });
    else this.finish(Ending.VINDLE_FOLLOW_DRAW, speaker, { bomber: previous });
  }

  private endByEmptyDeck(): void {
    this.finish(Ending.VINDLE_ALL_DRAW, this.lowestFrom(this.turnCount + 1));
  }

  private finish(type: VindleGameoverType, winner: VindlePlayer, who: Partial<VindleEnd> = {}): void {
    this.end = { type, winner, isFirstRound: this.turnCount < this.players.length, ...who };
  }

  /** Of equal hands that of who would speak first from this turn on. */
  private lowestFrom(turn: number): VindlePlayer {
    const inOrder = this.players.map((_, i) => this.playerAt(turn + i));
    return inOrder.reduce((lowest, other) => (taemOf(other.cards) < taemOf(lowest.cards) ? other : lowest));
  }

  private playerAt(turn: number): VindlePlayer {
    return this.players[turn % this.players.length]!;
  }
}
