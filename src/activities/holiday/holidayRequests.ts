import { g } from '../../core/context';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { prize } from '../../core/http/prize';
import { mapOf, maybe, num, recordOf } from '../../core/http/shape';
import { ErrorCode } from '../../protocol/errorCode';
import { jsonParse } from '../../shared/jsonText';
import { REFUSALS } from '../refusals';

/** How many of each. */
const amounts = mapOf(num);
const stage = recordOf({
  status: num,
  /** Of whatever kinds the operator names. */
  reward: (value: unknown) => amounts(jsonParse(value)),
  /** To be handed in for it. */
  goal: amounts,
});

export const holidayInfo = new ApiRequest({
  path: 'lasser_bairam/info',
  reply: { startActivityTime: num, endActivityTime: num, stageInfo: mapOf(stage), propQuantity: amounts },
  codes: { [ErrorCode.ERR_FINISH]: 'activityCenter.actEnd' },
  otherwise: 'common.badNetworkForLoging',
});
export const claimHoliday = new ApiRequest(
  {
    path: 'lasser_bairam/getReward',
    fields: ['stageId'],
    isWish: true,
    reply: { reward: prize, stageInfo: mapOf(num), redDot: num, propQuantity: maybe(amounts) },
    codes: REFUSALS,
    otherwise: 'lesserBairam.getRewardFailDesc',
  },
  ({ reward }) => g.ui.showPrizeView(reward),
);
export const holidayRules = new ApiRequest({
  path: 'lasser_bairam/ruleInfo',
  reply: { info: (lines: unknown) => Object.values(lines ?? {}).join('\n') },
  otherwise: 'common.badNetworkForLoging',
});

export type HolidayState = ReplyOf<typeof holidayInfo>;
export type HolidayStage = ReturnType<typeof stage>;
export type HolidayReward = ReplyOf<typeof claimHoliday>;
