import { g } from '../core/context';
import {
  Component,
  type Label,
  Node,
  type Playing,
  repeatForever,
  rotateTo,
  Shape,
  type SoundId,
  sequence,
} from '../engine';
import { COLOR, picture, title } from '../kit';
import { clock } from '../shared/clock';

interface Countdown {
  seconds: number;
  startedAt: number;
  isMySelf: boolean;
}

const TICK = 0.04;
const LAST_SECONDS = 5;
/** From this part of the turn on the dial urges. */
const URGES_AFTER = 0.6;
const RING = { radius: 24, width: 5.5, green: 0x7be04a, red: 0xff5a48 };
/** The ring is drawn anew when it has moved by so many degrees. */
const STEP = 2;

/** Counts down beside whoever is on turn, and while bets are open. It goes by the time of day, also in the background. */
export class TurnDial extends Component {
  private countdown?: Countdown;
  private drawn = '';
  private shaking?: Playing;
  private warning?: SoundId;

  constructor(
    private readonly number: Label,
    private readonly ring: Shape,
  ) {
    super();
  }

  /** `startedAt` is client time; a turn that began a while ago shows what is left of it. */
  runTimer(seconds: number, isMySelf = true, startedAt = clock.now()): void {
    this.reset();
    this.node.active = true;
    this.countdown = { seconds, isMySelf, startedAt: startedAt || clock.now() };
    this.showTime();
    this.schedule(() => this.showTime(), TICK);
  }

  reset(): void {
    this.unscheduleAll();
    this.countdown = undefined;
    this.node.stop(this.shaking);
    this.shaking = undefined;
    this.node.rotation = 0;
    this.hush();
    this.node.active = false;
  }

  /** It goes on without a sound. */
  hush(): void {
    g.audio.stopSound(this.warning);
  }

  override onDestroy(): void {
    this.hush();
  }

  private showTime(): void {
    const { seconds, startedAt, isMySelf } = this.countdown!;
    const elapsed = Math.max(0, (clock.now() - startedAt) / 1000);
    if (elapsed > seconds) {
      this.draw(0, 0, isMySelf);
      this.unscheduleAll();
      this.node.stop(this.shaking);
      this.node.rotation = 0;
      this.hush();
      return;
    }
    const left = Math.floor(seconds - elapsed);
    this.draw(left, 1 - elapsed / seconds, isMySelf && left <= LAST_SECONDS);
    if (elapsed >= seconds * URGES_AFTER && !this.shaking) this.urge();
  }

  private urge(): void {
    const shake = [-8, 8, -8, 8].map((angle) => rotateTo(0.1, angle));
    this.shaking = this.node.run(repeatForever(sequence(...shake)));
    this.warning = g.audio.playSound('TIME_LIMIT', true);
  }

  private draw(left: number, part: number, isRed: boolean): void {
    this.number.text = left;
    const from = Math.round(((1 - part) * 360) / STEP) * STEP;
    const look = `${from} ${isRed}`;
    if (look === this.drawn) return;
    this.drawn = look;
    this.number.color = isRed ? 0xff8b72 : COLOR.white;
    const line = { width: RING.width, color: isRed ? RING.red : RING.green };
    if (from >= 360) this.ring.draw();
    else this.ring.draw({ kind: 'arc', radius: RING.radius, from, to: 360, line });
  }
}

export function turnDial(): TurnDial {
  const number = title(0, { name: 'alarm_num', size: 29, color: COLOR.white });
  const ring = new Shape();
  const alarm = new TurnDial(number, ring);
  const dial = picture('table/dial', { name: 'alarm_icon' });
  const progress = new Node({ name: 'alarm_progress', components: [ring] });
  new Node({ name: 'room_alarm', active: false, components: [alarm], children: [dial, progress, number] });
  return alarm;
}
