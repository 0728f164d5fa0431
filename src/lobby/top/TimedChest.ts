import { timedChest } from '../../activities/timedAward/LotteryInfo';
import { g } from '../../core/context';
import { DataBeanEvent, LobbyBeanEvent } from '../../core/events';
import { hear } from '../../core/events/hear';
import { CountDown, minutesAndSeconds } from '../../core/helpers/CountDown';
import { whileHere } from '../../core/http/whileHere';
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
    () => this.onOver(),
  );

  constructor(private readonly parts: TimedChestParts) {
    super();
  }

  override onLoad(): void {
    this.parts.countDown.active = false;
    hear(this, { [DataBeanEvent.EVT_NEWS_MISSED]: () => this.refresh() });
  }

  /** Asks how far it is. */
  refresh(): void {
    timedChest.send(
      {},
      whileHere(this, {
        done: ({ status, remain }) => {
          g.user.redDot.timedBox = status;
          if (status === 1) this.showReady();
          else this.showCounting(remain);
          g.eventCenter.emit(LobbyBeanEvent.EVT_REDDOT_BROADCAST);
        },
      }),
    );
  }

  /** The chest's own window has news; it keeps the red dot itself. */
  onCountDown(seconds: number): void {
    if (seconds > 0) this.count(seconds);
    else this.rest();
  }

  /** The window asks by itself when nobody knows how far the chest is. */
  onTap(): void {
    g.ui.showWindow('TimedAwardView');
  }

  override onDestroy(): void {
    this.countDown.stop();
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
    this.countDown.start(seconds);
  }

  private rest(): void {
    this.countDown.stop();
    this.parts.countDown.active = false;
    this.parts.anim.play(0, READY, true);
  }

  private onOver(): void {
    this.showReady();
    g.eventCenter.emit(LobbyBeanEvent.EVT_REDDOT_BROADCAST);
  }

  private showTime(seconds: number): void {
    this.parts.countDown.active = true;
    this.parts.label.text = minutesAndSeconds(seconds);
  }
}
