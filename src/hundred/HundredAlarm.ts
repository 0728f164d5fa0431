import { g } from '../core/context';
import { Component, type Label, Node, type Point } from '../engine';
import { COLOR, frame, text } from '../kit';
import { clock } from '../shared/clock';
import type { Countdown } from '../table/Countdown';

interface AlarmParts {
  background: Node;
  caption: Label;
  /** Shows the seconds for bets; each game has its own. */
  clock: Countdown;
}

const TICK = 0.1;
const HEIGHT = 34;
const CLOCK_WIDTH = 58;
const DOTS = 4;
const DOT_STEP = 0.8;

/** Tells how long bets are taken, and what the table waits for between rounds. */
export class HundredAlarm extends Component {
  constructor(
    private readonly parts: AlarmParts,
    /** Seconds before the end at which it goes. */
    private readonly early: number,
  ) {
    super();
  }

  runTimer(seconds: number, startedAt: number): void {
    const endsAt = startedAt + (seconds - this.early) * 1000;
    this.reset();
    if (clock.now() >= endsAt) return;
    this.node.active = true;
    this.parts.caption.text = g.lang.getContent('korrin_hundred.betCountDown');
    this.parts.clock.runTimer(seconds, true, startedAt);
    this.layOut();
    const leave = () => {
      if (clock.now() >= endsAt) this.reset();
    };
    this.schedule(leave, TICK);
  }

  /** With dots that show that time passes. */
  wait(words: string): void {
    this.reset();
    this.node.active = true;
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
    this.parts.clock.reset();
    this.node.active = false;
  }

  stopCountDownAudio(): void {
    this.parts.clock.hush();
  }

  /** Caption and clock in the middle of the pill, which is as wide as both. */
  private layOut(): void {
    const { background, caption, clock } = this.parts;
    const room = clock.node.active ? CLOCK_WIDTH : 0;
    const width = caption.node.width + room + 36;
    background.width = width + 16;
    caption.node.x = -width / 2 + 18;
    clock.node.x = (width - CLOCK_WIDTH) / 2;
  }
}

export function hundredAlarm(place: Point, clock: Countdown, early: number): HundredAlarm {
  const background = frame('pill', 200, HEIGHT).node;
  const caption = text('', { name: 'descLabel', size: 19, color: COLOR.light, align: 'left' });
  clock.node.name = 'clock';
  const alarm = new HundredAlarm({ background, caption, clock }, early);
  new Node({
    name: 'room_alarm',
    ...place,
    active: false,
    components: [alarm],
    children: [background, caption, clock.node],
  });
  return alarm;
}
