import { openTimedChest, timedChest } from '../../activities/timedAward/LotteryInfo';
import { g } from '../../core/context';
import { DataBeanEvent, LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { CountDown, minutesAndSeconds } from '../../core/helpers/CountDown';
import { whileHere } from '../../core/http/whileHere';
import { display, type Label, type Node } from '../../engine';
import { SlidePanel } from '../../kit';
import { whileLoading } from '../../shell/loading/whileLoading';
import { hasActivityNews, hasBonus, hasTaskNews } from './TreasureBox';

export interface TreasureBoxPanelParts {
  background: Node;
  time: Node;
  timeLabel: Label;
  dots: Record<'bonus' | 'activities' | 'tasks', Node>;
  miniLoading: Node;
}

const HALF_WIDTH = 157;
const UP = 117;

/** Behind the table's chest: the bonus that fills with time, the activities and the tasks. */
export class TreasureBoxPanel extends SlidePanel {
  private readonly countDown = new CountDown(
    (seconds) => this.showTime(seconds),
    () => this.onBonusReady(),
  );

  constructor(private readonly parts: TreasureBoxPanelParts) {
    const [right, y] = [display.width / 2, UP - display.height / 2];
    super({ x: right + HALF_WIDTH, y }, { x: right - HALF_WIDTH, y }, parts.background);
  }

  override onLoad(): void {
    super.onLoad();
    this.parts.miniLoading.active = false;
    hear(this, {
      [LobbyBeanEvent.EVT_REDDOT_BROADCAST]: () => this.updateRedDot(),
      [LobbyBeanEvent.ENTER_FOREGROUND]: () => this.refreshLotteryTimed(),
      [DataBeanEvent.EVT_NEWS_MISSED]: () => this.refreshLotteryTimed(),
    });
    this.updateRedDot();
    this.refreshLotteryTimed();
  }

  override playShowAnim(): void {
    super.playShowAnim();
    this.updateRedDot();
  }

  override onDestroy(): void {
    this.countDown.stop();
  }

  onTimedAwardBtn(): void {
    if (!hasBonus()) {
      g.ui.showTopTip(g.lang.getContent('timeAwardBox.getAwardNotTime'));
      return;
    }
    this.parts.miniLoading.active = true;
    openTimedChest.send(
      {},
      whileHere(this, {
        done: ({ reward }) => {
          this.refreshLotteryTimed();
          g.ui.showPrizeView(reward);
        },
        failed: () => this.refreshLotteryTimed(),
      }),
    );
  }

  onActCenterBtn(): void {
    g.ui.showWindow('ActCenterView');
  }

  onTaskBtn(): void {
    g.ui.showWindow('NewTaskView');
  }

  private refreshLotteryTimed(): void {
    timedChest.send(
      {},
      whileLoading(this.parts.miniLoading, (state) => {
        const isReady = state.status === 1;
        if (isReady) this.countDown.stop();
        else this.countDown.start(state.remain);
        this.parts.time.active = !isReady;
        g.lotteryInfo.announce(state);
      }),
    );
  }

  private onBonusReady(): void {
    this.parts.time.active = false;
    g.user.redDot.timedBox = 1;
    g.eventCenter.emit(LobbyBeanEvent.EVT_REDDOT_BROADCAST);
  }

  private updateRedDot(): void {
    const { dots } = this.parts;
    dots.bonus.active = hasBonus();
    dots.activities.active = hasActivityNews();
    dots.tasks.active = hasTaskNews() && !g.isReviewEnv;
  }

  private showTime(seconds: number): void {
    this.parts.timeLabel.text = minutesAndSeconds(seconds);
  }
}
