import { g } from '../../core/context';
import { ApiRequest, type ReplyOf, type RequestCallbacks } from '../../core/http/ApiRequest';
import { prize } from '../../core/http/prize';
import { listOf, mapOf, num, str } from '../../core/http/shape';
import { ErrorCode } from '../../protocol/errorCode';
import { REFUSALS } from '../refusals';

const balls = {
  /** The size that the player has in his hand, if any. */
  propsLevel: str,
  /** How many he has, and the hands until the next one, by size. */
  balls: mapOf(num),
  handsLeft: mapOf(num),
};
const failures = {
  codes: { ...REFUSALS, [ErrorCode.ERR_NOT_ENOUGH]: 'snowFair.noBall' },
  otherwise: 'common.badNetworkForLoging',
} as const;

/** Takes a snowball into the hand. */
export const takeSnowball = new ApiRequest({
  path: 'snowball_activity/start',
  fields: ['uid', 'propsLevel'],
  isWish: true,
  reply: balls,
  ...failures,
});
/** At boxes by their places; without any the server chooses. */
export const throwSnowball = new ApiRequest(
  {
    path: 'snowball_activity/getReward',
    fields: ['uid', 'rewardIndexs'],
    isWish: true,
    reply: {
      ...balls,
      /** The boxes that were hit, and what was in all of them. */
      rewardIndexs: listOf(num),
      boxes: listOf(prize),
      reward: prize,
    },
    ...failures,
  },
  ({ reward }, isWatched) => !isWatched && g.ui.showPrizeView(reward),
);
export const snowFairInfo = new ApiRequest({
  path: 'snowball_activity/info',
  fields: ['uid'],
  reply: { ...balls, startActivityTime: num, endActivityTime: num },
  ...failures,
});
const staticData = new ApiRequest({
  path: 'snowball_activity/static',
  fields: ['uid'],
  reply: { boxes: listOf(prize), describe: str },
  ...failures,
});

export type Snowballs = ReplyOf<typeof takeSnowball>;
export type SnowFairState = ReplyOf<typeof snowFairInfo>;
export type SnowFairBooth = ReplyOf<typeof staticData>;
export type SnowballHit = ReplyOf<typeof throwSnowball>;

/** The sizes of snowballs as the server names them, the small one first. */
export const SNOWBALLS: readonly string[] = ['propLevel_1', 'propLevel_2'];
/** Stands for boxes that nobody has chosen. */
export const ANY_BOX = -1;

/** What the booth of the snow fair offers. */
export class ChristmasInfo {
  /** The same as long as the app runs. */
  private staticData?: SnowFairBooth;

  getChristmasStaticData({ done, failed }: RequestCallbacks<SnowFairBooth>): void {
    const keep = (data: SnowFairBooth) => {
      this.staticData = data;
      done?.(data);
    };
    if (this.staticData) done?.(this.staticData);
    else staticData.send({ uid: g.user.uid }, { done: keep, failed });
  }
}

declare module '../../core/context' {
  interface Context {
    christmasInfo: ChristmasInfo;
  }
}
