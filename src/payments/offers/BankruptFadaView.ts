import { g } from '../../core/context';
import { DataBeanEvent, TableBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { listOf, maybe, recordOf, str } from '../../core/http/shape';
import type { PushMessage } from '../../core/records';
import type { Label, Node } from '../../engine';
import { WindowView } from '../../shell/windows/WindowView';
import { type Product, priceText, readProduct } from '../products';
import { packCards } from './packCard';

const readOffer = recordOf({
  orderInfo: readProduct,
  /** For players whose way to pay is the second. */
  orderInfoForCodapay: maybe(readProduct),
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
    const close = () => this.frame.onCloseClick();
    hear(this, { [TableBeanEvent.EVT_BANKRUPT_PAY_CLOSE]: close, [DataBeanEvent.ENTER_FADA_SUCESS]: close });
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
    const isRunning = g.user.limitPaySetLeftTime > 0;
    if (this.wantsToBuy || !isRunning || g.packageConf.isLudraOppoApp() || g.func.isDeviceIOS()) return;
    g.ui.showWindow('FlashFadaView');
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    BankruptFadaView: PushMessage;
  }
}
