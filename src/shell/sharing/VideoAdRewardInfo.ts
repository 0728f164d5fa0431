import { g } from '../../core/context';
import { ApiRequest } from '../../core/http/ApiRequest';
import { maybe } from '../../core/http/shape';
import type { PrizeRecord } from '../../core/records';

declare module '../../core/context' {
  interface Context {
    videoAdRewardInfo: VideoAdRewardInfo;
  }
}

const reward = new ApiRequest({
  path: 'advertise/getReward',
  fields: ['packageName', 'uid', 'fb', 'placeId'],
  isWish: true,
  reply: { prize: maybe((prize) => prize as PrizeRecord | string) },
});

/** Fetches the prize of an advertising video that was watched to its end. */
export class VideoAdRewardInfo {
  requestVideoAdRewardData(
    onDone: (reply: { prize?: PrizeRecord | string }) => void,
    onFailed: () => void,
    { placeId }: { placeId: number },
  ): void {
    const { uid, loginType } = g.user;
    reward.send(
      { packageName: g.func.getPackage(), uid, fb: loginType === 'fb' ? 1 : 0, placeId },
      { done: onDone, failed: onFailed },
    );
  }
}
