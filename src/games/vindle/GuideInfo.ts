import { g } from '../../core/context';
import { ApiRequest } from '../../core/http/ApiRequest';
import { maybe, num, recordOf } from '../../core/http/shape';

const GAME = { gameType: 'vindle' };

const rewardRequest = new ApiRequest({
  path: 'guide/getReward',
  fields: ['gameType'],
  reply: { reward: maybe(recordOf({ chips: num })) },
  otherwise: 'common.badNetworkForLoging',
});

const showRequest = new ApiRequest({ path: 'guide/setShow', fields: ['gameType'] });

/** Whether a new player of the Vindle edition is to be led by the hand, and what he gets for it. */
export class GuideInfo {
  checkUserGuide(): boolean {
    return g.packageConf.isVindleApp() && g.user.newPlayerGuide?.vindle.hasGuide === 1;
  }

  canRewardNoviceGuide(): boolean {
    return g.user.newPlayerGuide?.vindle.hasGotReward === 0;
  }

  getReward(done: (reward: { chips: number }) => void): void {
    rewardRequest.send(GAME, {
      done: ({ reward }) => {
        const { newPlayerGuide } = g.user;
        if (newPlayerGuide) newPlayerGuide.vindle.hasGotReward = 1;
        if (reward) done(reward);
      },
    });
  }

  /** He has been shown the way, or doesn't want to be. */
  setShow(): void {
    showRequest.send(GAME);
  }
}

declare module '../../core/context' {
  interface Context {
    guideInfo: GuideInfo;
  }
}
