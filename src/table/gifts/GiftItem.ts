import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { fillPlain } from '../../core/lang/fill';
import { Component, type Label, type Node } from '../../engine';
import { type GiftReceiver, useGift } from '../../shell/gifts/GiftInfo';
import type { RemotePicture } from '../../shell/pictures/RemotePicture';

export type GoodsKind = 'gift' | 'prop';

/** A gift or a prop; owned gifts say how many days are left, owned props how many there are. */
export interface GoodsEntry {
  giftId?: number;
  propId?: string;
  days?: number;
  count?: number;
}

export interface GiftItemSetting extends GiftReceiver {
  type: 'giftShop' | 'giftShopBuy' | 'backpack';
  state: GoodsKind | 'add';
  /** The shelf that an add tile leads to. */
  typeState?: GoodsKind;
  /** The gift being worn. */
  isChecked?: number;
}

export interface GiftItemParts {
  /** Under the price. */
  itemSp: Node;
  chipsNode: Node;
  chipsLabel: Label;
  dayLabel: Label;
  giftSp: RemotePicture;
  contentNode: Node;
  addGiftNode: Node;
  selectedNode: Node;
}

const PRICE = { size: 25, color: 0xffffff, outline: { color: 0x7a2a10, width: 4.7 } };
const OWNED = { size: 23, color: 0x8e1f45, outline: undefined, shadow: undefined };
const COIN_ROOM = 32;
const UNKNOWN = 'icon/gift';

/** One thing in the shop, in the window that sells it, or in the backpack; or the empty place that leads to the shop. */
export class GiftItem extends Component {
  data: GoodsEntry = {};
  private typeData!: GiftItemSetting;
  private tapped?: (item: GiftItem) => void;
  private refused?: () => void;

  constructor(private readonly parts: GiftItemParts) {
    super();
  }

  setData(entry: GoodsEntry, setting: GiftItemSetting): void {
    this.data = entry;
    this.typeData = setting;
    const { contentNode, addGiftNode } = this.parts;
    const isAdd = setting.state === 'add';
    contentNode.active = !isAdd;
    addGiftNode.active = isAdd;
    this.hideSelectedState();
    if (!isAdd) this.updateItemData();
  }

  /** Told before the tile does what it is for, and when the gift can't be worn after all. */
  setTapCallback(tapped: (item: GiftItem) => void, refused: () => void): void {
    this.tapped = tapped;
    this.refused = refused;
  }

  onGiftClick(): void {
    const { type, state, typeState, seatId, dstUid, dstSeatId } = this.typeData;
    const { giftId, propId } = this.data;
    this.tapped?.(this);
    if (state === 'add') g.ui.showWindow('GiftShopView', { type: typeState });
    else if (type === 'backpack' && giftId) this.useGift(giftId);
    else if (type === 'giftShop') {
      const receiver = { seatId, dstUid, dstSeatId };
      const look = { isDialog: true, isParentShow: true };
      g.ui.showWindow('GiftShopBuyView', { ...look, ...receiver, type: state, giftId, propId });
    }
  }

  showSelectedState(): void {
    this.parts.selectedNode.active = true;
  }

  hideSelectedState(): void {
    this.parts.selectedNode.active = false;
  }

  /** Looks, as far as the catalogue knows the thing. */
  private updateItemData(): void {
    const { giftId = 0, propId = '' } = this.data;
    if (this.typeData.type === 'backpack') this.showOwned();
    if (this.typeData.state === 'prop') {
      g.giftInfo.findProp(propId, (prop) => this.showGoods(prop));
    } else {
      g.giftInfo.findGift(giftId, (gift) => this.showGoods(gift));
    }
  }

  private showGoods(goods?: { icon: string; chips: number; days?: number }): void {
    if (!this.isValid) return;
    this.parts.giftSp.show(goods?.icon, goods?.icon ? undefined : UNKNOWN);
    if (this.typeData.type !== 'backpack') this.showPrice(goods);
  }

  private showPrice(goods?: { chips: number; days?: number }): void {
    const { itemSp, chipsNode, chipsLabel, dayLabel } = this.parts;
    itemSp.active = goods !== undefined;
    chipsNode.active = goods !== undefined;
    chipsLabel.change({ ...PRICE, text: goods ? g.func.formatBigInt(goods.chips, 2) : '' });
    chipsNode.x = -chipsLabel.node.width / 2 - 4;
    chipsLabel.node.x = COIN_ROOM / 2 - 2;
    dayLabel.text = goods?.days ? fillPlain(g.lang.getContent('shop.limitDay'), { 1: goods.days }) : '';
  }

  private showOwned(): void {
    const { itemSp, chipsNode, chipsLabel, dayLabel } = this.parts;
    const { giftId, days = 0, count = 0 } = this.data;
    const isGift = this.typeData.state === 'gift';
    itemSp.active = false;
    chipsNode.active = false;
    dayLabel.text = '';
    chipsLabel.node.x = 0;
    chipsLabel.change({
      ...OWNED,
      text: isGift ? fillPlain(g.lang.getContent('shop.giftLimitDay'), { 1: days }) : count,
    });
    if (isGift && giftId === this.typeData.isChecked) this.showSelectedState();
  }

  private useGift(giftId: number): void {
    useGift.send(
      { giftId },
      { done: (reply) => wearGift(reply.giftId), failed: () => this.isValid && this.refused?.() },
    );
  }
}

/** The player wears another gift; seats and profile hear of it. */
export function wearGift(giftId: number): void {
  g.user.giftId = giftId;
  g.eventCenter.emit(LobbyBeanEvent.ENTER_BACKPACK_UPDATE_GIFT, { giftId });
}
