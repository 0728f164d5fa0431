import { Component, call, delay, easing, fadeTo, moveTo, type Node, place, repeat, sequence } from '../../engine';

/** Between the signs of a strip: "$", then 0 to 9. */
export const PITCH = 70;
const ROUNDS = 3;
const ROUND = 0.2;
const FAINT = 70;

/** A strip of digits behind a window. */
export class Reel extends Component {
  constructor(private readonly strip: Node) {
    super();
  }

  /** Some rounds, and on to the digit. A zero that only fills the place stands back. */
  roll(digit: number, isFiller: boolean, after: number, stopped: () => void): void {
    const { strip } = this;
    const round = sequence(moveTo(ROUND, 0, -PITCH * 10), place(0, 0));
    const arrive = moveTo(ROUND, 0, -PITCH * (digit + 1)).ease(easing.backOut);
    strip.stopAllActions();
    strip.opacity = 255;
    strip.run(sequence(delay(after), repeat(ROUNDS, round), arrive, fadeTo(0, isFiller ? FAINT : 255), call(stopped)));
  }
}
