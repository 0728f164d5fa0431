import { g } from '../../core/context';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { listOf, maybe, num, recordOf, str } from '../../core/http/shape';
import { whileHere } from '../../core/http/whileHere';
import type { Component } from '../../engine';
import { ErrorCode } from '../../protocol/errorCode';
import { readProduct } from '../products';

/** The pack that pays back on the days after its purchase. */
const rebate = new ApiRequest({
  path: 'rebate_pay_set/info',
  fields: ['paymentMode'],
  reply: {
    /** Once the pack has been bought: 0 when the day's rebate can be taken. */
    status: maybe(num),
    /** "day_two" or "day_three". */
    stage: str,
    /** What the day brings. */
    name: str,
    /** What the three days bring, while the pack is for sale. */
    goodsInfo: listOf(recordOf({ name: str, icon: str })),
    /** The pack, once for each way to pay. */
    orderInfo: listOf(readProduct),
  },
  otherwise: 'common.badNetworkForLoging',
});
export type RebateReply = ReplyOf<typeof rebate>;

/** How it stands: whether it is for sale, or what can be taken today. */
export function askForRebate(asker: Component, done: (reply: RebateReply) => void): void {
  rebate.send({ paymentMode: g.user.paymentMode }, whileHere(asker, { done }));
}

export const isRebateAwaited = (): boolean => rebate.isAwaited;

/** The day's chips. */
export const claimRebate = new ApiRequest(
  {
    path: 'rebate_pay_set/getReward',
    isWish: true,
    reply: { chips: num },
    codes: { [ErrorCode.ERR_REWARD_END]: 'common.rewardEnd' },
    otherwise: 'common.badNetworkForLoging',
  },
  // an operator may leave it to the push to tell how much it was
  ({ chips }) => chips && g.ui.showPrizeView({ chips }),
);
