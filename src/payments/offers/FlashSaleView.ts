import { g } from '../../core/context';
import type { FailedReply } from '../../core/http/reply';
import type { Node } from '../../engine';
import { ErrorCode } from '../../protocol/errorCode';
import { loadContent } from '../../shell/loading/loadContent';
import type { TimeLeft } from '../../shell/TimeLeft';
import { WindowView } from '../../shell/windows/WindowView';
import { FadaChannel } from '../channels';
import type { Product } from '../products';
import { endFlashSale, type FlashSale, flashSale } from './offerRequests';
import { saleCards } from './saleCard';

export interface FlashSaleParts {
  time: TimeLeft;
  goods: Node;
  miniLoading: Node;
}

/** How the player pays, as the server has settled it; otherwise the way that the product names. */
const CHANNELS: Readonly<Record<number, string>> = { 1: FadaChannel.MIMOPAY_TELKOMSEL, 2: FadaChannel.CODAPAY_SMS };
const CLOSES_AFTER = 1;

/** Some products for less, until the sale is over. */
export class FlashSaleView extends WindowView {
  constructor(private readonly parts: FlashSaleParts) {
    super();
    parts.time.over = () => {
      this.close();
      endFlashSale();
    };
  }

  override start(): void {
    this.load();
  }

  private load(): void {
    const isOver = ({ ret }: FailedReply) => {
      if (ret !== ErrorCode.ERR_FINISH) return false;
      this.close();
      return true;
    };
    loadContent(this.parts.miniLoading, (show) => {
      const asker = show(({ info }: { info: FlashSale }) => this.show(info), isOver);
      const ask = () => flashSale.send({ packageName: g.func.getPackage() }, asker);
      g.fadaInfo.loadStaticFadaData(ask, asker.failed);
    });
  }

  private show({ detailinfo, theRestTime }: FlashSale): void {
    const offers = detailinfo.flatMap(({ paymentId, enable }) => {
      const product = g.fadaInfo.getFadaInfoById(paymentId);
      return product ? { product, enable, buy: () => this.buyOnClick(product) } : [];
    });
    this.parts.goods.removeAllChildren();
    this.parts.goods.addChildren(saleCards(offers));
    if (theRestTime > 0) this.parts.time.countFrom(theRestTime);
  }

  private buyOnClick(product: Product): void {
    const channel = CHANNELS[g.user.paymentMode] ?? product.channel;
    g.fadaInfo.buy({ ...product, channel }, this, () => this.scheduleOnce(() => this.close(), CLOSES_AFTER));
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    FlashSaleView: undefined;
  }
}
