/*
 * Shows what the rebate pack holds and sells it through one of the ways to pay named in the reply.
 * `setParams` fills the window and lets `waysToPay` decide which orders to list and which to
 * propose; `onBuyClick` then buys whatever the channel choice holds. Without a usable order the
 * choice is hidden and the button disabled.
 */
import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import type { Button, Node } from '../../engine';
import { WindowView } from '../../shell/windows/WindowView';
import { FadaChannel, isLocal, isStore, MIMOPAY_CHANNEL, storeChannel } from '../channels';
import type { FoldingChoice } from '../choice/FoldingChoice';
import { packCards } from '../offers/packCard';
import { type Product, priceText } from '../products';
import type { RebateReply } from './rebateRequests';

export interface ChargeRebateParts {
  goods: Node;
  channels: FoldingChoice<Product>;
  buyButton: Button;
}

/** Sells the pack that pays on three days. */
export class ChargeRebateView extends WindowView<RebateReply> {
  constructor(private readonly parts: ChargeRebateParts) {
    super();
  }

  override onLoad(): void {
    hear(this, { [LobbyBeanEvent.REBATE_BUY_CLICK]: () => this.close() });
  }

  override setParams({ goodsInfo, orderInfo }: RebateReply): void {
    const { goods, channels, buyButton } = this.parts;
    for (const card of packCards(goodsInfo)) goods.addChild(card);
    const [orders, chosen] = waysToPay(orderInfo);
    channels.node.active = chosen !== undefined;
    buyButton.interactable = chosen !== undefined;
    // With no way to pay, the first order still supplies the price on the disabled button.
    const priced = chosen ?? orderInfo[0];
    if (priced) buyButton.label.text = priceText(priced);
    // For a store or short message order the list is empty and only the chosen order is handed
    // over.
    if (chosen) channels.show(orders, chosen);
  }

  onBuyClick(): void {
    const order = this.parts.channels.chosen;
    // The callback closes the window for store orders only; for others it stays open until
    // `REBATE_BUY_CLICK`.
    if (order) g.fadaInfo.buy(order, this, () => isStore(order) && this.close());
  }

  onHelpInfoClick(): void {
    g.ui.showWindow('RebateHelpView', { isParentShow: true });
  }
}

/** The phone's own store and the short message stand alone. Of the phone companies the largest is proposed. */
function waysToPay(orders: readonly Product[]): [orders: readonly Product[], chosen?: Product] {
  // Looks for the phone's store only if the first order is a store order; if none matches, the
  // local orders are used.
  const store = orders[0] && isStore(orders[0]) && orders.find(({ channel }) => channel === storeChannel());
  const local = orders.filter(isLocal);
  const first = store || local[0];
  // `first` may be undefined here, which tells the caller there is nothing to buy.
  if (!first || store || first.channel === FadaChannel.CODAPAY_SMS) return [[], first];
  const largest = local.find(({ channel }) => channel === FadaChannel.MIMOPAY_TELKOMSEL);
  // Telkomsel's order is proposed only if the first local one is a Mimopay channel too; otherwise
  // the first stands.
  return [local, (MIMOPAY_CHANNEL.includes(first.channel) && largest) || first];
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    ChargeRebateView: RebateReply;
  }
}
