import { g } from '../../core/context';
import { Component, Node, Shape, type SoundId } from '../../engine';
import { picture } from '../../kit';
import { clock } from '../../shared/clock';

const TICK = 0.04;
const URGES_AFTER = 0.6;
/** Degrees after which the ring is drawn anew. */
const STEP = 2;
const COLOURS = [0x7be04a, 0xffd23a, 0xff5a48] as const;

/** The time of a turn, running out round the head from green over yellow to red. It reads the time of day. */
export class TurnRing extends Component {
  private seconds = 0;
  private startedAt = 0;
  private drawn = -1;
  private hasUrged = false;
  private warning?: SoundId;

  constructor(private readonly ring: Shape) {
    super();
  }

  get isRunning(): boolean {
    return this.seconds > 0;
  }

  /** The own clock also ticks aloud towards its end. One that runs already goes on. */
  run(seconds: number, isMySelf: boolean, startedAt = clock.now()): void {
    if (this.isRunning || seconds <= 0) return;
    this.seconds = seconds;
    this.startedAt = startedAt;
    this.hasUrged = !isMySelf;
    this.drawn = -1;
    this.node.active = true;
    this.showTime();
    this.schedule(this.showTime, TICK);
  }

  stop(): void {
    this.unscheduleAll();
    this.seconds = 0;
    this.node.active = false;
    g.audio.stopSound(this.warning);
    this.warning = undefined;
  }

  override onDestroy(): void {
    g.audio.stopSound(this.warning);
  }

  private readonly showTime = (): void => {
    const part = (clock.now() - this.startedAt) / 1000 / this.seconds;
    if (part >= 1) {
      this.stop();
      return;
    }
    if (part >= URGES_AFTER && !this.hasUrged) {
      this.hasUrged = true;
      this.warning = g.audio.playSound('TIME_LIMIT', true);
    }
    const from = Math.floor((part * 360) / STEP) * STEP;
    if (from === this.drawn) return;
    this.drawn = from;
    this.ring.draw({ kind: 'arc', radius: 38, from, to: 360, line: { width: 5, color: colourAt(part) } });
  };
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
