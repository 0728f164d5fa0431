import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { listOf, maybe, num, recordOf, str } from '../../core/http/shape';
import { ErrorCode } from '../../protocol/errorCode';

export const GoodsType = { NOVICE: 1, CHIPS: 2, PHONE_CREDIT: 3, ELECTRONIC: 4, PERIPHERY: 5 } as const;

const goodsShape = recordOf({
  gid: str,
  type: num,
  desc: str,
  /** Price. */
  ticket: num,
  /** 1 while it can be had. */
  status: num,
  /** Where it is missing, `status` alone decides. */
  leftCount: (value) => (value === undefined ? undefined : num(value)),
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

export const exchangeList = new ApiRequest({
  path: 'exchange_center/list',
  fields: ['packageName'],
  reply: { category: num, ticket: maybe(num), info: listOf(goodsShape) },
  owned: ({ ticket }: { ticket?: number }) => ({ ticket }),
  otherwise,
});
export const exchange = new ApiRequest({
  path: 'exchange_center/exchange',
  isWish: true,
  fields: ['goodsId', 'phoneNo', 'phoneOpt', 'packageName'],
  reply: { ticket: maybe(num) },
  owned: ({ ticket }: { ticket?: number }) => ({ ticket }),
  codes: {
    [ErrorCode.ERR_NOT_ENOUGH]: () => {},
    [ErrorCode.ERR_INVALID]: 'exchangeShop.commoditySold',
    [ErrorCode.ERR_OVERR_LIMIT]: 'exchangeShop.exchangeLimit',
    [ErrorCode.ERR_EXIST]: 'exchangeShop.thePhoneCodeExchangeEnd',
  },
  otherwise,
});
export const exchangeHistory = new ApiRequest({
  path: 'exchange_center/history',
  fields: ['packageName'],
  reply: { info: listOf(exchangeRecord) },
  otherwise,
});
/** Who has exchanged something lately. */
export const latestExchanges = new ApiRequest({
  path: 'exchange_center/lastRecord',
  fields: ['packageName'],
  reply: { exchangeRecord: listOf(recordOf({ userName: str, desc: str })) },
});

export type ExchangeList = ReplyOf<typeof exchangeList>;
