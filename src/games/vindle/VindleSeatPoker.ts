import { Component, type Node, type Point } from '../../engine';
import type { Card } from '../../shared/cards';
import type { OpenHand, PlayerState } from './rules/HandState';
import { specialKindItem } from './specialKindItem';

const SPECIAL_SHOWS = 0.1;

/** Somebody's cards, from the deal until everybody sees them. The own ones lie open before their player all the time. */
export abstract class VindleSeatPoker extends Component {
  /** Where cards come from, seen from here. */
  deck: Point = { x: 0, y: 0 };
  /** Where a special hand is shown, seen from here. */
  specialPlace: Point = { x: 0, y: 0 };
  private special?: Node;

  protected abstract readonly owner: 'mine' | 'other';

  /** The next card of the deal leaves the deck after `wait` seconds; the face is known of the own only. */
  abstract deal(card: Card | undefined, wait: number): void;
  /** Everything at once. */
  abstract lay(player: PlayerState): void;
  /** He holds the card already. */
  abstract draw(player: PlayerState, card: Card): void;
  /** He holds the cards no more. Answers where they start from, in this layer. */
  abstract play(player: PlayerState, cards: readonly Card[]): Point;
  /** Answers how many seconds that takes. */
  protected abstract spread(hand: OpenHand): number;
  protected abstract clearCards(): void;

  /** At the end of the hand, for everybody to see. Answers after how many seconds the next ones may show theirs. */
  showCards(hand: OpenHand, hasWon: boolean): number {
    if (hand.cardType === 0) return this.spread(hand);
    this.clear();
    this.special = specialKindItem(hand, hasWon, this.owner);
    this.special.setPosition(this.specialPlace.x, this.specialPlace.y);
    this.node.addChild(this.special);
    return SPECIAL_SHOWS;
  }

  clear(): void {
    this.unscheduleAll();
    this.special?.destroy();
    this.special = undefined;
    this.clearCards();
  }
}
