import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { listOf, num, recordOf, some, str } from '../../core/http/shape';
import { readProduct } from '../products';

export const luckyPeriod = new ApiRequest({
  path: 'lucky_one/progress',
  fields: ['paymentMode'],
  reply: {
    /** Each purchase of it brings a code. */
    payment: some(readProduct),
    /** Seconds. */
    gameStartTime: num,
    gameEndTime: num,
    issueNumber: num,
    betCount: num,
    /** Seconds until the draw. */
    countDown: num,
    /** 1 once the period's codes are drawn. */
    status: num,
    lotteryInfo: listOf(str),
    pic: str,
    userNames: listOf(str),
  },
});
const winner = recordOf({ num: str, uid: num, name: str, pic: str });
const period = recordOf({
  issueNumber: num,
  /** The prize. */
  name: str,
  lotteryTime: num,
  descThumbPic: str,
  lotteryInfo: listOf(winner),
});
export const pastPeriods = new ApiRequest({ path: 'lucky_one/history', reply: { info: listOf(period) } });
/** The player's codes. */
export const myCodes = new ApiRequest({
  path: 'lucky_one/mineNum',
  reply: { numList: listOf(str) },
  otherwise: 'common.badNetworkForLoging',
});

export type LuckyPeriod = ReplyOf<typeof luckyPeriod>;
export type PastPeriod = ReturnType<typeof period>;
export type LuckyWinner = ReturnType<typeof winner>;
