import { Component, type Node, type Point } from '../../engine';
import type { Card } from '../../shared/cards';
import type { OpenHand, PlayerState } from './rules/HandState';
import { specialKindItem } from './specialKindItem';

export const SHOWING = 1.4;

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
  protected abstract spread(hand: OpenHand): void;
  protected abstract clearCards(): void;

  /** At the end of the hand, for everybody to see; takes `SHOWING` seconds at most. */
  showCards(hand: OpenHand, hasWon: boolean): void {
    if (hand.cardType === 0) {
      this.spread(hand);
      return;
    }
    this.clear();
    this.special = specialKindItem(hand, hasWon, this.owner);
    this.special.setPosition(this.specialPlace.x, this.specialPlace.y);
    this.node.addChild(this.special);
  }

  clear(): void {
    this.unscheduleAll();
    this.special?.destroy();
    this.special = undefined;
    this.clearCards();
  }
}
