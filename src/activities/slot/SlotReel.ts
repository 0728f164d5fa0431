import { Component, call, delay, easing, Mask, Node, progress, type Sprite, sequence } from '../../engine';
import { picture } from '../../kit';

/** In the order in which they lie on every reel. */
const SLOT_PICTURES = [...'ABCDEFGHIJ'];

const COUNT = SLOT_PICTURES.length;
const PITCH = 62;
/** Three are to be seen, one more waits above and below. */
const CELLS = [-2, -1, 0, 1, 2];
/** Pictures that pass in a second. */
const SPEED = 19;
const BEYOND = 0.28;
const SETTLE = 0.2;
/** Pictures smear when they pass fast. */
const SMEAR = 1.3;

/** Starts with a jerk, runs, and slows down in the last third. */
const spinning = (time: number): number => {
  const [up, down] = [0.08, 0.66];
  const way = (t: number) => {
    if (t < up) return (t * t) / (2 * up);
    if (t < down) return t - up / 2;
    const left = 1 - t;
    return 1 - up / 2 - (1 - down) / 2 - (left * left) / (2 * (1 - down));
  };
  return way(time) / way(1);
};

/** A drum with ten pictures behind a window; the one in the middle pays. */
export class SlotReel extends Component {
  /** Pictures that have passed the middle. */
  private position = 0;
  private shownMiddle = Number.NaN;

  constructor(private readonly cells: readonly Sprite[]) {
    super();
  }

  override onLoad(): void {
    this.turn(this.position);
  }

  /** Lets the reel stand. */
  show(symbol: string): void {
    this.node.stopAllActions();
    this.turn(SLOT_PICTURES.indexOf(symbol));
  }

  /** Many rounds, and on to the picture: the reel begins after some seconds and stands when `until` are over. */
  turnTo(symbol: string, after: number, until: number, stopped: () => void): void {
    const { node } = this;
    const from = this.position % COUNT;
    const seconds = until - after - SETTLE;
    const rounds = Math.round((seconds * SPEED) / COUNT);
    const to = SLOT_PICTURES.indexOf(symbol) + rounds * COUNT;
    const run = (start: number, end: number) => (part: number) => this.turn(start + (end - start) * part);
    node.stopAllActions();
    node.run(
      sequence(
        delay(after),
        progress(seconds, run(from, to + BEYOND)).ease(spinning),
        progress(SETTLE, run(to + BEYOND, to)).ease(easing.sineInOut),
        call(stopped),
      ),
    );
  }

  /** The picture that has won jumps. */
  get middle(): Node {
    return this.cells[2]!.node;
  }

  private turn(position: number): void {
    const middle = Math.round(position);
    const smear = 1 + Math.min(0.55, Math.abs(position - this.position) * SMEAR);
    this.position = position;
    for (const [i, cell] of this.cells.entries()) {
      const place = CELLS[i]!;
      cell.node.y = (place + middle - position) * PITCH;
      cell.node.scaleY = smear;
      if (middle !== this.shownMiddle) cell.setPicture(`slot/${SLOT_PICTURES[(middle + place + COUNT) % COUNT]}`);
    }
    this.shownMiddle = middle;
  }
}

export function slotReel(name: string, x: number): SlotReel {
  const cells = CELLS.map((place) => picture('slot/A', { name: `cell${place}` }));
  const reel = new SlotReel(cells);
  const strip = new Node({ name: 'strip', width: 84, height: 182, components: [new Mask(8)], children: cells });
  new Node({ name, x, components: [reel], children: [strip, picture('slot/reel-shade')] });
  return reel;
}
