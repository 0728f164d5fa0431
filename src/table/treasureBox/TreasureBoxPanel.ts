import { showChestPrize } from '../../activities/timedAward/LotteryInfo';
import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { CountDown, minutesAndSeconds } from '../../core/helpers/CountDown';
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
    () => g.lotteryInfo.onChestFull(),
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
      [LobbyBeanEvent.EVT_TIMEDAWAR_COUNT_DOWN]: ({ lotteryNextCountDown }) => this.count(lotteryNextCountDown),
    });
    this.updateRedDot();
    g.lotteryInfo.refreshChest();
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
      g.tell('timeAwardBox.getAwardNotTime');
      return;
    }
    g.lotteryInfo.openChest(whileLoading(this.parts.miniLoading, ({ reward }) => showChestPrize(reward)));
  }

  onActCenterBtn(): void {
    g.ui.showWindow('ActCenterView');
  }

  onTaskBtn(): void {
    g.ui.showWindow('NewTaskView');
  }

  private count(seconds: number): void {
    this.parts.time.active = !hasBonus();
    if (!hasBonus()) this.countDown.start(seconds);
    else this.countDown.stop();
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
