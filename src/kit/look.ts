/** The game's colours by what they are for. */
export const COLOR = {
  night: 0x16051f,
  outline: 0x2a0622,
  /** Text on paper. */
  ink: 0x4a1e2c,
  inkSoft: 0x8a5438,
  amount: 0xb8480b,
  toast: 0x9a4c06,
  hint: 0xa98058,
  tabOn: 0x8e1f45,
  tabOff: 0xffe3b8,
  /** Text on dark. */
  light: 0xfff3da,
  name: 0xffe9c2,
  gold: 0xffd45e,
  pill: 0xffe08a,
  lost: 0xcfc3e6,
  white: 0xffffff,
} as const;

/** Big titles and won amounts, from top to bottom. */
export const GOLD_TEXT = [0xfffbe0, 0xffe27a, 0xffc23a, 0xff9a1e] as const;

/** A colour always means the same: yes, reward or play, go there, quiet, refuse, disabled. */
export type Tone = 'green' | 'amber' | 'blue' | 'plum' | 'red' | 'grey';

/** The outline that belongs to each glaze. */
export const TONE_OUTLINE: Record<Tone, number> = {
  green: 0x0c4630,
  amber: 0x7a2a10,
  blue: 0x132a68,
  plum: 0x2a0a2c,
  red: 0x570a28,
  grey: 0x54474e,
};

/** One hue per game: light, middle, deep, darkest. */
export const GAME_HUE = {
  zq: [0x3fd6a0, 0x0fa37c, 0x066755, 0x053c3a],
  korrin: [0x5cb4ff, 0x2470db, 0x1a439f, 0x14265f],
  orvel: [0xff7a7e, 0xd42e4f, 0x8e1640, 0x500b2e],
  vindle: [0xb28cff, 0x7a49de, 0x4c2aa4, 0x2b1866],
  korrinHundred: [0xffc65a, 0xef8a1b, 0xb24e10, 0x6b2710],
  hundredHilo: [0xff8fd0, 0xd23a9e, 0x8d1f7c, 0x4e104e],
} as const;

export const DISPLAY_FONT = 'Changa One';
export const TEXT_FONT = 'Nunito';

/** How wide an outline is around letters of a size. */
export function outlineWidth(size: number): number {
  return 1.35 + size * 0.133;
}
