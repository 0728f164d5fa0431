import { g } from '../../core/context';
import { ApiRequest, type ReplyOf, type RequestCallbacks } from '../../core/http/ApiRequest';
import { prize } from '../../core/http/prize';
import { amountText, listOf, num, recordOf, str } from '../../core/http/shape';
import { REFUSALS } from '../refusals';

const goal = recordOf({ times: amountText, multiple: num, progress: amountText, total: amountText });
const turnInfo = recordOf({ turnTimes: num, sys: recordOf({ total: num }), play: goal, pay: goal });

const staticInfo = new ApiRequest({
  path: 'luck_roulette/staticInfo',
  fields: ['edition'],
  reply: { rouletteInfo: listOf(recordOf({ index: num, pic: str, desc: str, count: num })) },
});

export const wheelTurns = new ApiRequest({
  path: 'luck_roulette/info',
  reply: { turnInfo },
  otherwise: 'common.badNetworkForLoging',
});

/** The server draws a prize; the wheel finds it. */
export const turnWheel = new ApiRequest(
  {
    path: 'luck_roulette/spin',
    fields: ['edition'],
    isWish: true,
    reply: { index: num, reward: prize, turnInfo },
    codes: REFUSALS,
    otherwise: 'common.badNetworkForLoging',
  },
  ({ reward }, isWatched) => !isWatched && g.ui.showPrizeView(reward),
);

export const wheelWinners = new ApiRequest({
  path: '/luck_roulette/history',
  reply: { awardRecord: listOf(recordOf({ uid: num, userName: str, gender: str, pic: str, index: num })) },
});

export type RouletteStatic = ReplyOf<typeof staticInfo>;
export type RouletteSegment = RouletteStatic['rouletteInfo'][number];
export type RouletteTurns = ReplyOf<typeof wheelTurns>['turnInfo'];
export type RouletteSpin = ReplyOf<typeof turnWheel>;
export type RouletteWinner = ReplyOf<typeof wheelWinners>['awardRecord'][number];

/** The lucky wheel. */
export class RouletteInfo {
  /** The wheel's prizes, the same as long as the app runs. */
  private rouletteStaticData?: RouletteStatic;

  get segments(): readonly RouletteSegment[] {
    return this.rouletteStaticData?.rouletteInfo ?? [];
  }

  getRouletteStaticData({ done, failed }: RequestCallbacks<RouletteStatic>): void {
    const keep = (data: RouletteStatic) => {
      this.rouletteStaticData = data;
      done?.(data);
    };
    if (this.rouletteStaticData) done?.(this.rouletteStaticData);
    else staticInfo.send(wheelEdition(), { done: keep, failed });
  }
}

/** The wheel of two editions has prizes of its own. */
export const wheelEdition = () => ({ edition: g.packageConf.isVindleApp() || g.packageConf.isOrvelApp() ? 0 : 1 });

declare module '../../core/context' {
  interface Context {
    rouletteInfo: RouletteInfo;
  }
}
