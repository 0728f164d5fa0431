import { EMOJI_NAMES, emoji } from '../lib/emoji';
import type { Picture } from '../Picture';

/** Everything people give each other, and other small things: `gift/rose`. */
export const pictures: Picture[] = EMOJI_NAMES.map((name) => ({
  path: `gift/${name}`,
  w: 64,
  h: 64,
  draw: () => emoji(name, 60),
}));
