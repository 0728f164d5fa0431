import { g } from '../core/context';
import { ApiRequest, type FailedReply } from '../core/http/ApiRequest';

export type RebateReply = Record<string, unknown>;

const rebate = new ApiRequest({ path: 'rebate_pay_set/info', fields: ['paymentMode'] });

/** The offer that pays back what a player topped up. */
export class RebateInfo {
  /** Also answers for a reward that is under way, whatever the result code says. */
  requestRebateData(onData: (reply: RebateReply) => void, onFailed?: (reply?: FailedReply) => void): void {
    rebate.send(
      { paymentMode: g.user.paymentMode },
      { done: onData, failed: (reply) => (reply?.['status'] ? onData(reply) : onFailed?.(reply)) },
    );
  }

  cancelrequestRebateData(): void {
    rebate.cancel();
  }
}

declare module '../core/context' {
  interface Context {
    rebateInfo: RebateInfo;
  }
}

declare module '../shell/windows/Windows' {
  interface Windows {
    ChargeRebateView: RebateReply;
    RebateRewardView: RebateReply;
  }
}
