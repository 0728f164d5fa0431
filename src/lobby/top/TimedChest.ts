import { g } from '../../core/context';
import { LobbyBeanEvent } from '../../core/events';
import { Component, type Label, type Node, type Skeleton } from '../../engine';
import { clock, type TimerId } from '../../shared/clock';

export interface TimedChestParts {
  anim: Skeleton;
  countDown: Node;
  label: Label;
}

const COUNTING = 'play1';
const READY = 'play2';
const SECOND = 1000;

/** The chest that opens after a while: counts down, and hops when there is something in it. */
export class TimedChest extends Component {
  private secondsLeft = 0;
  private timer?: TimerId;

  constructor(private readonly parts: TimedChestParts) {
    super();
  }

  override onLoad(): void {
    this.parts.countDown.active = false;
  }

  /** Asks how far it is. */
  refresh(): void {
    g.lotteryInfo.getLotteryData(({ status, remain }) => {
      if (!this.isValid) return;
      g.user.redDot.timedBox = status;
      if (status === 1) this.showReady();
      else this.showCounting(remain);
      g.eventCenter.emit(LobbyBeanEvent.EVT_REDDOT_BROADCAST);
    });
  }

  /** The chest's own window has news; it keeps the red dot itself. */
  onCountDown(seconds: number): void {
    if (seconds > 0) this.count(seconds);
    else this.rest();
  }

  onTap(): void {
    if (g.lotteryInfo.getLotteryDataCache()) g.ui.showWindow('TimedAwardView', { isFromPackage: true });
  }

  override onDestroy(): void {
    clock.clear(this.timer);
    g.lotteryInfo.cancelLotteryDataRequest();
    g.lotteryInfo.cancelLotteryAwardRequest();
  }

  private showReady(): void {
    this.rest();
    g.user.redDot.timedBox = 1;
  }

  private showCounting(seconds: number): void {
    g.user.redDot.timedBox = 0;
    this.count(seconds);
  }

  private count(seconds: number): void {
    this.parts.anim.play(0, COUNTING, true);
    this.showTime(seconds);
    if (!seconds) return;
    this.secondsLeft = seconds;
    this.timer ??= clock.every(SECOND, () => this.onSecond());
  }

  private rest(): void {
    clock.clear(this.timer);
    this.timer = undefined;
    this.parts.countDown.active = false;
    this.parts.anim.play(0, READY, true);
  }

  private onSecond(): void {
    if (this.secondsLeft >= 0) {
      this.showTime(this.secondsLeft);
      this.secondsLeft--;
      return;
    }
    this.showReady();
    g.eventCenter.emit(LobbyBeanEvent.EVT_REDDOT_BROADCAST);
  }

  private showTime(seconds: number): void {
    this.parts.countDown.active = true;
    this.parts.label.text = minutesAndSeconds(seconds);
  }
}

/** Whole hours are left out: 3725 reads 02:05. */
export function minutesAndSeconds(seconds: number): string {
  const minutes = Math.floor((seconds % 3600) / 60);
  return `${twoDigits(minutes)}:${twoDigits(seconds % 60)}`;
}

const twoDigits = (value: number): string => String(value).padStart(2, '0');
