/*
 * Builds a keypad of ten digit keys in two rows and reports each touched digit to one callback.
 * `keypad` lays out the nodes and gives every key its digit through `setData`, which sets the
 * picture and the touch handlers.
 */
import { g } from '../../core/context';
import { Component, easing, Node, type NodeOptions, Sprite, scaleTo } from '../../engine';

/**
 * Zero comes last, so it ends the second row.
 */
const DIGITS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 0];
const PER_ROW = 5;
const PITCH = { x: 72, y: 70 };
const FIRST = { x: -144, y: 30 };
const SIZE = 72;

/** A key with a digit; it types as soon as a finger touches it. */
export class KeyBoardButton extends Component {
  constructor(private readonly pressed: (digit: number) => void) {
    super();
  }

  setData(digit: number): void {
    this.node.name = String(digit);
    this.node.component(Sprite).setPicture(`KeyBoardButtonSprite/${digit}`);
    this.node.on('start', (event) => {
      event.stop();
      g.audio.playSound('CLICK_BUTTON');
      this.scale(0.9, 0.06);
      this.pressed(digit);
    });
    // A touch that is broken off must also restore the size, or the key would stay shrunk.
    for (const end of ['end', 'cancel'] as const) this.node.on(end, () => this.scale(1, 0.12));
  }

  /**
   * The running action is stopped first, so that on a quick tap shrinking and growing don't pull
   * at the same scale.
   */
  private scale(scale: number, seconds: number): void {
    this.node.stopAllActions();
    this.node.run(scaleTo(seconds, scale).ease(easing.backOut));
  }
}

/** Two rows of digits. */
export function keypad(pressed: (digit: number) => void, place: Pick<NodeOptions, 'x' | 'y'>): Node {
  // Column and row come from the index: the digit 8 has index 7, so column 2 and row 1, which
  // gives x = -144 + 144 = 0 and y = 30 - 70 = -40.
  const keys = DIGITS.map((digit, i) => {
    const key = new KeyBoardButton(pressed);
    const node = new Node({
      x: FIRST.x + (i % PER_ROW) * PITCH.x,
      y: FIRST.y - Math.floor(i / PER_ROW) * PITCH.y,
      width: SIZE,
      height: SIZE,
      components: [new Sprite(), key],
    });
    // Only after the node is built, since `setData` works on the node and its Sprite.
    key.setData(digit);
    return node;
  });
  return new Node({ name: 'keypad', ...place, children: keys });
}
