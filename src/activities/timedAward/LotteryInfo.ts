import { g } from '../../core/context';
import { DataBeanEvent, LobbyBeanEvent } from '../../core/events';
import { ApiRequest, type ReplyOf } from '../../core/http/ApiRequest';
import { prize } from '../../core/http/prize';
import { num } from '../../core/http/shape';
import { askNow, knowsGrants } from '../../core/news';
import type { PrizeRecord } from '../../core/records';
import { announceRedDots, watchRedDots } from '../../core/user/redDots';
import { redDotShape } from '../../core/user/UserRecord';
import { ErrorCode } from '../../protocol/errorCode';
import { clock, type TimerId } from '../../shared/clock';
import { refreshSignIn } from '../signIn/signInRequests';

const redDots = new ApiRequest({
  path: 'users/updateUserRedDot',
  fields: ['versionCode'],
  reply: { redDot: redDotShape },
});

/** Where the timed chest stands: ready with `status` 1, else so many seconds remain. */
const timedChest = new ApiRequest({ path: 'online_box/getBox', reply: { status: num, remain: num } });

/** Takes what is in it. */
export const openTimedChest = new ApiRequest(
  {
    path: 'online_box/getReward',
    isWish: true,
    reply: { reward: prize },
    codes: { [ErrorCode.ERR_TIME_LIMIT]: 'timeAwardBox.getAwardNotTime' },
    otherwise: 'common.badNetworkForLoging',
  },
  ({ reward }, isWatched) => {
    g.lotteryInfo.onChestOpened();
    if (!isWatched) showChestPrize(reward);
  },
);

/** What he owns by now isn't told before: it would give the prize away. */
export function showChestPrize(reward: PrizeRecord): void {
  g.ui.showPrizeView(reward);
  g.dataBean.syncChips();
}

type ChestState = ReplyOf<typeof timedChest>;

const PAUSE_BEFORE_ASKING_AGAIN = 3000;

/** What the timed chest and the red dots tell everywhere. */
export class LotteryInfo {
  private retry?: TimerId;

  init(): void {
    g.eventCenter.on(DataBeanEvent.EVT_NEWS_MISSED, this.readAll, this);
    g.eventCenter.on(LobbyBeanEvent.ENTER_FOREGROUND, () => this.refreshChest(), this);
  }

  private readAll(): void {
    if (!g.user.uid) return;
    this.getUserRedDotData();
    this.refreshChest();
    refreshSignIn(() => this.readLater());
  }

  /** What gets lost is asked for again, once for all who have missed it. */
  private readLater(): void {
    clock.clear(this.retry);
    this.retry = clock.after(PAUSE_BEFORE_ASKING_AGAIN, () => this.readAll());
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
        failed: (reply) => !reply && this.readLater(),
      },
    );
  }

  /** Asks how far the timed chest is, until somebody knows. Everybody who shows it is told. */
  refreshChest(): void {
    if (!g.user.uid) return;
    const asked = askNow();
    timedChest.send(
      {},
      {
        // a chest that he has opened meanwhile isn't full any more
        done: (state) => (knowsGrants(asked) ? this.announce(state) : this.refreshChest()),
        failed: (reply) => (!reply || reply.ret === ErrorCode.ERR_INNER) && this.readLater(),
      },
    );
  }

  /** Its time has passed; the operator may count a little slower. */
  onChestFull(): void {
    this.announce({ status: 1, remain: 0 });
    this.refreshChest();
  }

  /** The next one takes longer, and only the operator knows how long. */
  onChestOpened(): void {
    g.user.redDot.timedBox = 0;
    announceRedDots();
    this.refreshChest();
  }

  private announce({ status, remain }: ChestState): void {
    const isReady = status === 1;
    g.user.redDot.timedBox = isReady ? 1 : 0;
    g.eventCenter.emit(LobbyBeanEvent.EVT_TIMEDAWAR_COUNT_DOWN, {
      lotteryNextCountDown: isReady ? 0 : Math.max(1, remain),
    });
    announceRedDots();
  }
}

declare module '../../core/context' {
  interface Context {
    lotteryInfo: LotteryInfo;
  }
}
