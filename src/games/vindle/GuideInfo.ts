import { g } from '../../core/context';

/** Whether a new player of the Vindle edition is to be led by the hand. */
export class GuideInfo {
  checkUserGuide(): boolean {
    return g.packageConf.isVindleApp() && g.user.newPlayerGuide?.vindle.hasGuide === 1;
  }

  canRewardNoviceGuide(): boolean {
    return g.user.newPlayerGuide?.vindle.hasGotReward === 0;
  }
}

declare module '../../core/context' {
  interface Context {
    guideInfo: GuideInfo;
  }
}
