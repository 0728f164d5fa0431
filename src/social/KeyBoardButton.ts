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

const KEYBOARD: Partial<Record<Key, string>> = { back: 'Backspace', clear: 'Delete' };

const PITCH = { x: 72, y: 70 };
const TOP = 30;
const SIZE = 72;

/** A key with a digit; it types as soon as a finger touches it. */
export class KeyBoardButton<K extends Key> extends Component {
  constructor(private readonly pressed: (key: K) => void) {
    super();
  }

  setData(key: K): void {
    this.node.name = String(key);
    this.node.component(Sprite).setPicture(`KeyBoardButtonSprite/${key}`);
    this.node.on('start', (event) => {
      event.stop();
      this.press(key);
    });
    for (const end of ['end', 'cancel'] as const) this.node.on(end, () => this.release());
  }

  press(key: K): void {
    g.audio.playSound('CLICK_BUTTON');
    this.scale(0.9, 0.06);
    this.pressed(key);
  }

  release(): void {
    this.scale(1, 0.12);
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

export function keypad<K extends Key>(
  rows: readonly (readonly K[])[],
  pressed: (key: K) => void,
  place: Pick<NodeOptions, 'x' | 'y'>,
): Node {
  const byName = new Map<string, () => void>();
  const keys = rows.flatMap((row, line) =>
    row.map((value, column) => {
      const key = new KeyBoardButton(pressed);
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
        key.release();
      });
      return node;
    }),
  );
  return new Node({ name: 'keypad', ...place, components: [new Keypad(byName)], children: keys });
}
