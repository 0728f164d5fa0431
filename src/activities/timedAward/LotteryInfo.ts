import { g } from '../../core/context';
import { DataBeanEvent, LobbyBeanEvent } from '../../core/events';
import { ApiRequest, type RequestCallbacks } from '../../core/http/ApiRequest';
import { num, str } from '../../core/http/shape';
import { announceRedDots } from '../../core/user/redDots';
import { redDotShape } from '../../core/user/UserRecord';

/** Where the timed chest stands: ready with `status` 1, else so many seconds remain. */
export interface ChestState {
  status: number;
  remain: number;
}

const redDots = new ApiRequest({
  path: 'users/updateUserRedDot',
  fields: ['versionCode'],
  reply: { redDot: redDotShape },
});

const chest = new ApiRequest({ path: 'online_box/getBox', reply: { status: num, remain: num } });

const award = new ApiRequest({
  path: 'online_box/getReward',
  isWish: true,
  reply: { reward: str },
  otherwise: 'common.badNetworkForLoging',
});

/** The timed chest, and the red dots that tell of news everywhere. */
export class LotteryInfo {
  private cache?: ChestState;

  init(): void {
    // the next player to sign in has another chest
    const forget = () => {
      this.cache = undefined;
    };
    g.eventCenter.on(LobbyBeanEvent.EVT_LOGOUT_CLEAR, forget, this);
    g.eventCenter.on(DataBeanEvent.EVT_NEWS_MISSED, () => this.getUserRedDotData(), this);
  }

  getUserRedDotData(): void {
    this.cache = undefined;
    redDots.send(
      { versionCode: g.func.isNativePlatform() ? g.packageAppVersionCode : 1 },
      {
        done: ({ redDot }) => {
          g.user.redDot = redDot;
          announceRedDots();
        },
      },
    );
  }

  getLotteryData({ done, failed }: RequestCallbacks<ChestState>): void {
    chest.send(
      {},
      {
        done: (state) => {
          this.cache = state;
          done?.(state);
        },
        failed,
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

  /** The last answer; none after a reward was taken or news came. */
  getLotteryDataCache(): ChestState | undefined {
    return this.cache;
  }

  /** Takes what is in the chest; `reward` is a prize as JSON text. */
  getLotteryAwardInfo({ done, failed }: RequestCallbacks<{ reward: string }>): void {
    award.send(
      {},
      {
        done: (reply) => {
          this.cache = undefined;
          done?.(reply);
        },
        failed: (reply) => {
          if (reply) this.cache = undefined;
          failed?.(reply);
        },
      },
    );
  }
}

declare module '../../core/context' {
  interface Context {
    lotteryInfo: LotteryInfo;
  }
}
