import { Component, call, easing, type Node, rotateTo, sequence } from '../../engine';

const SEGMENT = 36;
const TURNS = 6;
const SECONDS = 5;
/** Two pegs to a segment; none stands under the tongue when the wheel rests. */
const PEG = 18;
const PEG_LEAD = 1;
const KICK = 24;
const SPRING = 16;

/** The turning disc and the tongue above it that clicks from peg to peg. */
export class Wheel extends Component {
  private pegs = 0;

  constructor(
    readonly disc: Node,
    private readonly tongue: Node,
  ) {
    super();
  }

  /** Whole turns, and on until the segment lies under the tongue. */
  turnTo(index: number, stopped: () => void): void {
    const { disc } = this;
    disc.rotation %= 360;
    this.pegs = this.passedPegs;
    const turn = rotateTo(SECONDS, TURNS * 360 - SEGMENT * index).ease(easing.powerInOut(3));
    disc.run(sequence(turn, call(stopped)));
  }

  override update(dt: number): void {
    const { tongue, passedPegs } = this;
    if (passedPegs !== this.pegs) tongue.rotation = -KICK;
    else if (tongue.rotation) tongue.rotation *= Math.exp(-SPRING * dt);
    this.pegs = passedPegs;
  }

  private get passedPegs(): number {
    return Math.floor((this.disc.rotation - PEG_LEAD) / PEG);
  }
}
