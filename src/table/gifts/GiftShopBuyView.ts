import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import type { Button, Label, Node } from '../../engine';
import type { GiftReceiver } from '../../shell/gifts/GiftInfo';
import { WindowView } from '../../shell/windows/WindowView';
import { seatedPlayer } from '../seats/seatedPlayer';
import { type GiftItem, type GoodsKind, wearGift } from './GiftItem';

export interface GiftShopBuyParams extends GiftReceiver {
  type: GoodsKind;
  giftId?: number;
  propId?: string;
}

export interface GiftShopBuyParts {
  item: GiftItem;
  giftNameLabel: Label;
  confirmBtn: Button;
  miniLoading: Node;
}

/** One gift or prop before it is bought. */
export class GiftShopBuyView extends WindowView<GiftShopBuyParams> {
  private params!: GiftShopBuyParams;

  constructor(private readonly parts: GiftShopBuyParts) {
    super();
  }

  override setParams(params: GiftShopBuyParams): void {
    this.params = params;
    const { type, giftId = 0, propId = '', dstSeatId } = params;
    const { item, confirmBtn } = this.parts;
    item.setData({ giftId, propId }, { type: 'giftShopBuy', state: type });
    confirmBtn.label.text = g.lang.getContent(this.isPresent && type === 'gift' ? 'shop.buyOther' : 'shop.buyMyself');
    // props are for oneself only
    confirmBtn.interactable = type === 'gift' || dstSeatId === undefined;
    this.showName();
  }

  onConfirmClick(): void {
    g.audio.playSound('CLICK_BUTTON');
    if (!this.isPresent || this.isReceiverHere()) {
      this.requestBuy();
      return;
    }
    g.tell('table.notPlayerSeat');
    this.close();
  }

  private get isPresent(): boolean {
    return this.params.dstUid !== undefined || this.params.dstSeatId !== undefined;
  }

  private showName(): void {
    const { type, giftId = 0, propId = '' } = this.params;
    const show = (name = '') => {
      if (this.isValid) this.parts.giftNameLabel.text = name;
    };
    if (type === 'gift') g.giftInfo.findGift(giftId, (gift) => show(gift?.desc));
    else g.giftInfo.findProp(propId, (prop) => show(prop?.describe));
  }

  private isReceiverHere(): boolean {
    return this.params.dstUid?.every(seatedPlayer) ?? false;
  }

  /** A refusal leaves the window open for another try. */
  private requestBuy(): void {
    const { type, giftId = 0, propId = '' } = this.params;
    const { giftInfo } = g;
    this.parts.miniLoading.active = true;
    const failed = () => {
      this.parts.miniLoading.active = false;
    };
    if (type === 'gift') {
      giftInfo.getGiftShopBuyData({ ...this.params, giftId }, (reply) => this.onGiftBought(reply.giftId), failed);
    } else giftInfo.getPropBuyData({ propId }, () => this.onPropBought(), failed);
  }

  private onGiftBought(giftId: number): void {
    if (!this.isPresent) g.tell('shop.buyGiftSuccessTip');
    g.eventCenter.emit(DataBeanEvent.UPDATA_BACKPACK_DATA, { type: 'gift' });
    if (!this.isPresent) wearGift(giftId);
    this.end();
  }

  private onPropBought(): void {
    g.tell('shop.buyGiftSuccessTip');
    g.eventCenter.emit(DataBeanEvent.UPDATA_BACKPACK_DATA, { type: 'prop' });
    this.end();
  }

  private end(): void {
    if (this.isValid) this.close();
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    GiftShopBuyView: GiftShopBuyParams;
  }
}

declare module '../../core/events' {
  interface Events {
    /** Something was bought. */
    'DataBeanEvent.UPDATA_BACKPACK_DATA': { type: GoodsKind };
  }
}
