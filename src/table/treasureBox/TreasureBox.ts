import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { CountDown, minutesAndSeconds } from '../../core/helpers/CountDown';
import { Button, Component, display, Label, Node, Skeleton } from '../../engine';
import { pill, redDot } from '../../kit';

export interface TreasureBoxParts {
  anim: Skeleton;
  /** The time to the next bonus and what it stands on. */
  time: Node;
  timeLabel: Label;
  redDot: Node;
}

const isOn = (flag: number | undefined): boolean => flag === 1;

/** There is a task to collect for. */
export const hasTaskNews = (): boolean => {
  const { taskDaily, selectedTask } = g.user.redDot;
  return isOn(selectedTask) || Object.values(taskDaily ?? {}).some(isOn);
};
export const hasActivityNews = (): boolean => isOn(g.user.redDot.activityCenter) || isOn(g.user.redDot.newYearPray);
export const hasBonus = (): boolean => isOn(g.user.redDot.timedBox);

/** The chest in the table's corner: the time to the next bonus, and a hop when anything behind it is new. */
export class TreasureBox extends Component {
  private readonly countDown = new CountDown(
    (seconds) => this.showTime(seconds),
    () => this.hideTime(),
  );

  constructor(private readonly parts: TreasureBoxParts) {
    super();
  }

  override onLoad(): void {
    this.hideTime();
    this.updateTimedAwardRedDot();
    hear(this, {
      [LobbyBeanEvent.EVT_REDDOT_BROADCAST]: () => this.updateTimedAwardRedDot(),
      [LobbyBeanEvent.EVT_TIMEDAWAR_COUNT_DOWN]: ({ lotteryNextCountDown }) => this.count(lotteryNextCountDown),
    });
  }

  override onDestroy(): void {
    this.countDown.stop();
  }

  private updateTimedAwardRedDot(): void {
    const isNew = hasActivityNews() || hasTaskNews() || hasBonus();
    this.parts.redDot.active = isNew;
    this.parts.anim.play(0, isNew ? 'play2' : 'play1', true);
  }

  private count(seconds: number): void {
    if (seconds > 0) this.countDown.start(seconds);
    else this.hideTime();
  }

  private showTime(seconds: number): void {
    this.parts.time.active = true;
    this.parts.timeLabel.text = minutesAndSeconds(seconds);
  }

  private hideTime(): void {
    this.countDown.stop();
    this.parts.time.active = false;
  }
}

/** In the lower right corner, so high above the display's edge. */
export function treasureBox({ open, y = 65 }: { open(): void; y?: number }): TreasureBox {
  const anim = new Skeleton('spine/TimedBox/TimedBox');
  const time = pill({ name: 'time_bg', width: 66, height: 21, size: 15, y: -22, label: '00:00' });
  const dot = redDot({ x: 26, y: 24, active: false });
  const box = new TreasureBox({ anim, time, timeLabel: time.get('label').component(Label), redDot: dot });
  new Node({
    name: 'TreasureBox',
    x: display.width / 2 - 61,
    y: -display.height / 2 + y,
    width: 84,
    height: 84,
    components: [box, new Button({ click: open })],
    children: [new Node({ name: 'box_anim', components: [anim] }), time, dot],
  });
  return box;
}
