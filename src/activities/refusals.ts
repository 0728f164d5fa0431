import { g } from '../core/context';
import { LobbyBeanEvent } from '../core/events';
import type { FailedReply } from '../core/http/reply';
import { ErrorCode } from '../protocol/errorCode';

/**
 * How an operator refuses when things stand otherwise than the player sees them: a new day or week has begun, or he was
 * quicker on another device.
 */
export const REFUSALS = {
  [ErrorCode.ERR_FINISH]: 'activityCenter.actEnd',
  [ErrorCode.ERR_REWARD_END]: 'common.rewardEnd',
  [ErrorCode.ERR_NOT_ENOUGH]: 'activityCenter.changed',
  [ErrorCode.ERR_NOT_SATISFY_CONDITION]: 'activityCenter.changed',
  [ErrorCode.ERR_NOT_FOUND]: 'activityCenter.changed',
} as const;

/** For the window of an event: when that is over it closes, and the lobby no longer leads there. */
export function whenOver(
  window: { close(): void },
  event: 'newYearPray' | 'lasserBairamSwitch' | 'snowball',
  code: number = ErrorCode.ERR_FINISH,
): (refusal: FailedReply) => boolean {
  return ({ ret }) => {
    if (ret !== code) return false;
    g.user.funcSta[event] = 0;
    g.eventCenter.emit(LobbyBeanEvent.EVT_UPDATE_HAJRA);
    window.close();
    return true;
  };
}
