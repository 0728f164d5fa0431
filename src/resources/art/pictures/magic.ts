import { type EmojiName, emoji } from '../lib/emoji';
import { MAGIC } from '../lib/magic';
import * as parts from '../lib/magicParts';
import type { Picture } from '../Picture';

const part = (name: string, w: number, h: number, draw: () => string): Picture => ({
  path: `magic/${name}`,
  w,
  h,
  draw,
});
const thing = (name: EmojiName, size: number): Picture => part(name, size + 4, size + 4, () => emoji(name, size));

/** What players throw at each other, and what becomes of it on somebody's head. */
export const pictures: Picture[] = [
  ...Object.entries(MAGIC).map(([id, draw]) => part(`magic_icon_${id}`, 64, 64, () => draw(60))),

  part('kiss', 104, 104, () => emoji('kiss-mark', 100)),
  part('blush', 80, 24, parts.blush),
  thing('red-heart', 32),
  part('tomato-splat', 124, 124, parts.tomatoSplat),
  part('juice', 20, 26, () => parts.drop('#EE4438', '#FFB4A0')),
  thing('beer-mug', 84),
  part('foam', 48, 40, parts.foam),
  thing('bucket', 88),
  thing('tropical-fish', 52),
  part('pour', 84, 104, parts.pour),
  part('water', 20, 26, () => parts.drop('#3798EE', '#CDF1FF')),
  thing('rose', 92),
  part('petal', 24, 26, parts.petal),
  thing('rooster', 92),
  thing('feather', 34),
  part('note', 42, 42, parts.note),
  thing('pile-of-poo', 88),
  part('smell', 28, 56, parts.smell),
  thing('fly', 26),
  thing('rocket', 92),
  part('flame', 32, 42, parts.flame),
  part('smoke', 56, 48, parts.smoke),
  part('soot', 92, 92, parts.soot),
  thing('collision', 140),
  thing('dizzy', 40),
  part('snow-face', 116, 116, parts.snowFace),
  part('snow', 36, 38, () => parts.snowball(32)),
  part('coal', 14, 14, parts.coal),
  part('smile', 38, 18, parts.smile),
  thing('carrot', 44),
  part('box', 80, 62, parts.boxBottom),
  part('lid', 90, 56, parts.boxLid),
  part('spring', 48, 80, parts.spring),
  part('clown', 74, 74, parts.clown),
];
