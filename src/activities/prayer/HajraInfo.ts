import { g } from '../../core/context';
import { ApiRequest, type ReplyOf, type RequestCallbacks } from '../../core/http/ApiRequest';
import { prize } from '../../core/http/prize';
import { listOf, mapOf, num, recordOf } from '../../core/http/shape';

const won = listOf(recordOf({ reward: prize }));
const prayers = {
  /** Left. */
  canUseTimes: num,
  /** Made today. */
  hasGotTimes: num,
  /** Every second number, from the second on, tells whether a box has been opened. */
  boxStatus: listOf(num),
};

const info = new ApiRequest({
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
  otherwise: 'common.badNetworkForLoging',
});
const spin = new ApiRequest({
  path: 'activity_new_year_pray/spin',
  fields: ['count'],
  isWish: true,
  reply: { info: recordOf(prayers), reward: listOf(recordOf({ index: num, reward: prize })) },
  otherwise: 'common.badNetworkForLoging',
});
const openBox = new ApiRequest({
  path: 'activity_new_year_pray/boxChips',
  isWish: true,
  fields: ['index'],
  otherwise: 'common.badNetworkForLoging',
});
const seen = new ApiRequest({ path: 'activity_new_year_pray/hasSee' });

export type PrayerState = ReplyOf<typeof info>;
export type Prayers = ReplyOf<typeof spin>;

/** The new-year prayer draw. */
export class HajraInfo {
  requestHajraListData(callbacks: RequestCallbacks<PrayerState>): void {
    info.send({}, callbacks);
  }

  /** New levels wait and the back key is held from now on. */
  requestHajraReward(count: 1 | 10, callbacks: RequestCallbacks<Prayers>): void {
    if (spin.isRunning) return;
    if (count === 1) g.isPraying1 = true;
    else g.isPraying = true;
    spin.send({ count }, callbacks);
  }

  requestAccumulate(index: number, callbacks: RequestCallbacks<object>): void {
    openBox.send({ index }, callbacks);
  }

  markResultsSeen(): void {
    seen.send({});
  }
}

declare module '../../core/context' {
  interface Context {
    hajraInfo: HajraInfo;
  }
}
