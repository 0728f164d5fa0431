import { g } from '../../core/context';
import { LobbyBeanEvent, TableBeanEvent } from '../../core/events';
import { hear } from '../../core/hear';
import { CountDown } from '../../core/helpers/CountDown';
import { whileHere } from '../../core/http/whileHere';
import type { Button, Label, Node } from '../../engine';
import { WindowView } from '../../shell/windows/WindowView';
import type { Product } from '../products';
import type { FlashOffer } from './FlashFadaInfo';
import type { OperatorBox } from './OperatorBox';
import { packCards } from './packCard';

export interface FlashFadaParts {
  /** Two digits of the minutes, two of the seconds. */
  digits: readonly Label[];
  goods: Node;
  price: Label;
  buyButton: Button;
  operators: OperatorBox;
  miniLoading: Node;
}

/** Where the price and its button stand without the phone companies between them. */
const ALONE = { price: -120, button: 130 };
const LONGEST = 99 * 60 + 59;

/** A pack for less, for a short time. */
export class FlashFadaView extends WindowView {
  private orders: readonly Product[] = [];
  private readonly countDown = new CountDown(
    (seconds) => this.showTime(seconds),
    () => {},
  );

  constructor(private readonly parts: FlashFadaParts) {
    super();
  }

  override onLoad(): void {
    this.parts.buyButton.node.active = false;
    this.parts.operators.node.active = false;
    hear(this, { [LobbyBeanEvent.EVT_CLOSE_FLASH_FADA]: () => this.close() });
  }

  override start(): void {
    g.flashFadaInfo.requestFlashFadaList(
      whileHere(this, {
        done: (offer) => this.show(offer),
        failed: () => this.endOffer(),
      }),
    );
  }

  override onDestroy(): void {
    this.countDown.stop();
  }

  buyOnClick(): void {
    const { operators } = this.parts;
    const order = operators.node.active
      ? this.orders.find(({ channel }) => channel === operators.channel)
      : this.orders[0];
    if (order) g.fadaInfo.buy(order);
  }

  private show({ leftTime, goodsInfo, payOrderInfo }: FlashOffer): void {
    const [first] = payOrderInfo;
    if (!leftTime || !first) {
      this.endOffer();
      return;
    }
    const { miniLoading, goods, price, buyButton, operators } = this.parts;
    this.orders = payOrderInfo;
    miniLoading.active = false;
    for (const card of packCards(goodsInfo)) goods.addChild(card);
    price.text = `${first.currency} ${g.func.formatBigInt(first.price)}`;
    buyButton.node.active = true;
    operators.node.active = payOrderInfo.length > 1;
    if (operators.node.active) operators.offer(payOrderInfo.map(({ channel }) => channel));
    else {
      price.node.x = ALONE.price;
      buyButton.node.x = ALONE.button;
    }
    this.countDown.start(leftTime);
    g.user.limitPaySetLeftTime = leftTime;
    g.eventCenter.emit(TableBeanEvent.EVT_FLASH_FADA_SHOW);
  }

  /** Closes this window and hides the icons. */
  private endOffer(): void {
    g.user.limitPaySetLeftTime = 0;
    g.eventCenter.emit(LobbyBeanEvent.EVT_CLOSE_FLASH_FADA);
  }

  private showTime(seconds: number): void {
    const shown = Math.min(seconds, LONGEST);
    const digits = [Math.floor(shown / 60), shown % 60].map((part) => String(part).padStart(2, '0')).join('');
    for (const [i, label] of this.parts.digits.entries()) label.text = digits[i]!;
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    FlashFadaView: undefined;
  }
}
