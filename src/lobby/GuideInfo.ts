import { g } from '../core/context';
import { ApiRequest } from '../core/http/ApiRequest';
import { num, recordOf, some } from '../core/http/shape';
import { ErrorCode } from '../protocol/errorCode';

const GAME = { gameType: 'vindle' };

const rewardRequest = new ApiRequest(
  {
    path: 'guide/getReward',
    fields: ['gameType'],
    isWish: true,
    reply: { reward: some(recordOf({ chips: num })) },
    codes: { [ErrorCode.ERR_REWARD_END]: 'common.rewardEnd' },
    otherwise: 'common.badNetworkForLoging',
  },
  ({ reward }) => reward && g.ui.showPrizeView(reward),
);

const showRequest = new ApiRequest({ path: 'guide/setShow', fields: ['gameType'] });

/** Whether a new player of the Vindle edition is to be led by the hand, and what he gets for it. */
export class GuideInfo {
  checkUserGuide(): boolean {
    return g.packageConf.isVindleApp() && g.user.newPlayerGuide?.vindle.hasGuide === 1;
  }

  canRewardNoviceGuide(): boolean {
    return g.user.newPlayerGuide?.vindle.hasGotReward === 0;
  }

  /** `settled` when there is nothing left to take, now or since earlier. */
  getReward(settled: () => void): void {
    const settle = () => {
      const { newPlayerGuide } = g.user;
      if (newPlayerGuide) newPlayerGuide.vindle.hasGotReward = 1;
      settled();
    };
    rewardRequest.send(GAME, { done: settle, failed: (reply) => reply?.ret === ErrorCode.ERR_REWARD_END && settle() });
  }

  /** He has been shown the way, or doesn't want to be. */
  setShow(): void {
    showRequest.send(GAME);
  }
}

declare module '../core/context' {
  interface Context {
    guideInfo: GuideInfo;
  }
}
