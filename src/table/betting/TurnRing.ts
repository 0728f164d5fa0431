import { Node, Shape } from '../../engine';
import { picture } from '../../kit';
import { Countdown, URGES_AFTER } from '../Countdown';

const COLOURS = [0x7be04a, 0xffd23a, 0xff9a86] as const;

/** The time of a turn, running out round the head from green over yellow to red. The own one also ticks towards its end. */
export class TurnRing extends Countdown {
  constructor(private readonly ring: Shape) {
    super();
  }

  /** One that runs already goes on. */
  override runTimer(seconds: number, isOwn: boolean, startedAt?: number): void {
    if (!this.isRunning) super.runTimer(seconds, isOwn, startedAt);
  }

  protected override show(_left: number, gone: number): void {
    if (this.isOwn && gone >= URGES_AFTER) this.tickAloud('TIME_LIMIT');
    this.ring.draw({ kind: 'arc', radius: 38, from: 360 * gone, to: 360, line: { width: 7, color: colourAt(gone) } });
  }
}

/** Between green and yellow in the first half, yellow and red in the second. */
function colourAt(part: number): number {
  const half = part < 0.5 ? 0 : 1;
  const [from, to] = [COLOURS[half]!, COLOURS[half + 1]!];
  const mixed = [16, 8, 0].map((shift) => {
    const [a, b] = [(from >> shift) & 0xff, (to >> shift) & 0xff];
    return Math.round(a + (b - a) * (part * 2 - half)) << shift;
  });
  return mixed.reduce((sum, channel) => sum + channel);
}

export function turnRing(): TurnRing {
  const ring = new Shape();
  const turn = new TurnRing(ring);
  const children = [picture('table/ring-clock'), new Node({ name: 'time', components: [ring] })];
  new Node({ name: 'progress_sp', active: false, components: [turn], children });
  return turn;
}
