import { TableDeal } from '../../table/betting/TableDeal';
import type { OrvelSpot } from './OrvelSpot';

export interface DealtHand {
  spot: OrvelSpot;
  /** Only of the own player one knows which. */
  own?: readonly number[];
}

/** Deals two cards to everybody. */
export class OrvelDeal extends TableDeal<DealtHand> {
  override lay({ spot, own }: DealtHand): void {
    spot.cards.setHandPokers(own);
    spot.placeCards();
  }

  protected override dealOne({ spot, own }: DealtHand, slot: number, delay: number, landed: () => void): void {
    spot.placeCards();
    spot.cards.deal(slot, own, delay, landed);
  }

  protected override onDealt({ spot, own }: DealtHand): void {
    if (own) spot.cards.turnOverAllPoker();
  }
}
