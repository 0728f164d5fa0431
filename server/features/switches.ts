import { TOP_UP_FILE } from '../content/content';
import { LEAST_CHIPS } from '../rooms';
import { route } from '../web/route';
import type { Feature } from './Feature';

const VERSION = { verCode: 0, verName: '', latestVer: 0 };

/** What this operator has switched on, the same for everybody. */
export function switches(): Feature {
  return {
    userRecord: () => ({
      ...VERSION,
      bankruptCondition: LEAST_CHIPS,
      levelOpen: { korrinHundred: 1, hundredHilo: 1 },
      // the exchange shop stays closed: there is nothing to exchange
      funcSta: { pointPlay: 1 },
      paymentJson: TOP_UP_FILE,
    }),
    routes: {
      // No offer runs; the lobby asks anyway.
      'pay_order/limitPaySet': route({}, () => ({ leftTime: 0, goodsInfo: [], payOrderInfo: [] })),
    },
  };
}
