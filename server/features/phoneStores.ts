import { ErrorCode } from '../../src/protocol/errorCode';
import { optional, text, whole } from '../web/fields';
import { openRoute, refuseUnless, route } from '../web/route';
import type { Feature, Services } from './Feature';

/** What apps take for "this receipt is known". */
const SETTLED = -6;

/** Gives out what was bought in the phones' own stores. */
export function phoneStores({ phoneStores }: Services): Feature {
  return {
    routes: {
      'pay_callback/deliverGooglePlay': route({ receipt: text, signature: text }, (player, { receipt, signature }) => {
        refuseUnless(phoneStores.deliver(player, receipt, signature) !== 'unknown', ErrorCode.ERR_VERIFY_FAIL);
        return {};
      }),

      'pay_callback/deliverAppStore': route({ receipt: text }, (player, { receipt }) => {
        const result = phoneStores.deliver(player, receipt);
        refuseUnless(result !== 'unknown', ErrorCode.ERR_VERIFY_FAIL);
        refuseUnless(result !== 'known', SETTLED);
        return {};
      }),

      /** For pretended phones, whose stores these are. */
      'phone_store/sell': openRoute({ goodsId: text, uid: optional(whole, undefined) }, ({ goodsId, uid }) => {
        const sale = phoneStores.sell(goodsId, uid);
        refuseUnless(sale, ErrorCode.ERR_NOT_FOUND);
        return sale;
      }),
    },
  };
}
