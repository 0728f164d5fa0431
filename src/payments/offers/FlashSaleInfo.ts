import { g } from '../../core/context';
import { ApiRequest, type ReplyOf, type RequestCallbacks } from '../../core/http/ApiRequest';
import { listOf, num, recordOf, str } from '../../core/http/shape';
import { ErrorCode } from '../../protocol/errorCode';

const list = new ApiRequest({
  path: 'flash_sale/list',
  fields: ['packageName'],
  reply: {
    info: recordOf({
      /** `enable` tells how many this player may still buy; -1 is any number. */
      detailinfo: listOf(recordOf({ paymentId: str, enable: num })),
      /** Seconds. */
      theRestTime: num,
    }),
  },
  codes: { [ErrorCode.ERR_FINISH]: () => {} },
  otherwise: 'common.badNetworkForLoging',
});

export type FlashSale = ReplyOf<typeof list>['info'];

/** Products for less, some days long. */
export class FlashSaleInfo {
  requestFlashSaleList(callbacks: RequestCallbacks<ReplyOf<typeof list>>): void {
    list.send({ packageName: g.func.getPackage() }, callbacks);
  }
}

declare module '../../core/context' {
  interface Context {
    flashSaleInfo: FlashSaleInfo;
  }
}
