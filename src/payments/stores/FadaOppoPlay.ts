import { g } from '../../core/context';
import { ApiRequest } from '../../core/http/ApiRequest';
import { str } from '../../core/http/shape';
import { callNative } from '../../core/native/callNative';
import type { Product } from '../products';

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

/** Payment through the store of the OPPO edition. It answers to the server alone, which then brings the chips. */
export class FadaOppoPlay {
  buy({ paymentId }: Product): void {
    if (!g.func.isNativePlatform()) {
      g.ui.showTopTip(g.lang.getContent('fada.notSupportPay'));
      return;
    }
    order.send(
      { itemId: paymentId },
      {
        done: ({ transactionId, attach, amount, productName, productDesc, callbackUrl, type }) => {
          callNative('buyInOppoStore', transactionId, attach, amount, productName, productDesc, callbackUrl, type);
        },
        failed: (reply) => {
          if (!reply) g.ui.showTopTip(g.lang.getContent('fada.fadaFailError600'));
        },
      },
    );
  }
}

declare module '../../core/context' {
  interface Context {
    fadaOppoPlayInfo: FadaOppoPlay;
  }
}
