import { g } from '../../core/context';
import { ApiRequest, type FailedReply } from '../../core/http/ApiRequest';
import { listOf, maybe, num, recordOf, str } from '../../core/http/shape';
import { ErrorCode } from '../../protocol/errorCode';
import { readProduct } from '../products';

const stateReply = {
  ret: num,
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
};
const readState = recordOf(stateReply);
export type RebateReply = ReturnType<typeof readState>;

const state = new ApiRequest({
  path: 'rebate_pay_set/info',
  fields: ['paymentMode'],
  reply: stateReply,
  otherwise: 'common.badNetworkForLoging',
});
const reward = new ApiRequest({
  path: 'rebate_pay_set/getReward',
  isWish: true,
  codes: { [ErrorCode.ERR_REWARD_END]: 'common.rewardEnd' },
  otherwise: 'common.badNetworkForLoging',
});

/** The pack that pays back on the days after its purchase. */
export class RebateInfo {
  /** Also answers for a rebate that is under way, whatever the result code says. */
  requestRebateData(onData: (reply: RebateReply) => void, onFailed?: (reply?: FailedReply) => void): void {
    state.send(
      { paymentMode: g.user.paymentMode },
      {
        done: onData,
        failed: (reply) => (reply?.['status'] ? onData(readState(reply)) : onFailed?.(reply)),
      },
    );
  }

  /** The chips come by push. */
  requestRewardData(onData?: () => void, onFailed?: (reply?: FailedReply) => void): void {
    reward.send({}, { done: onData, failed: onFailed });
  }
}

declare module '../../core/context' {
  interface Context {
    rebateInfo: RebateInfo;
  }
}
