import { g } from '../../core/context';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { str } from '../../core/http/shape';
import { whileHere } from '../../core/http/whileHere';
import { callNative } from '../../core/native/callNative';
import { clock } from '../../shared/clock';
import type { Product } from '../products';
import { type Seller, whenWanted } from '../seller';

const order = new ApiRequest({
  path: 'pay_order/createOppoOrder',
  fields: ['itemId'],
  reply: {
    transactionId: str,
    attach: str,
    amount: (value: unknown) => str(value) || '0',
    productName: str,
    productDesc: str,
    callbackUrl: str,
    type: str,
  },
});

type Order = ReplyOf<typeof order>;

/** So long the slowest phone takes to open the store's window. */
const OPENING = 5000;

/** Payment through the store of the OPPO edition. It answers to the server alone, which then brings the chips. */
export class FadaOppoPlay {
  private askedAt = Number.NEGATIVE_INFINITY;

  /** Until its window covers the game, which rests meanwhile. */
  get isBuying(): boolean {
    const isThere = g.enterBackTime >= this.askedAt || clock.now() > this.askedAt + OPENING;
    return order.isAwaited || !isThere;
  }

  buy({ paymentId }: Product, seller: Seller, opened: () => void): void {
    const open = ({ transactionId, attach, amount, productName, productDesc, callbackUrl, type }: Order) => {
      this.askedAt = clock.now();
      callNative('buyInOppoStore', transactionId, attach, amount, productName, productDesc, callbackUrl, type);
      opened();
    };
    order.send(
      { itemId: paymentId },
      whileHere(seller, {
        done: (reply) => whenWanted(seller, () => open(reply)),
        failed: () => g.tell('fada.fadaFailError600'),
      }),
    );
  }
}

declare module '../../core/context' {
  interface Context {
    fadaOppoPlayInfo: FadaOppoPlay;
  }
}
