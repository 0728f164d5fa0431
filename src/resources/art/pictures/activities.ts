import { LARGEST_PILE } from '../../../shared/chipPile';
import { BOX_KINDS, treasureBox } from '../lib/boxes';
import { emoji } from '../lib/emoji';
import { type IconName, icon } from '../lib/icons';
import { coin } from '../lib/money';
import { rays } from '../lib/ornaments';
import { pile } from '../lib/piles';
import { medal, prizeHeap } from '../lib/pointPlay';
import {
  betButton,
  leverJoint,
  leverKnob,
  leverRod,
  payLine,
  reelShade,
  SLOT,
  slotEdge,
  slotMachine,
  spinButton,
} from '../lib/slot';
import { at, box } from '../lib/svg';
import { title } from '../lib/text';
import { bonusLamp, bonusMachine, bonusReelShade } from '../lib/timedAward';
import { goButton, pointer, wheelDisc, wheelRim, wonSegment } from '../lib/wheel';
import type { Picture } from '../Picture';

const SHOP_TABS: [string, IconName][] = [
  ['chips', 'free'],
  ['tariffe', 'talk'],
  ['electronic', 'flash'],
  ['periphery', 'bag'],
  ['award', 'gift'],
  ['task', 'task'],
];
const roulette = (name: string, draw: () => string): Picture => ({
  path: `texture/package/roulette/${name}`,
  w: 80,
  h: 80,
  draw,
});

/** A day of the sign-in: to come, today, and the shade over one that is done. */
const dayCell = (name: string, w: number): Picture[] => {
  const h = 168;
  const shadow = box(w, h, 18, 'fill="#D9B078" opacity=".6"', 0, 4);
  const cell = (state: string, draw: () => string): Picture => ({
    path: `signin/${name}${state}`,
    w: w + 12,
    h: h + 16,
    draw,
  });
  return [
    cell(
      '',
      () =>
        shadow +
        box(w, h, 18, 'fill="url(#row)"') +
        box(w - 2.5, h - 2.5, 17, 'fill="none" stroke="#EBCB96" stroke-width="2.5"'),
    ),
    cell(
      '-on',
      () =>
        shadow +
        box(w + 7, h + 7, 21, 'fill="#FFF3B0"') +
        box(w, h, 18, 'fill="url(#btn-amber)"') +
        box(w - 4, h - 4, 16, 'fill="none" stroke="url(#rim)" stroke-width="2.5"'),
    ),
    cell('-cover', () => box(w, h, 18, 'fill="#4A1E2C" opacity=".5"')),
  ];
};

export const pictures: Picture[] = [
  ...dayCell('day', 126),
  ...dayCell('last', 260),
  { path: 'signin/rays', w: 126, h: 126, draw: () => rays(62, 12, 0.3, '#fff') },
  {
    path: 'signin/check',
    w: 54,
    h: 58,
    draw: () =>
      '<circle cy="3" r="25" fill="#0E0416" opacity=".35"/><circle r="25" fill="#fff"/>' +
      '<circle r="21.5" fill="url(#btn-green)"/><path d="M-10 0L-3 8L11 -8" fill="none" stroke="#fff" ' +
      'stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>',
  },
  ...BOX_KINDS.flatMap((kind): Picture[] => [
    { path: `activity/box-${kind}`, w: 144, h: 128, draw: () => treasureBox(kind) },
    { path: `activity/box-${kind}-open`, w: 144, h: 128, draw: () => treasureBox(kind, 'open') },
    { path: `activity/box-${kind}-empty`, w: 144, h: 128, draw: () => treasureBox(kind, 'empty') },
  ]),
  {
    path: 'activity/stage-due',
    w: 140,
    h: 168,
    draw: () =>
      box(122, 150, 22, 'fill="none" stroke="#FFE27A" stroke-width="12" opacity=".35"') +
      box(116, 144, 20, 'fill="none" stroke="#FFF3B0" stroke-width="5"'),
  },
  { path: 'activity/stage-done', w: 116, h: 144, draw: () => box(112, 140, 18, 'fill="#2A0622" opacity=".55"') },
  { path: 'wheel/disc', w: 392, h: 392, draw: () => wheelDisc(), alone: true, density: 1.5 },
  { path: 'wheel/rim', w: 436, h: 454, draw: () => wheelRim(), alone: true, density: 1.5 },
  { path: 'wheel/pointer', w: 52, h: 76, draw: () => pointer },
  { path: 'wheel/won', w: 136, h: 206, draw: () => wonSegment() },
  { path: 'wheel/go', w: 130, h: 136, draw: () => goButton() },
  { path: 'wheel/go-down', w: 130, h: 136, draw: () => goButton(true) },
  ...Array.from({ length: LARGEST_PILE }, (_, i) => i + 1).map((size) =>
    roulette(`roulette_chips_${size}`, () => at(0, 4, pile(size, 0.78))),
  ),
  roulette('base_magic_b', () => emoji('magic-wand', 66)),
  roulette('base_diamond_b', () => icon('exchange')),

  ...[1, 2, 3].map((place) => ({ path: `point_play/medal-${place}`, w: 40, h: 48, draw: () => medal(place) })),
  ...[0, 1, 2, 3, 4, 5, 6, 7].map((tier) => ({
    path: `point_play/prize-${tier}`,
    w: 52,
    h: 52,
    draw: () => prizeHeap(tier),
  })),

  { path: 'slot/machine', w: 404, h: 488, draw: slotMachine, alone: true, density: 1.5 },
  { path: 'slot/edge', w: 124, h: 96, draw: slotEdge },
  { path: 'slot/reel-shade', w: 84, h: 182, draw: reelShade, density: 1 },
  { path: 'slot/line', w: 322, h: 72, draw: () => payLine(false) },
  { path: 'slot/line-won', w: 322, h: 72, draw: () => payLine(true) },
  ...Object.entries(SLOT).map(([name, draw]) => ({ path: `slot/${name}`, w: 60, h: 60, draw })),
  { path: 'slot/spin', w: 144, h: 144, draw: () => spinButton('ready') },
  { path: 'slot/spin-down', w: 144, h: 144, draw: () => spinButton('pressed') },
  { path: 'slot/spin-busy', w: 144, h: 144, draw: () => spinButton('busy') },
  { path: 'slot/bet', w: 68, h: 48, draw: () => betButton(false) },
  { path: 'slot/bet-on', w: 68, h: 48, draw: () => betButton(true) },
  { path: 'slot/lever-joint', w: 32, h: 78, draw: leverJoint },
  { path: 'slot/lever-rod', w: 16, h: 102, draw: leverRod },
  { path: 'slot/lever-knob', w: 44, h: 48, draw: leverKnob },

  { path: 'bonus/machine', w: 460, h: 168, draw: bonusMachine, density: 1.5 },
  { path: 'bonus/reel-shade', w: 70, h: 78, draw: bonusReelShade, density: 1 },
  { path: 'bonus/lamp-on', w: 24, h: 24, draw: () => bonusLamp(true) },
  { path: 'bonus/lamp-off', w: 24, h: 24, draw: () => bonusLamp(false) },
  ...['$', ...'0123456789'].map((symbol) => ({
    path: `texture/package/time_award_font/${symbol}`,
    w: 48,
    h: 70,
    draw: () => (symbol === '$' ? coin(21) : title(symbol, 0, 0, 58, { fill: '#8E1F45' })),
  })),
  ...SHOP_TABS.flatMap(([name, picture]): Picture[] => [
    { path: `texture/package/exchangeShop/${name}`, w: 72, h: 72, draw: () => icon(picture) },
    {
      path: `texture/package/exchangeShop/${name}_normal`,
      w: 72,
      h: 72,
      draw: () => `<g opacity=".7">${icon(picture, 0.88)}</g>`,
    },
  ]),
];
