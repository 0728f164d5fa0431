import { emoji } from '../lib/emoji';
import { CHAT_EMOJI } from '../lib/magic';
import type { Picture } from '../Picture';

const CHAT_IDS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 11, 12, 14, 15, 16];

export const pictures: Picture[] = CHAT_IDS.map((id, i) => ({
  path: `emoji/chatEmojiBubble_${id}`,
  w: 76,
  h: 76,
  draw: () => emoji(CHAT_EMOJI[i]!, 72),
}));
