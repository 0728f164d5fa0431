import { g } from '../../core/context';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { prize } from '../../core/http/prize';
import { listOf, maybe, num, recordOf } from '../../core/http/shape';
import { REFUSALS } from '../refusals';

const draws = {
  /** Made today. */
  hasGotTimes: num,
  /** Left. */
  canUseTimes: num,
};

export const playDrawInfo = new ApiRequest({
  path: 'activity_game_guide/info',
  reply: {
    startActivityTime: num,
    endActivityTime: num,
    info: recordOf({ ...draws, item: listOf(prize), playCount: num }),
  },
  codes: REFUSALS,
  otherwise: 'common.badNetworkForLoging',
});
export const playDraw = new ApiRequest(
  {
    path: 'activity_game_guide/spin',
    isWish: true,
    reply: { index: num, reward: maybe(prize), info: recordOf({ ...draws, btnStatus: num }) },
    codes: REFUSALS,
    otherwise: 'common.badNetworkForLoging',
  },
  ({ reward }, isWatched) => !isWatched && reward && g.ui.showPrizeView(reward),
);

export type PlayDrawState = ReplyOf<typeof playDrawInfo>;
export type PlayDraw = ReplyOf<typeof playDraw>;
