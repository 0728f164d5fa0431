import { type Label, Node, type Playing, repeatForever, rotateTo, Shape, sequence } from '../engine';
import { COLOR, picture, title } from '../kit';
import { Countdown, URGES_AFTER } from './Countdown';

const LAST_SECONDS = 5;
const RING = { radius: 24, width: 5.5, green: 0x7be04a, red: 0xff5a48 };

/** Counts down beside whoever is on turn, and while bets are open. At the end it stands there until it is reset. */
export class TurnDial extends Countdown {
  private shaking?: Playing;

  constructor(
    private readonly number: Label,
    private readonly ring: Shape,
  ) {
    super();
  }

  protected override show(left: number, gone: number): void {
    this.draw(left, gone, this.isOwn && left <= LAST_SECONDS);
    if (gone >= URGES_AFTER) this.urge();
  }

  protected override onTimeOver(): void {
    this.stopCounting();
    this.draw(0, 1, this.isOwn);
  }

  protected override stopCounting(): void {
    super.stopCounting();
    this.node.stop(this.shaking);
    this.shaking = undefined;
    this.node.rotation = 0;
  }

  private urge(): void {
    this.shaking ??= this.node.run(repeatForever(sequence(...[-8, 8, -8, 8].map((angle) => rotateTo(0.1, angle)))));
    this.tickAloud('TIME_LIMIT');
  }

  private draw(left: number, gone: number, isRed: boolean): void {
    this.number.text = left;
    this.number.color = isRed ? 0xff8b72 : COLOR.white;
    const line = { width: RING.width, color: isRed ? RING.red : RING.green };
    if (gone < 1) this.ring.draw({ kind: 'arc', radius: RING.radius, from: 360 * gone, to: 360, line });
    else this.ring.draw();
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
