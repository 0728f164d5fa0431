import { g } from '../../core/context';
import { DataBeanEvent, LobbyBeanEvent } from '../../core/events';
import { ApiRequest } from '../../core/http/ApiRequest';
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

const chest = new ApiRequest({
  path: 'online_box/getBox',
  reply: { status: num, remain: num },
});

const award = new ApiRequest({ path: 'online_box/getReward', isWish: true, reply: { reward: str } });

/** The timed chest, and the red dots that tell of news everywhere. */
export class LotteryInfo {
  private cache?: ChestState;

  init(): void {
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

  getLotteryData(onData: (state: ChestState) => void, onFailed?: () => void): void {
    chest.send(
      {},
      {
        done: (state) => {
          this.cache = state;
          onData(state);
        },
        failed: () => onFailed?.(),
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
  getLotteryAwardInfo(onReward: (reply: { reward: string }) => void, onFailed?: () => void): void {
    award.send(
      {},
      {
        done: (reply) => {
          this.cache = undefined;
          onReward(reply);
        },
        failed: (reply) => {
          if (reply) this.cache = undefined;
          onFailed?.();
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
