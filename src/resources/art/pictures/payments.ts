import { WIDEST } from '../../../engine/resources/manifest';
import { lacquer, paper } from '../lib/frames';
import { phoneWithCredit } from '../lib/goods';
import { box, rect } from '../lib/svg';
import type { Picture } from '../Picture';

const BAR = 82;

/** The shop's head, from side to side; its shadow falls on what lies below. */
const shopBar = () =>
  rect(-WIDEST / 2, -49, WIDEST, BAR, 0, 'fill="url(#bar)"') +
  `<g opacity=".07">${rect(-WIDEST / 2, -49, WIDEST, BAR, 0, 'fill="url(#kawung)"')}</g>` +
  rect(-WIDEST / 2, BAR - 49, WIDEST, 3, 0, 'fill="url(#brass)"') +
  rect(-WIDEST / 2, BAR - 46, WIDEST, 12, 0, 'fill="url(#shade-down)" opacity=".5"');

/** A way to pay. It comes out of the display's edge; the chosen one is paper and wider. */
const channel = () => box(188, 76, 20, 'fill="#1C0726" opacity=".45"', 0, 5) + lacquer(186, 74, 20, { shadow: false });
const channelOn = () =>
  box(208, 108, 20, 'fill="#1C0726" opacity=".45"', 0, 5) +
  paper(206, 106) +
  box(201, 101, 17.5, 'fill="none" stroke="#F2952B" stroke-width="3.5"');

/** One thing of a pack, its name on a red foot. */
const packCard = () =>
  box(134, 172, 20, 'fill="#D9B078" opacity=".6"', 0, 5) +
  box(134, 172, 20, 'fill="#9C5217"') +
  box(131, 169, 19, 'fill="url(#brass)"') +
  box(121, 159, 14, 'fill="#FFFAEC"') +
  '<circle cy="-22" r="60" fill="url(#glow-lantern)" opacity=".65"/>' +
  '<path d="M-60.5 40H60.5V66A13 13 0 0 1 47.5 79.5H-47.5A13 13 0 0 1 -60.5 66Z" fill="url(#btn-red)"/>';

/** The day whose gift waits. */
const giftDay = () =>
  box(220, 236, 18, 'fill="#D9B078" opacity=".6"', 0, 4) +
  box(227, 243, 21, 'fill="#FFF3B0"') +
  box(220, 236, 18, 'fill="url(#btn-amber)"') +
  box(216, 232, 16, 'fill="none" stroke="url(#rim)" stroke-width="2.5"');

const STAR =
  'M0 -56L13 -40L33 -46L36 -25L55 -17L46 0L55 17L36 25L33 46L13 40L0 56L-13 40L-33 46L-36 25L-55 17L-46 0L-55 -17' +
  'L-36 -25L-33 -46L-13 -40Z';
const discount = () =>
  `<path d="${STAR}" fill="#570A28" transform="translate(0 4)"/>` +
  `<path d="${STAR}" fill="url(#btn-red)" stroke="#FFE39A" stroke-width="3"/>`;

const arrow = () =>
  '<path d="M-9 -5L0 5L9 -5" fill="none" stroke="#FFD98A" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/>';

export const pictures: Picture[] = [
  { path: 'shop/bar', w: WIDEST, h: 98, draw: shopBar, density: 1.5, alone: true },
  { path: 'shop/channel', w: 202, h: 92, draw: channel },
  { path: 'shop/channel-on', w: 222, h: 122, draw: channelOn },
  { path: 'shop/arrow', w: 30, h: 24, draw: arrow },
  { path: 'novice/day-on', w: 232, h: 252, draw: giftDay },
  { path: 'offer/card', w: 146, h: 188, draw: packCard },
  { path: 'offer/discount', w: 120, h: 124, draw: discount },
  ...[1, 2, 3].map((coins) => ({ path: `prize/credit-${coins}`, w: 108, h: 124, draw: () => phoneWithCredit(coins) })),
];
