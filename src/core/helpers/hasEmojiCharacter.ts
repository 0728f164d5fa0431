const SINGLE_SIGNS: readonly (readonly [from: number, to: number])[] = [
  [0x2100, 0x27ff],
  [0x2b05, 0x2b07],
  [0x2934, 0x2935],
  [0x3297, 0x3299],
  [0xa9, 0xa9],
  [0xae, 0xae],
  [0x303d, 0x303d],
  [0x3030, 0x3030],
  [0x2b55, 0x2b55],
  [0x2b1b, 0x2b1c],
  [0x2b50, 0x2b50],
];
const KEYCAP = 0x20e3;

/** The servers refuse emoji in names and chat. Plain signs such as © only count when they stand alone. */
export function hasEmojiCharacter(text: string): boolean {
  if (text.length === 1) return SINGLE_SIGNS.some(([from, to]) => isWithin(text.charCodeAt(0), from, to));
  for (let i = 0; i < text.length; i++) {
    if (isWithin(text.charCodeAt(i), 0xd800, 0xdbff)) {
      if (isWithin(text.codePointAt(i)!, 0x1d000, 0x1f77f)) return true;
    } else if (text.charCodeAt(i + 1) === KEYCAP) {
      return true;
    }
  }
  return false;
}

function isWithin(value: number, from: number, to: number): boolean {
  return value >= from && value <= to;
}
