import { g } from '../../core/context';
import { ApiRequest, type ReplyOf, type RequestCallbacks } from '../../core/http/ApiRequest';
import { prize } from '../../core/http/prize';
import { listOf, mapOf, num, str } from '../../core/http/shape';
import { ErrorCode } from '../../protocol/errorCode';

const balls = {
  /** The size that the player has in his hand, if any. */
  propsLevel: str,
  /** How many he has, and the hands until the next one, by size. */
  balls: mapOf(num),
  handsLeft: mapOf(num),
};
const failures = {
  codes: { [ErrorCode.ERR_FINISH]: 'activityCenter.actEnd', [ErrorCode.ERR_NOT_ENOUGH]: 'snowFair.noBall' },
  otherwise: 'common.badNetworkForLoging',
} as const;

const start = new ApiRequest({
  path: 'snowball_activity/start',
  fields: ['uid', 'propsLevel'],
  isWish: true,
  reply: balls,
  ...failures,
});
const reward = new ApiRequest({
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
});
const info = new ApiRequest({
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

export type Snowballs = ReplyOf<typeof start>;
export type SnowFairState = ReplyOf<typeof info>;
export type SnowFairBooth = ReplyOf<typeof staticData>;
export type SnowballHit = ReplyOf<typeof reward>;

/** The sizes of snowballs as the server names them, the small one first. */
export const SNOWBALLS: readonly string[] = ['propLevel_1', 'propLevel_2'];
/** Stands for boxes that nobody has chosen. */
const NONE = -1;

/** The snowball event. */
export class ChristmasInfo {
  /** The same as long as the app runs. */
  private staticData?: SnowFairBooth;

  requestChristmasListData(callbacks: RequestCallbacks<SnowFairState>): void {
    info.send(player(), callbacks);
  }

  getChristmasStaticData(callbacks: RequestCallbacks<SnowFairBooth>): void {
    if (this.staticData) callbacks.done?.(this.staticData);
    else this.requestChristmasStaticData(callbacks);
  }

  requestChristmasStaticData({ done, failed }: RequestCallbacks<SnowFairBooth>): void {
    staticData.send(player(), {
      done: (data) => {
        this.staticData = data;
        done?.(data);
      },
      failed,
    });
  }

  /** Takes a snowball into the hand: a small one (1) or a large one (2). */
  requestChristmasGameInfo(level: number, callbacks: RequestCallbacks<Snowballs>): void {
    start.send({ ...player(), propsLevel: SNOWBALLS[level - 1] }, callbacks);
  }

  requestChristmasReward(indexes: readonly number[] = [], callbacks: RequestCallbacks<SnowballHit> = {}): void {
    const [first = NONE, ...others] = indexes;
    reward.send({ ...player(), rewardIndexs: [first, ...others].join(',') }, callbacks);
  }
}

const player = () => ({ uid: g.user.uid });

declare module '../../core/context' {
  interface Context {
    christmasInfo: ChristmasInfo;
  }
}
