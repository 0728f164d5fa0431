import EMOJI from './emoji.json';
import { sym } from './svg';

/** Gifts, props and faces of the Fluent Emoji set; `npx tsx tools/assets/addEmoji.ts NAME` brings in more of them. */
export type EmojiName = Exclude<keyof typeof EMOJI, '_'>;

export const emoji = (name: EmojiName, size = 32): string =>
  sym(`sym-emoji-${name}`, () => `<g transform="translate(-16 -16)">${EMOJI[name]}</g>`, size / 32);
