import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { listOf, recordOf, some, str } from '../../core/http/shape';
import type { PushMessage } from '../../core/records';
import type { Label, Node } from '../../engine';
import { WindowView } from '../../shell/windows/WindowView';
import { type Product, priceText, readProduct } from '../products';
import { isFlashFadaOn, refreshFlashTime } from './offerRequests';
import { packCards } from './packCard';

const readOffer = recordOf({
  orderInfo: readProduct,
  /** For players whose way to pay is the second. */
  orderInfoForCodapay: some(readProduct),
  paySetInfo: listOf(recordOf({ name: str, icon: str })),
});
const SECOND_WAY = 2;

/** What a broke player may buy to go on at once. The server's message brings the whole offer. */
export class BankruptFadaView extends WindowView<PushMessage> {
  private order?: Product;
  private wantsToBuy = false;

  constructor(private readonly parts: { goods: Node; price: Label }) {
    super();
  }

  override onLoad(): void {
    this.isLocked = true;
    g.fadaInfo.fadaGooglePlay?.init();
    hear(this, { [TableBeanEvent.EVT_BANKRUPT_PAY_CLOSE]: () => this.frame.onCloseClick() });
  }

  override setParams(push: PushMessage): void {
    const { orderInfo, orderInfoForCodapay, paySetInfo } = readOffer(push);
    this.order = g.user.paymentMode === SECOND_WAY ? (orderInfoForCodapay ?? orderInfo) : orderInfo;
    this.parts.price.text = priceText(orderInfo);
    for (const card of packCards(paySetInfo)) this.parts.goods.addChild(card);
  }

  buyOnClick(): void {
    this.wantsToBuy = true;
    if (this.order) g.fadaInfo.buy(this.order, this);
  }

  /** Whoever didn't want this offer may like the one that ends soon. */
  override onDestroy(): void {
    if (this.wantsToBuy || !g.user.uid) return;
    refreshFlashTime(() => isFlashFadaOn() && g.ui.window.whenInside(() => g.ui.showWindow('FlashFadaView')));
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    BankruptFadaView: PushMessage;
  }
}
