import { g } from '../../core/context';
import { LobbyBeanEvent, TableBeanEvent } from '../../core/events';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { listOf, num, recordOf, some, str } from '../../core/http/shape';
import { ErrorCode } from '../../protocol/errorCode';
import { product, readProduct } from '../products';

const otherwise = 'common.badNetworkForLoging';

const packOrder = some(recordOf({ ...product, prime_cost: num }));

/** The pack for a first top-up. */
export const firstPack = new ApiRequest({
  path: 'first_pay_stage/info',
  fields: ['packageName', 'paymentMode'],
  reply: {
    /** 1: the pack may be bought now. */
    is_buyed: num,
    /** Where the phone's store applies; elsewhere the other. */
    GooglePlay: packOrder,
    often_pay: packOrder,
    goods: listOf(recordOf({ name: str, icon: str, is_present: (value) => num(value) > 0 })),
  },
  otherwise,
});
export type FirstPack = ReplyOf<typeof firstPack>;

/** What is offered for a first top-up is over. */
export function noteFirstTopUp(): void {
  g.user.first_pay_gift = undefined;
  g.eventCenter.emit(LobbyBeanEvent.EVT_UPDATE_FIRSTFADA);
  g.eventCenter.emit(TableBeanEvent.EVT_QUICK_PAY_CLOSE);
  g.eventCenter.emit(TableBeanEvent.EVT_BANKRUPT_PAY_CLOSE);
  g.eventCenter.emit(LobbyBeanEvent.EVT_REFRESH_LUCKY_FADA);
  g.eventCenter.emit(LobbyBeanEvent.EVT_REBATE_CHARGE);
}

/** One top-up with a bonus, as large as the room asks for in which the player is. */
export const quickOffer = new ApiRequest({
  path: 'pay_order/quickPay',
  fields: ['classId', 'paymentMode', 'packageName'],
  reply: { info: recordOf({ ...product, isFirstPay: num }) },
});
export type QuickOffer = ReplyOf<typeof quickOffer>['info'];

/** Products for less, some days long. */
export const flashSale = new ApiRequest({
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
  codes: { [ErrorCode.ERR_FINISH]: endFlashSale },
  otherwise,
});
export type FlashSale = ReplyOf<typeof flashSale>['info'];

/** The lobby no longer leads there. */
export function endFlashSale(): void {
  g.user.funcSta['flashSaleSwitch'] = 0;
  g.eventCenter.emit(LobbyBeanEvent.EVT_FLASH_SALE_OVER);
}

const path = 'pay_order/limitPaySet';

/** The top-up offer that ends soon. */
export const flashOffer = new ApiRequest({
  path,
  reply: {
    /** Seconds. */
    leftTime: num,
    goodsInfo: listOf(recordOf({ name: str, icon: str })),
    /** One order, or one for each phone company that can take the money. */
    payOrderInfo: listOf(readProduct),
  },
});
export type FlashOffer = ReplyOf<typeof flashOffer>;

/** Asks how long that offer still runs. Everybody who shows it is told. */
export function refreshFlashTime(told?: () => void): void {
  const { limitPaySetLeftTime: known } = g.user;
  const done = ({ leftTime }: { leftTime: number }) => {
    const isNews = g.user.limitPaySetLeftTime === known;
    if (isNews && known > 0 && leftTime <= 0) endFlashOffer();
    // an offer that he has bought meanwhile mustn't come back
    else if (isNews) noteFlashTime(leftTime);
    told?.();
  };
  flashTime.send({}, { done });
}
const flashTime = new ApiRequest({ path, reply: { leftTime: num } });

/** Whether the top-up offer that ends soon is to be seen: phone stores want no other than their own. */
export function isFlashFadaOn(): boolean {
  return g.user.limitPaySetLeftTime > 0 && !g.func.isDeviceIOS() && !g.packageConf.isLudraOppoApp();
}

/** 0 when it is over; whoever looks at it just then may go on. */
export function noteFlashTime(seconds: number): void {
  g.user.limitPaySetLeftTime = seconds;
  g.eventCenter.emit(TableBeanEvent.EVT_FLASH_FADA_SHOW);
}

/** The operator has ended it, or there is nothing to buy. */
export function endFlashOffer(): void {
  noteFlashTime(0);
  g.eventCenter.emit(LobbyBeanEvent.EVT_CLOSE_FLASH_FADA);
}
