import { g } from '../../core/context';
import { TableBeanEvent } from '../../core/events';
import { ApiRequest, type ReplyOf, type RequestCallbacks } from '../../core/http/ApiRequest';
import { listOf, num, recordOf, str } from '../../core/http/shape';
import { readProduct } from '../products';

const path = 'pay_order/limitPaySet';

const offer = new ApiRequest({
  path,
  reply: {
    /** Seconds. */
    leftTime: num,
    goodsInfo: listOf(recordOf({ name: str, icon: str })),
    /** One order, or one for each phone company that can take the money. */
    payOrderInfo: listOf(readProduct),
  },
});
const time = new ApiRequest({ path, reply: { leftTime: num } });

export type FlashOffer = ReplyOf<typeof offer>;

/** The top-up offer that ends soon. */
export class FlashFadaInfo {
  requestFlashFadaList(callbacks: RequestCallbacks<FlashOffer>): void {
    offer.send({}, callbacks);
  }

  /** Asks how long the offer still runs and tells everybody who shows it. */
  refreshTime(): void {
    time.send(
      {},
      {
        done: ({ leftTime }) => {
          g.user.limitPaySetLeftTime = leftTime;
          g.eventCenter.emit(TableBeanEvent.EVT_FLASH_FADA_SHOW);
        },
      },
    );
  }
}

declare module '../../core/context' {
  interface Context {
    flashFadaInfo: FlashFadaInfo;
  }
}
