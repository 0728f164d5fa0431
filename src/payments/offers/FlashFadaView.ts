import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import type { Button, Label, Node } from '../../engine';
import { loadContent } from '../../shell/loading/loadContent';
import type { TimeLeft } from '../../shell/TimeLeft';
import { WindowView } from '../../shell/windows/WindowView';
import { FadaChannel } from '../channels';
import type { FoldingChoice } from '../choice/FoldingChoice';
import { type Product, priceText } from '../products';
import { endFlashOffer, type FlashOffer, flashOffer, noteFlashTime } from './offerRequests';
import { packCards } from './packCard';

export interface FlashFadaParts {
  time: TimeLeft;
  goods: Node;
  price: Label;
  buyButton: Button;
  operators: FoldingChoice<Product>;
  miniLoading: Node;
}

/** Phone companies that can take the money from the player's credit; the first one until he chooses another. */
const OPERATORS = [
  FadaChannel.MIMOPAY_TELKOMSEL,
  FadaChannel.MIMOPAY_XL,
  FadaChannel.MIMOPAY_INDOSAT,
  FadaChannel.MIMOPAY_THREE,
];
/** Where the price and its button stand without the phone companies between them. */
const ALONE = { price: -120, button: 130 };

/** A pack for less, for a short time. */
export class FlashFadaView extends WindowView {
  private order?: Product;

  constructor(private readonly parts: FlashFadaParts) {
    super();
  }

  override onLoad(): void {
    this.parts.buyButton.node.active = false;
    this.parts.operators.node.active = false;
    hear(this, { [LobbyBeanEvent.EVT_CLOSE_FLASH_FADA]: () => this.close() });
  }

  override start(): void {
    loadContent(this.parts.miniLoading, (show) =>
      flashOffer.send(
        {},
        show((offer) => this.show(offer)),
      ),
    );
  }

  buyOnClick(): void {
    const { operators } = this.parts;
    const order = operators.node.active ? operators.chosen : this.order;
    if (order) g.fadaInfo.buy(order, this);
  }

  private show({ leftTime, goodsInfo, payOrderInfo }: FlashOffer): void {
    const [first] = payOrderInfo;
    if (!first) {
      endFlashOffer();
      return;
    }
    const { goods, price, buyButton, operators } = this.parts;
    const companies = OPERATORS.flatMap((one) => payOrderInfo.find(({ channel }) => channel === one) ?? []);
    this.order = first;
    goods.removeAllChildren();
    goods.addChildren(packCards(goodsInfo));
    price.text = priceText(first);
    buyButton.node.active = true;
    operators.node.active = companies.includes(first);
    const chosen = companies.find(({ channel }) => channel === operators.chosen?.channel);
    if (operators.node.active) operators.show(companies, chosen);
    else {
      price.node.x = ALONE.price;
      buyButton.node.x = ALONE.button;
    }
    this.parts.time.countFrom(leftTime);
    noteFlashTime(leftTime);
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    FlashFadaView: undefined;
  }
}
