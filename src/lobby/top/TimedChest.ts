import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { CountDown, minutesAndSeconds } from '../../core/helpers/CountDown';
import { Component, type Label, type Node, type Skeleton } from '../../engine';

export interface TimedChestParts {
  anim: Skeleton;
  countDown: Node;
  label: Label;
}

const COUNTING = 'play1';
const READY = 'play2';

/** The chest that opens after a while: counts down, and hops when there is something in it. */
export class TimedChest extends Component {
  private readonly countDown = new CountDown(
    (seconds) => this.showTime(seconds),
    () => g.lotteryInfo.onChestFull(),
  );

  constructor(private readonly parts: TimedChestParts) {
    super();
  }

  override onLoad(): void {
    this.parts.countDown.active = false;
    hear(this, {
      [LobbyBeanEvent.EVT_TIMEDAWAR_COUNT_DOWN]: ({ lotteryNextCountDown }) => this.count(lotteryNextCountDown),
    });
  }

  /** The window asks by itself when nobody knows how far the chest is. */
  onTap(): void {
    g.ui.showWindow('TimedAwardView');
  }

  override onDestroy(): void {
    this.countDown.stop();
  }

  private count(seconds: number): void {
    const isReady = g.user.redDot.timedBox === 1;
    this.parts.anim.play(0, isReady ? READY : COUNTING, true);
    if (!isReady) this.countDown.start(seconds);
    else {
      this.countDown.stop();
      this.parts.countDown.active = false;
    }
  }

  private showTime(seconds: number): void {
    this.parts.countDown.active = true;
    this.parts.label.text = minutesAndSeconds(seconds);
  }
}
