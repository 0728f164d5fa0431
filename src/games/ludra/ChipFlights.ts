import { g } from '../../core/context';
import { Component, call, curveTo, display, easing, type Point, removeSelf, sequence } from '../../engine';
import { picture } from '../../kit';
import { headEdge } from '../../table/seats/headEdge';

interface Flight {
  /** The curve is drawn towards this point, past the chain and the hands. */
  over: Point;
  rotation: number;
  time: number;
}

const CHIPS = 5;
const GAP = 0.1;
/** When this one lands, the amounts change. */
const TELLING = 2;
const ABOVE_SEATS = 999;

const flights = (): Record<string, Flight> => ({
  '01': { over: { x: -240, y: -60 }, rotation: 40, time: 1 },
  '02': { over: { x: 0, y: -20 }, rotation: 0, time: 1.4 },
  '03': { over: { x: 0, y: 10 }, rotation: 0, time: 1.4 },
  '12': { over: { x: 0, y: 140 }, rotation: 0, time: 1.4 },
  '13': { over: { x: 0, y: 25 }, rotation: 0, time: 1.4 },
  '23': { over: { x: display.width / 2 - 160, y: 20 }, rotation: -40, time: 1 },
});

/** What one player pays another flies across the table. */
export class ChipFlights extends Component {
  constructor(private readonly seats: readonly Point[]) {
    super();
  }

  /** Between two places; `landed` is told once, when the amounts may change. */
  playChipsAnim(from: number, to: number, landed: () => void): void {
    const flight = flights()[[from, to].sort().join('')];
    if (!flight) {
      landed();
      return;
    }
    g.audio.playSound('MOVE_CHIP');
    for (let chip = 0; chip < CHIPS; chip++) {
      const done = chip === TELLING ? landed : undefined;
      this.scheduleOnce(() => this.flyOne(this.seats[from]!, this.seats[to]!, flight, done), GAP * chip);
    }
  }

  clearChipsAnim(): void {
    this.unscheduleAll();
    this.node.removeAllChildren();
  }

  private flyOne(from: Point, to: Point, { over, rotation, time }: Flight, done?: () => void): void {
    const chip = picture('kit/coin', { name: 'chip', ...headEdge(from, over), rotation, width: 34, height: 34 }).node;
    this.node.addChild(chip, ABOVE_SEATS);
    chip.run(
      sequence(
        curveTo(time, over, headEdge(to, over)).ease(easing.powerIn(time / 2 + 0.2)),
        call(() => done?.()),
        removeSelf(),
      ),
    );
  }
}
