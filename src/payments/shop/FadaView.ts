import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { display, type Label, type Node, type ScrollView } from '../../engine';
import { loadContent } from '../../shell/loading/loadContent';
import { WindowView } from '../../shell/windows/WindowView';
import { FadaChannel, isLocal, storeChannel } from '../channels';
import type { Channel, Product } from '../products';
import type { FadaChannels } from './FadaChannels';
import type { FadaHistoryView } from './FadaHistoryView';
import { fadaItem, ITEM_HEIGHT } from './fadaItem';
import { NOTICE_HEIGHT, smsNotice } from './smsNotice';

export interface FadaViewParts {
  helpButton: Node;
  historyDot: Node;
  history: FadaHistoryView;
  channels: FadaChannels;
  products: ScrollView;
  /** Says so when there is nothing to buy. */
  empty: Label;
  miniLoading: Node;
}

const GAP = 14;
/** The room of the ways to pay at the left. */
export const COLUMN = 226;
const MARGIN = 18;
const LONGEST_ROW = 1200;

/** The shop where chips are bought for money. */
export class FadaView extends WindowView {
  private lucky: readonly string[] = [];
  /** The way to pay whose products are on the screen. */
  private shown?: string;

  constructor(private readonly parts: FadaViewParts) {
    super();
  }

  override onLoad(): void {
    const { parts } = this;
    parts.helpButton.active = !g.packageConf.isLudraOppoApp();
    this.updateHistoryRedDot();
    hear(this, {
      [LobbyBeanEvent.EVT_REDDOT_BROADCAST]: () => this.updateHistoryRedDot(),
    });
  }

  override start(): void {
    this.load();
    g.fadaInfo.checkUnDelivered();
  }

  override onDestroy(): void {
    g.fadaInfo.resetPayCallback();
  }

  onHistoryClick(): void {
    this.parts.history.open();
    g.user.redDot.payHistory = 0;
    this.updateHistoryRedDot();
  }

  onHelpClick(): void {
    g.ui.showWindow('FadaHelpView', { isParentShow: true });
  }

  /** A channel was chosen. */
  onTabClick({ channel, chips }: Channel): void {
    const { products, empty } = this.parts;
    const { content } = products;
    const notice = channel === FadaChannel.CODAPAY_SMS ? NOTICE_HEIGHT + GAP : 0;
    const offers = chips.flatMap(({ paymentId, more = 0, originalPrice = 0 }) => {
      const product = g.fadaInfo.getFadaInfoById(paymentId);
      return product ? [{ ...product, more, originalPrice }] : [];
    });
    content.removeAllChildren();
    content.height = notice + offers.length * (ITEM_HEIGHT + GAP) + GAP;
    if (notice) content.addChild(smsNotice({ width: content.width, y: -GAP - NOTICE_HEIGHT / 2 }));
    for (const [i, product] of offers.entries()) {
      const isLucky = this.lucky.includes(product.paymentId);
      const item = fadaItem({ product, width: content.width, isLucky, buy: () => this.buy(product) });
      item.y = -notice - GAP - ITEM_HEIGHT / 2 - i * (ITEM_HEIGHT + GAP);
      content.addChild(item);
    }
    empty.node.active = offers.length === 0;
    if (channel !== this.shown) products.scrollToStart();
    this.shown = channel;
  }

  /** The edition for OPPO phones sells in its own store, also what the catalogue has for another way to pay. */
  private buy(product: Product): void {
    const isForOppo = g.packageConf.isLudraOppoApp() && product.channel !== FadaChannel.GOOGLE_PLAY;
    g.fadaInfo.buy(isForOppo ? { ...product, channel: FadaChannel.OPPO_PAY } : product, this);
  }

  private load(): void {
    loadContent(this.parts.miniLoading, (show) => {
      const asker = show(({ channels, lucky }: { channels: readonly Channel[]; lucky: readonly string[] }) => {
        this.lucky = lucky;
        this.updateLeftTab(channels);
      });
      g.fadaInfo.loadStaticFadaData(() => g.fadaInfo.requestFadaInfo(asker), asker.failed);
    });
  }

  /** Where the store isn't the only way to pay, all ways stand beside the products. The first one is open. */
  private updateLeftTab(channels: readonly Channel[]): void {
    const store = channels.find(({ channel }) => channel === storeChannel());
    const hasLocal = g.user.enableLocalPay > 0 && !g.packageConf.isLudraOppoApp();
    const first = store ?? (hasLocal ? channels.find((one) => !one.discard && isLocal(one)) : undefined);
    this.parts.channels.node.active = hasLocal;
    this.setContentListView(hasLocal ? COLUMN : MARGIN);
    if (!first) {
      this.parts.empty.node.active = true;
      return;
    }
    if (hasLocal) this.parts.channels.show(channels, store);
    this.parts.channels.select(channels.find(({ channel }) => channel === this.shown) ?? first);
  }

  /** The products have the room that the ways to pay leave; on the widest displays price and amount stay together. */
  private setContentListView(left: number): void {
    const { node, content } = this.parts.products;
    node.width = Math.min(LONGEST_ROW, display.width - left - MARGIN);
    node.x = (left - MARGIN) / 2;
    content.width = node.width - 2 * MARGIN;
  }

  private updateHistoryRedDot(): void {
    this.parts.historyDot.active = g.user.redDot.payHistory === 1;
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    FadaView: undefined;
  }
}
