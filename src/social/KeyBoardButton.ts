import { g } from '../core/context';
import { Component, easing, Node, type NodeOptions, Sprite, scaleTo } from '../engine';

export type Key = number | 'back' | 'clear';

export const DIGIT_KEYS: readonly (readonly number[])[] = [
  [1, 2, 3, 4, 5],
  [6, 7, 8, 9, 0],
];
/** For codes that are typed without a keyboard. */
export const CODE_KEYS: readonly (readonly Key[])[] = [
  [1, 2, 3, 4],
  [5, 6, 7, 8],
  [9, 0, 'back', 'clear'],
];

const BACKSPACE = 'Backspace';
const KEYBOARD: Partial<Record<Key, string>> = { back: BACKSPACE, clear: 'Delete' };

const PITCH = { x: 72, y: 70 };
const TOP = 30;
const SIZE = 72;

/** When a key types: as soon as a finger touches it, or when it is let go. */
type Moment = 'start' | 'end';

/** A key with a digit. */
export class KeyBoardButton extends Component {
  constructor(
    private readonly typed: (key: Key) => void,
    private readonly moment: Moment,
  ) {
    super();
  }

  setData(key: Key): void {
    this.node.name = String(key);
    this.node.component(Sprite).setPicture(`KeyBoardButtonSprite/${key}`);
    this.node.on('start', (event) => {
      event.stop();
      this.press(key);
    });
    for (const end of ['end', 'cancel'] as const) this.node.on(end, () => this.release(key));
  }

  press(key: Key): void {
    this.scale(0.9, 0.06);
    if (this.moment === 'start') this.type(key);
  }

  release(key: Key): void {
    this.scale(1, 0.12);
    if (this.moment === 'end') this.type(key);
  }

  private type(key: Key): void {
    g.audio.playSound('CLICK_BUTTON');
    this.typed(key);
  }

  private scale(scale: number, seconds: number): void {
    this.node.stopAllActions();
    this.node.run(scaleTo(seconds, scale).ease(easing.backOut));
  }
}

/** Keys on the screen, which a computer's keyboard presses too. */
export class Keypad extends Component {
  /** By what a keyboard calls them. */
  constructor(private readonly press: ReadonlyMap<string, () => void>) {
    super();
  }

  /** False for a key that it doesn't have. */
  type(key: string): boolean {
    const press = this.isAwake ? this.press.get(key) : undefined;
    press?.();
    return press !== undefined;
  }
}

/** A keyboard's backspace takes the last digit back also where the screen has no key for it. */
export function keypad(
  rows: readonly (readonly Key[])[],
  typed: (key: Key) => void,
  { moment = 'start', ...place }: Pick<NodeOptions, 'x' | 'y'> & { moment?: Moment },
): Node {
  const byName = new Map([[BACKSPACE, () => typed('back')]]);
  const keys = rows.flatMap((row, line) =>
    row.map((value, column) => {
      const key = new KeyBoardButton(typed, moment);
      const node = new Node({
        x: (column - (row.length - 1) / 2) * PITCH.x,
        y: TOP - line * PITCH.y,
        width: SIZE,
        height: SIZE,
        components: [new Sprite(), key],
      });
      key.setData(value);
      byName.set(KEYBOARD[value] ?? String(value), () => {
        key.press(value);
        key.release(value);
      });
      return node;
    }),
  );
  return new Node({ name: 'keypad', ...place, components: [new Keypad(byName)], children: keys });
}
