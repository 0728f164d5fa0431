import { g } from '../../core/context';
import { Label, type Node } from '../../engine';
import { loadContent } from '../../shell/loading/loadContent';
import { WindowView } from '../../shell/windows/WindowView';
import { type Product, priceText } from '../products';
import { struck } from '../struck';
import { type FirstPack, firstPack } from './offerRequests';
import { packCards } from './packCard';

export interface FirstFadaParts {
  goods: Node;
  oldPrice: Node;
  newPrice: Label;
  discount: Node;
  miniLoading: Node;
}

const CLOSES_AFTER = 1;

/** The pack for a player's first top-up. */
export class FirstFadaView extends WindowView {
  private order?: Product;
  private mayBuy = false;

  constructor(private readonly parts: FirstFadaParts) {
    super();
  }

  override start(): void {
    loadContent(this.parts.miniLoading, (show) =>
      firstPack.send(
        { packageName: g.func.getPackage(), paymentMode: g.user.paymentMode },
        show((pack) => this.show(pack)),
      ),
    );
  }

  onConfirmClick(): void {
    const { order, mayBuy } = this;
    if (!mayBuy || !order) {
      g.tell('fada.fadaFailTooOffen');
      return;
    }
    g.fadaInfo.buy(order, this, () => this.scheduleOnce(() => this.close(), CLOSES_AFTER));
  }

  private show({ GooglePlay, often_pay, goods, is_buyed }: FirstPack): void {
    const offer = GooglePlay ?? often_pay;
    this.order = offer;
    this.mayBuy = is_buyed === 1;
    this.parts.goods.removeAllChildren();
    this.parts.goods.addChildren(packCards(goods));
    if (offer) this.showPrice(offer);
  }

  private showPrice(offer: Product & { prime_cost: number }): void {
    const { currency, price, prime_cost } = offer;
    const { oldPrice, newPrice, discount } = this.parts;
    newPrice.text = priceText(offer);
    if (prime_cost <= price) return;
    oldPrice.removeAllChildren();
    oldPrice.addChild(struck(priceText({ currency, price: prime_cost }), { size: 23, color: 0x8a5438 }));
    discount.active = true;
    discount.get('label').component(Label).text = `-${Math.round((1 - price / prime_cost) * 100)}%`;
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    FirstFadaView: undefined;
  }
}
