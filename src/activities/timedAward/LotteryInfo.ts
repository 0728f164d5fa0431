import { g } from '../../core/context';
import { DataBeanEvent, LobbyBeanEvent } from '../../core/events';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { prize } from '../../core/http/prize';
import { num } from '../../core/http/shape';
import { announceRedDots, watchRedDots } from '../../core/user/redDots';
import { redDotShape } from '../../core/user/UserRecord';

const redDots = new ApiRequest({
  path: 'users/updateUserRedDot',
  fields: ['versionCode'],
  reply: { redDot: redDotShape },
});

/** Where the timed chest stands: ready with `status` 1, else so many seconds remain. */
export const timedChest = new ApiRequest({ path: 'online_box/getBox', reply: { status: num, remain: num } });

/** Takes what is in it. */
export const openTimedChest = new ApiRequest(
  {
    path: 'online_box/getReward',
    isWish: true,
    reply: { reward: prize },
    otherwise: 'common.badNetworkForLoging',
  },
  ({ reward }, isWatched) => !isWatched && g.ui.showPrizeView(reward),
);

export type ChestState = ReplyOf<typeof timedChest>;

/** What the timed chest and the red dots tell everywhere. */
export class LotteryInfo {
  init(): void {
    g.eventCenter.on(DataBeanEvent.EVT_NEWS_MISSED, () => this.getUserRedDotData(), this);
  }

  getUserRedDotData(): void {
    const haveChanged = watchRedDots();
    redDots.send(
      { versionCode: g.func.isNativePlatform() ? g.packageAppVersionCode : 1 },
      {
        done: ({ redDot }) => {
          // one that was lit or put out meanwhile may be newer
          if (haveChanged()) {
            this.getUserRedDotData();
            return;
          }
          const isTopUpUnheard = redDot.payHistory > g.user.redDot.payHistory;
          g.user.redDot = redDot;
          announceRedDots();
          if (isTopUpUnheard) g.eventCenter.emit(DataBeanEvent.ENTER_FADA_SUCESS);
        },
      },
    );
  }

  /** Keeps every chest and red dot of the screen true. */
  announce({ status, remain }: ChestState): void {
    const isReady = status === 1;
    g.user.redDot.timedBox = isReady ? 1 : 0;
    g.eventCenter.emit(LobbyBeanEvent.EVT_TIMEDAWAR_COUNT_DOWN, { lotteryNextCountDown: isReady ? 0 : remain });
    announceRedDots();
  }
}

declare module '../../core/context' {
  interface Context {
    lotteryInfo: LotteryInfo;
  }
}
