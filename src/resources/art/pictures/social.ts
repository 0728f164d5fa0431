import { lacquer } from '../lib/frames';
import { icon } from '../lib/icons';
import { kawung } from '../lib/ornaments';
import { at, box } from '../lib/svg';
import { title } from '../lib/text';
import type { Picture } from '../Picture';

/** Light, middle, dark. */
const METALS = [
  ['#FFE79A', '#F5B02E', '#9C5217'],
  ['#F6F1FA', '#C9BCD8', '#75648E'],
  ['#F7C09A', '#CE7A45', '#7A3A1A'],
] as const;
const HEIGHTS = [118, 84, 64];
const WIDTH = 92;

/** A step of the winners' podium: lacquer with a slab of its metal on top, and its number. */
function step(place: number): string {
  const [light, middle, dark] = METALS[place]!;
  const h = HEIGHTS[place]!;
  const face = { y: 8, h: h - 22 };
  return (
    lacquer(WIDTH, h, 10, { shadow: false }) +
    `<g opacity=".3">${at(0, face.y, kawung(face.h / 2, middle))}</g>` +
    box(WIDTH + 4, 18, 7, `fill="${dark}"`, 0, 10 - h / 2) +
    box(WIDTH + 4, 14, 6, `fill="${middle}"`, 0, 8 - h / 2) +
    box(WIDTH, 6, 3, `fill="${light}"`, 0, 5 - h / 2) +
    title(String(place + 1), 0, face.y, 42 - place * 4, { fill: light, stroke: '#2A0622', sw: 7 })
  );
}

/** Lacquer below players: one by himself, what he owns, somebody else, the best three. Its batik must not be stretched. */
const PANELS: [path: string, width: number, height: number][] = [
  ['people/card', 262, 460],
  ['people/shelf', 104, 460],
  ['people/card-low', 262, 306],
  ['rank/podium', 312, 414],
];
const batikPanel = (w: number, h: number) =>
  `${lacquer(w, h, 18, { shadow: false })}<g opacity=".09">${box(w - 10, h - 10, 13, 'fill="url(#kawung)"')}</g>`;

const bin =
  '<g fill="#FFF3DA"><path d="M-13 -8H13L10.5 15A3 3 0 0 1 7.5 17.5H-7.5A3 3 0 0 1 -10.5 15Z"/>' +
  '<rect x="-16" y="-14" width="32" height="4.5" rx="2.2"/><rect x="-5.5" y="-18" width="11" height="5" rx="2"/></g>' +
  '<path d="M-5 -3L-4 12M0 -3V12M5 -3L4 12" stroke="#6C2559" stroke-width="2.4" stroke-linecap="round"/>';

/** The operator's own letters, where friends show their head. */
const letterTile =
  box(64, 64, 16, 'fill="#1C0726" opacity=".25"', 0, 4) +
  box(64, 64, 16, 'fill="url(#btn-blue)"') +
  box(60, 60, 14, 'fill="none" stroke="url(#rim)" stroke-width="2"') +
  at(0, 2, icon('mail'), 0.78);

const DIGITS = ['0', '1', '2', '3', '4', '5', '6', '7', '8', '9'];

/** A key of a keypad, 64 wide. */
const key = (sign: string) =>
  box(66, 62, 15, 'fill="#1C0726" opacity=".22"', 0, 5) +
  box(66, 62, 15, 'fill="#B98D5C"', 0, 2) +
  box(64, 56, 14, 'fill="url(#row)"', 0, -2) +
  box(61, 53, 12.5, 'fill="none" stroke="#EBCB96" stroke-width="2.5"', 0, -2) +
  sign;
const digitKey = (digit: string) => key(title(digit, 0, -2, 38, { fill: '#8E1F45' }));
const backKey = () =>
  key(
    '<path d="M-20 -2L-8 -14H18V10H-8Z" fill="#8E1F45" stroke="#8E1F45" stroke-width="4" stroke-linejoin="round"/>' +
      '<path d="M-2 -8L10 4M10 -8L-2 4" stroke="#FFFAEC" stroke-width="4" stroke-linecap="round"/>',
  );

export const pictures: Picture[] = [
  ...HEIGHTS.map((h, place) => ({ path: `rank/step-${place + 1}`, w: WIDTH + 8, h: h + 8, draw: () => step(place) })),
  ...DIGITS.map((digit) => ({ path: `KeyBoardButtonSprite/${digit}`, w: 72, h: 72, draw: () => digitKey(digit) })),
  { path: 'KeyBoardButtonSprite/back', w: 72, h: 72, draw: backKey },
  { path: 'KeyBoardButtonSprite/clear', w: 72, h: 72, draw: () => digitKey('C') },
  ...PANELS.map(([path, w, h]): Picture => {
    return { path, w: w + 16, h: h + 16, draw: () => batikPanel(w, h), density: 1.5, alone: true };
  }),
  { path: 'mail/system', w: 68, h: 72, draw: () => letterTile },
  { path: 'mail/bin', w: 40, h: 40, draw: () => bin },
];
