import { g } from '../../core/context';
import { Component, type Label, Node, type SoundId } from '../../engine';
import { COLOR, text, title } from '../../kit';
import { clock } from '../../shared/clock';
import type { BetClock } from '../HundredAlarm';

const TICK = 0.1;
const HURRY = 5;
/** The clock is heard so long before the end, and its last stroke. */
const TICKS_FROM = 3.5;
const LAST_STROKE = 0.62;
const CALM = 0xa5ea52;
const URGENT = 0xff8b72;

/** The seconds for bets as a number, with a clock that ticks aloud towards the end. */
export class BetSeconds extends Component implements BetClock {
  private endsAt = 0;
  private ticking?: SoundId;
  private hasStruck = false;

  constructor(private readonly number: Label) {
    super();
  }

  runTimer(seconds: number): void {
    this.reset();
    this.endsAt = clock.now() + seconds * 1000;
    this.node.active = true;
    this.showTime();
    this.schedule(() => this.showTime(), TICK);
  }

  reset(): void {
    this.unscheduleAll();
    this.hush();
    this.hasStruck = false;
    this.node.active = false;
  }

  hush(): void {
    g.audio.stopSound(this.ticking);
    this.ticking = undefined;
  }

  override onDestroy(): void {
    this.hush();
  }

  private showTime(): void {
    const left = Math.max(0, (this.endsAt - clock.now()) / 1000);
    this.number.text = Math.floor(left);
    this.number.color = left <= HURRY ? URGENT : CALM;
    this.sound(left);
  }

  private sound(left: number): void {
    if (left <= LAST_STROKE) {
      this.hush();
      if (!this.hasStruck) g.audio.playSound('KORRIN_HUNDRED_BET_CLOCK2');
      this.hasStruck = true;
    } else if (left <= TICKS_FROM) this.ticking ??= g.audio.playSound('KORRIN_HUNDRED_BET_CLOCK1', true);
  }
}

export function betSeconds(): BetSeconds {
  const number = title('', { name: 'number', x: -4, size: 27, align: 'right' });
  const seconds = new BetSeconds(number);
  // smaller, or it would be read as a 5
  const unit = text('S', { x: 6, y: -2, size: 17, color: COLOR.light });
  new Node({ components: [seconds], children: [number, unit] });
  return seconds;
}
