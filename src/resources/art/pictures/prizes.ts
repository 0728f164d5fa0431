import { ribbonBig } from '../lib/controls';
import { emoji } from '../lib/emoji';
import { type IconName, icon } from '../lib/icons';
import { crown, star } from '../lib/ornaments';
import { at, box } from '../lib/svg';
import type { Picture } from '../Picture';

/** The frame of one prize, 166 x 176, with a red foot for the amount. */
const prizeCard = () =>
  box(168, 178, 26, 'fill="#1C0726" opacity=".4"', 0, 8) +
  box(166, 176, 26, 'fill="#5A2110"') +
  box(163, 173, 25, 'fill="url(#brass)"') +
  box(153, 163, 20, 'fill="#7A2A10"') +
  box(151, 161, 19, 'fill="url(#paper)"') +
  '<circle cy="-16" r="72" fill="url(#glow-lantern)" opacity=".5"/>' +
  at(
    0,
    62,
    '<path d="M-75.5 -19H75.5V0A19 19 0 0 1 56.5 18.5H-56.5A19 19 0 0 1 -75.5 0Z" fill="url(#btn-red)"/>' +
      '<path d="M-75.5 -19H75.5" stroke="url(#brass-h)" stroke-width="3"/>',
  );

const big = (name: string, draw: () => string): Picture => ({ path: `prize/${name}`, w: 108, h: 108, draw });
const fromIcon = (name: string, picture: IconName) => big(name, () => icon(picture, 1.5));

export const pictures: Picture[] = [
  { path: 'prize/card', w: 176, h: 200, draw: prizeCard },
  { path: 'prize/ribbon', w: 504, h: 108, draw: ribbonBig },
  { path: 'prize/crown', w: 124, h: 112, draw: () => crown() },
  ...['#FF8A7A', '#FFD467', '#8FDBFF', '#B6F08A', '#FFB8E0'].map((colour, i) => ({
    path: `prize/confetti-${i + 1}`,
    w: 12,
    h: 8,
    draw: () => box(10, 6, 1.5, `fill="${colour}"`),
  })),
  big('magic', () => emoji('magic-wand', 92)),
  big('like', () => emoji('thumbs-up', 92)),
  fromIcon('gem', 'exchange'),
  big('experience', () => star(46)),
  fromIcon('ticket', 'redeem'),
  fromIcon('gift', 'gift'),
];
