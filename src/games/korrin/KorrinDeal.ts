import { TableDeal } from '../../table/betting/TableDeal';
import type { Arrangement } from './KorrinBeanEvent';
import type { PlayerSpot } from './PlayerSpot';

/** What one player holds when the deal is over. */
export interface DealtHand {
  spot: PlayerSpot;
  /** Only of the own player one knows which. */
  own?: OwnHand;
}

export interface OwnHand {
  hand: Arrangement;
  groups: readonly Arrangement[];
  /** The fourth tile, as it comes; the hand may lay it elsewhere. */
  newTile?: number;
}

/** The own tiles have found their order. */
const UNTIL_TOUCH = 0.35;
const LAST_SLOT = 3;

/** Deals three tiles to everybody, and later the fourth. */
export class KorrinDeal extends TableDeal<DealtHand> {
  override lay({ spot, own }: DealtHand, tileCount: number): void {
    const { cards } = spot;
    cards.node.active = true;
    cards.stopDealCardAction();
    if (tileCount === 3) cards.setThreeCardShow(own?.hand.cards);
    else cards.setFourCardShow(own?.hand.cards);
    spot.placeCards();
    if (!own) return;
    cards.setArrangeGroupData(own.groups);
    cards.showValue(own.hand, { isSilent: true });
    cards.setIsTouch(true);
  }

  protected override dealOne({ spot, own }: DealtHand, slot: number, delay: number, landed: () => void): void {
    const { cards } = spot;
    cards.node.active = true;
    spot.placeCards();
    cards.setIsTouch(false);
    cards.deal(slot, {
      tile: slot === LAST_SLOT ? own?.newTile : own?.hand.cards[slot],
      delay,
      done: landed,
    });
  }

  protected override onDealt({ spot, own }: DealtHand): void {
    if (!own) return;
    spot.cards.setArrangeGroupData(own.groups);
    spot.cards.onExchangeCard(own.hand);
    this.scheduleOnce(() => spot.cards.setIsTouch(true), UNTIL_TOUCH);
  }
}
