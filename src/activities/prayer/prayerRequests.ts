import { g } from '../../core/context';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { prize } from '../../core/http/prize';
import { listOf, mapOf, num, recordOf } from '../../core/http/shape';
import type { PrizeRecord } from '../../core/records';
import { ErrorCode } from '../../protocol/errorCode';
import { REFUSALS } from '../refusals';

const won = listOf(recordOf({ reward: prize }));
const prayers = {
  /** Left. */
  canUseTimes: num,
  /** Made today. */
  hasGotTimes: num,
  /** Every second number, from the second on, tells whether a box has been opened. */
  boxStatus: listOf(num),
};

/** Of the whole season. */
export const PRAYERS_OVER = ErrorCode.ERR_NOT_FOUND;

export const prayerInfo = new ApiRequest({
  path: 'activity_new_year_pray/info',
  reply: {
    startActivityTime: num,
    endActivityTime: num,
    /** By the boxes' numbers, from 1 on. */
    boxChips: mapOf(num),
    info: recordOf({
      ...prayers,
      item: listOf(prize),
      /** Hands for one prayer. */
      baseCount: num,
      playCount: num,
      /** 0 while the player doesn't know what his last ten prayers have brought. */
      hasSeeResult: num,
      lastResult: won,
    }),
  },
  codes: { [PRAYERS_OVER]: 'activityCenter.actEnd' },
  otherwise: 'common.badNetworkForLoging',
});
/** Once or ten times. */
export const pray = new ApiRequest(
  {
    path: 'activity_new_year_pray/spin',
    fields: ['count'],
    isWish: true,
    reply: { info: recordOf(prayers), reward: listOf(recordOf({ index: num, reward: prize })) },
    codes: REFUSALS,
    otherwise: 'common.badNetworkForLoging',
  },
  ({ reward }, isWatched) => !isWatched && showAnswers(reward.map((won) => won.reward)),
);
export const openPrayerBox = new ApiRequest(
  {
    path: 'activity_new_year_pray/boxChips',
    isWish: true,
    fields: ['index'],
    reply: { chips: num },
    codes: { [ErrorCode.ERR_RE_LOGIN]: 'activityCenter.changed' },
    otherwise: 'common.badNetworkForLoging',
  },
  ({ chips }, isWatched) => !isWatched && chips > 0 && g.ui.showPrizeView({ chips }),
);
export const markResultsSeen = new ApiRequest({ path: 'activity_new_year_pray/hasSee' });

/** What prayers have brought: one prize is shown like any other, ten in a window of their own. */
export function showAnswers(item: readonly PrizeRecord[]): void {
  if (item.length > 1) {
    g.user.toldPrayers = JSON.stringify(item);
    g.ui.window.whenInside(() => g.ui.showWindow('HajraResultView', { item, isParentShow: true, mustBeRead: true }));
  } else for (const won of item) g.ui.showPrizeView(won);
}

/** For ten whose results the operator takes for unseen: he may not have heard yet that they aren't. */
export function showUnseen(item: readonly PrizeRecord[]): void {
  if (JSON.stringify(item) === g.user.toldPrayers) markResultsSeen.send({});
  else showAnswers(item);
}

declare module '../../core/user/UserRecord' {
  interface UserRecord {
    /** What the last ten prayers have brought, once it was shown. */
    toldPrayers?: string;
  }
}

export type PrayerState = ReplyOf<typeof prayerInfo>;
export type Prayers = ReplyOf<typeof pray>;
