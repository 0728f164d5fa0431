import { g } from '../core/context';
import { Component, type SoundId } from '../engine';
import { clock } from '../shared/clock';
import type { SoundKey } from '../shell/sound/soundsOf';

/** From this part of a turn on its clock urges. */
export const URGES_AFTER = 0.6;
const TICK = 0.04;
/** It is drawn anew so many times while it runs. */
const STEPS = 180;

/**
 * Seconds that run out. They count from when the server gave them, which `cameAt` tells of every record, and go by the
 * time of day: however late they are shown, and also while nobody looks.
 */
export abstract class Countdown extends Component {
  protected isOwn = false;
  protected seconds = 0;
  private startedAt = 0;
  private shown = -1;
  private ticking?: SoundId;

  get isRunning(): boolean {
    return this.seconds > 0;
  }

  /** `startedAt` is client time; what began a while ago shows what is left of it. */
  runTimer(seconds: number, isOwn = true, startedAt = clock.now()): void {
    this.reset();
    if (seconds <= 0) return;
    Object.assign(this, { seconds, isOwn, startedAt, shown: -1 });
    this.node.active = true;
    this.showTime();
    this.schedule(() => this.showTime(), TICK);
  }

  reset(): void {
    this.stopCounting();
    this.node.active = false;
  }

  /** It goes on without a sound, until it is looked at again. */
  hush(): void {
    g.audio.stopSound(this.ticking);
    this.ticking = undefined;
  }

  override onDestroy(): void {
    this.hush();
  }

  /** So many whole seconds after the running one; `gone` is the part of the time that is over. */
  protected abstract show(left: number, gone: number): void;

  protected onTimeOver(): void {
    this.reset();
  }

  protected stopCounting(): void {
    this.unscheduleAll();
    this.seconds = 0;
    this.hush();
  }

  protected tickAloud(key: SoundKey): void {
    this.ticking ??= g.audio.playSound(key, true);
  }

  private showTime(): void {
    const { seconds, startedAt } = this;
    const elapsed = Math.max(0, (clock.now() - startedAt) / 1000);
    if (elapsed >= seconds) {
      this.onTimeOver();
      return;
    }
    const step = Math.floor((elapsed / seconds) * STEPS);
    if (step === this.shown) return;
    this.shown = step;
    this.show(Math.ceil(seconds - elapsed) - 1, step / STEPS);
  }
}
