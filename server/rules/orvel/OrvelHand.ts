import type { Card } from '../../../src/shared/cards';
import { BettingHand, type Bettor } from '../BettingHand';
import { bestHand, type CardHand } from './bestHand';

export interface CardPlayer extends Bettor {
  /** His own two. */
  cards: Card[];
}

const OWN_CARDS = 2;
const FLOP = 3;
const ALL_IN_THE_MIDDLE = 5;

/** One hand of Orvel: two blinds, two cards each, and five in the middle that count for everybody. */
export class OrvelHand extends BettingHand<CardPlayer> {
  /** What lies open in the middle. */
  readonly middle: Card[] = [];
  readonly smallBlind: CardPlayer;
  readonly bigBlind: CardPlayer;
  private readonly stock: Card[];

  /**
   * `seats` come in playing order, the banker first, each with more chips than the big blind.
   * `cards` is the shuffled deck.
   */
  constructor(
    seats: readonly { seatId: number; chips: number }[],
    blinds: { small: number; big: number },
    cards: readonly Card[],
  ) {
    const stock = [...cards];
    // The banker speaks last.
    const players = [...seats.slice(1), seats[0]!].map(({ seatId, chips }) => {
      const nothingYet = { bet: 0, stake: 0, hasFolded: false, hasSpoken: false };
      return { seatId, chips, ...nothingYet, cards: stock.splice(0, OWN_CARDS) };
    });
    super(players, blinds.big);
    this.stock = stock;
    // Of two players the banker pays the small blind.
    const [first, second] = players as [CardPlayer, CardPlayer];
    [this.smallBlind, this.bigBlind] = players.length === 2 ? [second, first] : [first, second];
    this.putIn(this.smallBlind, blinds.small);
    this.putIn(this.bigBlind, blinds.big);
  }

  get cardsLeft(): number {
    return this.stock.length;
  }

  get isComplete(): boolean {
    return this.middle.length === ALL_IN_THE_MIDDLE;
  }

  /** Two players at least have chips to bet with. */
  get canBet(): boolean {
    return this.live.filter(({ chips }) => chips > 0).length > 1;
  }

  /** Three cards first, then one and one. */
  dealToMiddle(): Card[] {
    const dealt = this.stock.splice(0, this.middle.length === 0 ? FLOP : 1);
    this.middle.push(...dealt);
    return dealt;
  }

  bestOf({ cards }: CardPlayer): CardHand {
    return bestHand([...cards, ...this.middle]);
  }

  protected strengthOf(player: CardPlayer): number {
    return this.bestOf(player).strength;
  }
}
