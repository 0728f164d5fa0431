import { ICON_NAMES, icon } from '../lib/icons';
import type { Picture } from '../Picture';

/** Every icon at its usual size; most code asks for them by these names. */
export const pictures: Picture[] = ICON_NAMES.map((name) => ({
  path: `icon/${name}`,
  w: 76,
  h: 76,
  draw: () => icon(name),
}));
