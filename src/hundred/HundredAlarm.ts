import { g } from '../core/context';
import { Component, type Label, Node, type SoundId } from '../engine';
import { COLOR, frame, text, title } from '../kit';
import { clock } from '../shared/clock';

interface AlarmParts {
  background: Node;
  caption: Label;
  number: Label;
}

const TICK = 0.1;
const HEIGHT = 34;
const HURRY = 5;
/** The clock is heard so long before the end, and its last stroke. */
const TICKS_FROM = 3.5;
const LAST_STROKE = 0.62;
const DOTS = 4;
const DOT_STEP = 0.8;
const CALM = 0xa5ea52;
const URGENT = 0xff8b72;

/** Tells how long bets are taken, and what the table waits for between rounds. It reads the time of day. */
export class HundredAlarm extends Component {
  private endsAt = 0;
  private ticking?: SoundId;
  private hasStruck = false;

  constructor(private readonly parts: AlarmParts) {
    super();
  }

  runTimer(endsAt: number): void {
    this.reset();
    this.endsAt = endsAt;
    this.node.active = true;
    this.parts.caption.text = g.lang.getContent('korrin_hundred.betCountDown');
    this.showTime();
    this.schedule(() => this.showTime(), TICK);
  }

  /** With dots that show that time passes. */
  wait(words: string): void {
    this.reset();
    this.node.active = true;
    this.parts.number.text = '';
    let dots = 0;
    const draw = () => {
      this.parts.caption.text = words + '.'.repeat(dots);
      dots = (dots + 1) % DOTS;
    };
    this.parts.caption.text = words + '.'.repeat(DOTS - 1);
    this.layOut();
    draw();
    this.schedule(draw, DOT_STEP);
  }

  reset(): void {
    this.unscheduleAll();
    this.stopCountDownAudio();
    this.hasStruck = false;
    this.node.active = false;
  }

  stopCountDownAudio(): void {
    g.audio.stopSound(this.ticking);
    this.ticking = undefined;
  }

  override onDestroy(): void {
    this.stopCountDownAudio();
  }

  private showTime(): void {
    const left = (this.endsAt - clock.now()) / 1000;
    if (left <= 0) {
      this.reset();
      return;
    }
    const { number } = this.parts;
    const seconds = String(Math.ceil(left));
    if (number.text !== seconds) {
      number.text = seconds;
      number.color = left <= HURRY ? URGENT : CALM;
      this.layOut();
    }
    this.sound(left);
  }

  private sound(left: number): void {
    if (left <= LAST_STROKE) {
      this.stopCountDownAudio();
      if (!this.hasStruck) g.audio.playSound('KORRIN_HUNDRED_BET_CLOCK2');
      this.hasStruck = true;
    } else if (left <= TICKS_FROM) this.ticking ??= g.audio.playSound('KORRIN_HUNDRED_BET_CLOCK1', true);
  }

  /** Caption and number in the middle of the pill, which is as wide as both. */
  private layOut(): void {
    const { background, caption, number } = this.parts;
    const room = number.text ? 44 : 0;
    const width = caption.node.width + room + 36;
    background.width = width + 16;
    caption.node.x = -width / 2 + 18;
    number.node.x = width / 2 - 34;
  }
}

export function hundredAlarm(place: { x: number; y: number }): HundredAlarm {
  const background = frame('pill', 200, HEIGHT).node;
  const caption = text('', { name: 'descLabel', size: 19, color: COLOR.light, align: 'left' });
  const number = title('', { name: 'number', size: 27, color: CALM });
  const alarm = new HundredAlarm({ background, caption, number });
  new Node({
    name: 'room_alarm',
    ...place,
    active: false,
    components: [alarm],
    children: [background, caption, number],
  });
  return alarm;
}
