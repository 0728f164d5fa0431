import { GAMES, TONES } from '../resources/art/lib/palette';

/** The game's colours by what they are for. */
export const COLOR = {
  night: 0x16051f,
  outline: 0x2a0622,
  /** Text on paper. */
  ink: 0x4a1e2c,
  inkSoft: 0x8a5438,
  amount: 0xb8480b,
  toast: 0x9a4c06,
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
export type Tone = keyof typeof TONES;

/** The outline that belongs to each glaze. */
export const TONE_OUTLINE = darkest(TONES);

/** The outline of a game's name. */
export const GAME_OUTLINE = darkest(GAMES);

export const DISPLAY_FONT = 'Changa One';
export const TEXT_FONT = 'Nunito';

/** How wide an outline is around letters of a size. */
export function outlineWidth(size: number): number {
  return 1.35 + size * 0.133;
}

/** The last colour of each row, as a number. */
function darkest<Name extends string>(rows: Record<Name, readonly string[]>) {
  const pairs = Object.entries<readonly string[]>(rows).map(([name, row]) => {
    return [name, Number.parseInt(row.at(-1)!.slice(1), 16)];
  });
  return Object.fromEntries(pairs) as Readonly<Record<Name, number>>;
}
