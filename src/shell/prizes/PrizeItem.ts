import { g } from '../../core/context';
import { Component, delay, easing, type Label, type Sprite, scaleTo, sequence } from '../../engine';
import { type PrizeEntry, prizePicture } from './prizeEntries';

export interface PrizeItemParts {
  itemBg: Sprite;
  quantity: Label;
  unit: Label;
}

/** One thing of a prize: its picture and how much of it. */
export class PrizeItem extends Component {
  constructor(private readonly parts: PrizeItemParts) {
    super();
  }

  setData(entry: PrizeEntry): void {
    this.parts.itemBg.setPicture(prizePicture(entry));
    if (entry.giftId !== undefined) this.showGift(entry.giftId);
    if (entry.quantity > 0) this.showQuantity(entry);
  }

  /** Comes up after the ones before it. */
  pop(place: number): void {
    const { node } = this;
    node.scale = 0;
    node.run(sequence(delay(0.08 * place), scaleTo(0.18, 1).ease(easing.backOut)));
  }

  private showGift(giftId: number): void {
    const icon = g.giftInfo.GIFT[giftId]?.icon;
    if (!icon) return;
    const load = g.loader.loadPicture(icon, (picture) => {
      this.parts.itemBg.setPicture(picture);
      if (g.user) g.user.giftId = giftId;
    });
    this.onEnd(() => g.loader.cancel(load));
  }

  private showQuantity({ prizetType, quantity, isFromTimedAward }: PrizeEntry): void {
    const { quantity: amount, unit } = this.parts;
    if (prizetType === 'gift') unit.text = `${quantity} ${g.lang.getContent('common.days')}`;
    else if (isFromTimedAward) amount.text = g.func.formatBigInt(quantity, 0, 'K');
    else amount.text = g.func.formatAmount(quantity);
  }
}
