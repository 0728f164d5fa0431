import { Node } from '../../engine';
import { frame } from '../../kit';
import { DIGIT_KEYS, type Key, keypad } from '../KeyBoardButton';

/**
 * The safe box's windows stand on one grid: at the left a block of two halves with the keypad at its foot, at the right
 * a column of buttons.
 */
export const SAFE = {
  half: 277,
  leftHalf: -250,
  rightHalf: 39,
  block: { x: -105.5, width: 566 },
  buttons: { x: 290, width: 200 },
};

const KEYS = { y: -130, height: 176, scale: 1.16 };

/** Ten keys on a row of their own, as wide as the block. */
export function safeKeypad(typed: (key: Key) => void): Node {
  const { x, width } = SAFE.block;
  const keys = keypad(DIGIT_KEYS, typed, { y: 10 });
  keys.scale = KEYS.scale;
  return new Node({ name: 'keys', x, y: KEYS.y, children: [frame('well', width, KEYS.height), keys] });
}
