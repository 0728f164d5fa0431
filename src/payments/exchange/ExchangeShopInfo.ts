import { g } from '../../core/context';
import { ApiRequest, type ReplyOf, type RequestCallbacks } from '../../core/http/ApiRequest';
import { listOf, maybe, num, recordOf, str } from '../../core/http/shape';
import { ErrorCode } from '../../protocol/errorCode';

export const GoodsType = { NOVICE: 1, CHIPS: 2, PHONE_CREDIT: 3, ELECTRONIC: 4, PERIPHERY: 5 } as const;

const goodsShape = recordOf({
  gid: num,
  type: num,
  desc: str,
  /** Price. */
  ticket: num,
  /** 1 while it can be had. */
  status: num,
  leftCount: maybe(num),
  icon: str,
  /** Exchanges made today. */
  gotTimes: num,
  dailyLimit: num,
  chips: num,
  /** Phone credit. */
  tariffe: num,
});
export type ExchangeGoods = ReturnType<typeof goodsShape>;

const exchangeRecord = recordOf({ desc: str, ticket: num, status: num, time: num });
export type ExchangeRecord = ReturnType<typeof exchangeRecord>;

/** Where phone credit goes. It is sent and kept nowhere. */
export interface PhoneAccount {
  phoneNo: string;
  phoneOpt: string;
}

const otherwise = 'common.badNetworkForLoging';
const list = new ApiRequest({
  path: 'exchange_center/list',
  fields: ['packageName'],
  reply: { category: num, ticket: num, info: listOf(goodsShape) },
  owned: ({ ticket }: { ticket: number }) => ({ ticket }),
  otherwise,
});
const exchange = new ApiRequest({
  path: 'exchange_center/exchange',
  isWish: true,
  fields: ['goodsId', 'phoneNo', 'phoneOpt', 'packageName'],
  reply: { ticket: num },
  owned: ({ ticket }) => ({ ticket }),
  codes: {
    [ErrorCode.ERR_NOT_ENOUGH]: () => {},
    [ErrorCode.ERR_INVALID]: 'exchangeShop.commoditySold',
    [ErrorCode.ERR_OVERR_LIMIT]: 'exchangeShop.exchangeLimit',
    [ErrorCode.ERR_EXIST]: 'exchangeShop.thePhoneCodeExchangeEnd',
  },
  otherwise,
});
const history = new ApiRequest({
  path: 'exchange_center/history',
  fields: ['packageName'],
  reply: { info: listOf(exchangeRecord) },
  otherwise,
});
const lastRecord = new ApiRequest({
  path: 'exchange_center/lastRecord',
  fields: ['packageName'],
  reply: { exchangeRecord: listOf(recordOf({ userName: str, desc: str })) },
});

export type ExchangeList = ReplyOf<typeof list>;

/** The shop where tickets become goods. */
export class ExchangeShopInfo {
  isSupportType(type: number): boolean {
    return Object.values<number>(GoodsType).includes(type);
  }

  requestGetExchangeListData(callbacks: RequestCallbacks<ExchangeList>): void {
    list.send({ packageName: g.func.getPackage() }, callbacks);
  }

  requestGetExchange(
    { gid }: ExchangeGoods,
    phone: PhoneAccount | undefined,
    callbacks: RequestCallbacks<ReplyOf<typeof exchange>>,
  ): void {
    exchange.send({ goodsId: gid, ...phone, packageName: g.func.getPackage() }, callbacks);
  }

  requestGetHistoryData(callbacks: RequestCallbacks<ReplyOf<typeof history>>): void {
    history.send({ packageName: g.func.getPackage() }, callbacks);
  }

  requestGetLastRecordData(callbacks: RequestCallbacks<ReplyOf<typeof lastRecord>>): void {
    lastRecord.send({ packageName: g.func.getPackage() }, callbacks);
  }
}

declare module '../../core/context' {
  interface Context {
    exchangeShopInfo: ExchangeShopInfo;
  }
}
