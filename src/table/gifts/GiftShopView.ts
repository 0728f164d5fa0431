import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import type { Label, Node } from '../../engine';
import type { Tabs } from '../../kit';
import { type GiftReceiver, giftList, propList } from '../../shell/gifts/GiftInfo';
import type { LeftList } from '../../shell/lists/LeftList';
import { loadContent, type Show } from '../../shell/loading/loadContent';
import { WindowView } from '../../shell/windows/WindowView';
import type { GoodsEntry, GoodsKind } from './GiftItem';
import type { GiftShopParams } from './GiftShopParams';
import type { GoodsGrid } from './GoodsGrid';

export interface GiftShopParts {
  tabs: Tabs;
  shelves: LeftList;
  grid: GoodsGrid;
  miniLoading: Node;
  ownChips: Label;
}

/** Goods that lie together, as the server sorts them. */
interface Shelf {
  name: string;
  redDot: number;
  goods: GoodsEntry[];
}

export const KINDS: readonly GoodsKind[] = ['gift', 'prop'];

/** Gifts and props on their shelves, for oneself or for somebody at the table. */
export class GiftShopView extends WindowView<GiftShopParams> {
  private kind: GoodsKind = 'gift';
  private receiver: GiftReceiver = {};
  private readonly lists: Partial<Record<GoodsKind, Shelf[]>> = {};

  constructor(private readonly parts: GiftShopParts) {
    super();
  }

  override onLoad(): void {
    this.showOwnChips();
    hear(this, { [DataBeanEvent.EVT_USER_CHIPS_CHANGE]: () => this.showOwnChips() });
  }

  override setParams({ seatId, dstUid, dstSeatId, type }: GiftShopParams): void {
    if (seatId !== undefined) this.receiver = { seatId, dstUid, dstSeatId };
    this.onSelectTopTab(type === 'prop' ? 'prop' : 'gift');
  }

  onTopTabClick(index: number): void {
    g.audio.playSound('CLICK_BUTTON');
    this.onSelectTopTab(KINDS[index]!);
  }

  /** Each kind is asked for once in the life of the window. */
  onSelectTopTab(kind: GoodsKind): void {
    this.kind = kind;
    this.parts.tabs.select(KINDS.indexOf(kind));
    this.showShelves(this.lists[kind] ?? []);
    loadContent(this.parts.miniLoading, (show) => !this.lists[kind] && this.load(kind, show), kind);
  }

  onLeftButtonClicked(index: number): void {
    g.audio.playSound('CLICK_BUTTON');
    this.showShelf(index);
  }

  private load(kind: GoodsKind, show: Show): void {
    const keep = (list: Shelf[]) => {
      this.lists[kind] = list;
      this.showShelves(list);
    };
    if (kind === 'gift') {
      giftList.send(
        {},
        show(({ info }) => keep(info.map(({ name, redDot, gift }) => ({ name, redDot, goods: gift })))),
      );
    } else {
      propList.send(
        {},
        show(({ info }) => keep(info.map(({ name, redDot, prop }) => ({ name, redDot, goods: prop })))),
      );
    }
  }

  private showShelves(list: readonly Shelf[]): void {
    this.parts.shelves.show(list);
    this.showShelf(0);
  }

  private showShelf(index: number): void {
    this.parts.shelves.settleOn(index);
    const goods = this.lists[this.kind]?.[index]?.goods ?? [];
    this.parts.grid.show(goods.map((entry) => [entry, { type: 'giftShop', state: this.kind, ...this.receiver }]));
    this.parts.grid.scrollToStart();
  }

  private showOwnChips(): void {
    this.parts.ownChips.text = g.func.formatBigInt(g.user.chips);
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    GiftShopView: GiftShopParams;
  }
}
