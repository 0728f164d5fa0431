import { g } from '../../core/context';
import { DataBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import type { Node } from '../../engine';
import type { Tabs } from '../../kit';
import { myGifts, myProps } from '../../shell/gifts/GiftInfo';
import { loadContent, type Show } from '../../shell/loading/loadContent';
import { WindowView } from '../../shell/windows/WindowView';
import { type GoodsEntry, type GoodsKind, wearGift } from './GiftItem';
import { KINDS } from './GiftShopView';
import type { GoodsGrid, GoodsTile } from './GoodsGrid';

export interface BackpackParts {
  tabs: Tabs;
  grid: GoodsGrid;
  /** How gifts are worn; props need no word. */
  hint: Node;
  miniLoading: Node;
}

/** The gifts and props a player owns; a tap on a gift wears it. */
export class BackpackView extends WindowView {
  private kind: GoodsKind = 'gift';
  private readonly owned: Partial<Record<GoodsKind, GoodsEntry[]>> = {};
  /** Nothing can have changed them since. */
  private readonly fresh = new Set<GoodsKind>();

  constructor(private readonly parts: BackpackParts) {
    super();
  }

  override onLoad(): void {
    this.onSelectTopTab('gift');
    hear(this, {
      [DataBeanEvent.UPDATA_BACKPACK_DATA]: ({ type }) => {
        this.fresh.clear();
        this.onSelectTopTab(type);
      },
    });
  }

  onTopTabClick(index: number): void {
    g.audio.playSound('CLICK_BUTTON');
    this.onSelectTopTab(KINDS[index]!);
  }

  onSelectTopTab(kind: GoodsKind): void {
    this.parts.tabs.select(KINDS.indexOf(kind));
    this.parts.grid.scrollToStart();
    this.show(kind);
  }

  private show(kind: GoodsKind): void {
    this.kind = kind;
    const owned = this.owned[kind];
    this.parts.hint.active = kind === 'gift';
    if (owned) this.setGiftItems(owned);
    else this.parts.grid.show([]);
    loadContent(this.parts.miniLoading, (show) => !this.fresh.has(kind) && this.load(kind, show), kind);
  }

  private load(kind: GoodsKind, show: Show): void {
    const keep = (owned: GoodsEntry[]) => {
      this.owned[kind] = owned;
      this.fresh.add(kind);
      this.setGiftItems(owned);
    };
    if (kind === 'gift') {
      myGifts.send(
        {},
        show(({ gift, usedGiftId }) => {
          wearGift(usedGiftId);
          keep(gift);
        }),
      );
    } else {
      myProps.send(
        {},
        show(({ info }) => keep(info.prop)),
      );
    }
  }

  private setGiftItems(owned: readonly GoodsEntry[]): void {
    const { grid } = this.parts;
    const { kind } = this;
    const setting = { type: 'backpack', state: kind, isChecked: g.user.giftId } as const;
    const tiles = owned.map((entry): GoodsTile => [entry, setting]);
    grid.show([...tiles, [{}, { ...setting, state: 'add', typeState: kind }]]);
    if (kind === 'prop') return;
    for (const item of grid.items) {
      item.setTapCallback(
        () => this.markGift(item.data.giftId),
        () => this.markGift(g.user.giftId),
      );
    }
  }

  private markGift(giftId?: number): void {
    if (giftId === undefined) return;
    for (const item of this.parts.grid.items) {
      if (item.data.giftId === giftId) item.showSelectedState();
      else item.hideSelectedState();
    }
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    BackpackView: undefined;
  }
}
