/*
 * Lists the emoji offered in the chat and maps the ids of thrown things to functions that draw
 * them at a given size. The ids have gaps, so a lookup can find nothing.
 */
import { type EmojiName, emoji } from './emoji';
import { icon } from './icons';
import { snowball } from './magicParts';

export const CHAT_EMOJI: EmojiName[] = [
  'face-with-tears-of-joy',
  'grinning-squinting-face',
  'smiling-face-with-heart-eyes',
  'winking-face',
  'face-blowing-a-kiss',
  'star-struck',
  'partying-face',
  'thinking-face',
  'pleading-face',
  'crying-face',
  'loudly-crying-face',
  'angry-face',
  'face-screaming-in-fear',
  'sleeping-face',
];

/** What players throw at each other, by the server's id. */
export const MAGIC: Record<number, (size: number) => string> = {
  1: (size) => emoji('kiss-mark', size),
  3: (size) => emoji('tomato', size),
  5: (size) => emoji('beer-mug', size),
  7: (size) => emoji('bucket', size),
  8: (size) => emoji('rose', size),
  10: (size) => emoji('rooster', size),
  11: (size) => emoji('pile-of-poo', size),
  12: (size) => emoji('rocket', size),
  17: snowball,
  // icon() takes a scale, not a size: 32 becomes 0.5 of its box of 64.
  18: (size) => icon('gift', size / 64),
};
