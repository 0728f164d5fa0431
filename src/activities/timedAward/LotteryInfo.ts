import { g } from '../../core/context';
import { DataBeanEvent, LobbyBeanEvent } from '../../core/events';
import { ApiRequest, type ReplyOf, type RequestCallbacks } from '../../core/http/ApiRequest';
import { prize } from '../../core/http/prize';
import type { FailedReply } from '../../core/http/reply';
import { num } from '../../core/http/shape';
import type { PrizeRecord } from '../../core/records';
import { announceRedDots } from '../../core/user/redDots';
import { redDotShape } from '../../core/user/UserRecord';
import { ErrorCode } from '../../protocol/errorCode';

const redDots = new ApiRequest(
  {
    path: 'users/updateUserRedDot',
    fields: ['versionCode'],
    reply: { redDot: redDotShape },
    again: () => g.lotteryInfo.getUserRedDotData(),
  },
  ({ redDot }) => {
    // how far the chest is only its own answers tell
    g.user.redDot = { ...redDot, timedBox: g.user.redDot.timedBox };
    announceRedDots();
  },
);

const READY = 1;

/** Where the timed chest stands; unless it is ready so many seconds remain. */
const timedChest = new ApiRequest(
  {
    path: 'online_box/getBox',
    reply: { status: num, remain: num },
    again: () => g.lotteryInfo.refreshChest(),
  },
  (state) => noteChest(state),
);

/** Takes what is in it. */
const openTimedChest = new ApiRequest(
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
type ChestContent = ReplyOf<typeof openTimedChest>;

/** What the timed chest and the red dots tell everywhere. */
export class LotteryInfo {
  init(): void {
    g.eventCenter.on(DataBeanEvent.EVT_NEWS_MISSED, this.getUserRedDotData, this);
    g.eventCenter.on(LobbyBeanEvent.ENTER_FOREGROUND, () => this.refreshChest(), this);
  }

  getUserRedDotData(): void {
    redDots.send({ versionCode: g.func.isNativePlatform() ? g.packageAppVersionCode : 1 });
  }

  /** Asks how far the timed chest is. Everybody who shows it is told. */
  refreshChest(asker: RequestCallbacks<ChestState> = {}): void {
    if (g.user.uid) timedChest.send({}, asker);
  }

  /** Takes what is in it. Who gets nothing learns how far it is. */
  openChest({ failed, ...asker }: RequestCallbacks<ChestContent>): void {
    const refused = (reply?: FailedReply) => {
      failed?.(reply);
      this.refreshChest();
    };
    openTimedChest.send({}, { ...asker, failed: refused });
  }

  /** Its time has passed. */
  onChestFull(): void {
    noteChest({ status: READY, remain: 0 });
  }

  /** The next one takes longer, and only the operator knows how long. */
  onChestOpened(): void {
    g.user.redDot.timedBox = 0;
    announceRedDots();
    this.refreshChest();
  }
}

function noteChest({ status, remain }: ChestState): void {
  const isReady = status === READY;
  g.user.redDot.timedBox = isReady ? 1 : 0;
  g.eventCenter.emit(LobbyBeanEvent.EVT_TIMEDAWAR_COUNT_DOWN, { lotteryNextCountDown: isReady ? 0 : remain });
  announceRedDots();
}

declare module '../../core/context' {
  interface Context {
    lotteryInfo: LotteryInfo;
  }
}
