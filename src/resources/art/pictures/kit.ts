import { button, closeButton, roundButton } from '../lib/buttons';
import { barBack, barFill, check, knob, pill, redDot, ribbon, toggle } from '../lib/controls';
import { lacquer, leftTab, paper, row, tab, titleOrnament, well, windowFrame } from '../lib/frames';
import { coin } from '../lib/money';
import { TONES, type Tone } from '../lib/palette';
import { at, box } from '../lib/svg';
import { tick } from '../lib/tableParts';
import type { Insets, Picture } from '../Picture';

/**
 * Controls and frames. Every nine-slice here has 8 units of room on each side for outline and shadow: a button of
 * 200 x 60 is a sprite of 216 x 76.
 */
const ROOM = 8;
const slice = (path: string, w: number, h: number, corner: number, draw: () => string): Picture => {
  const [x, y] = [corner + ROOM, Math.min(corner, h / 2 - 1) + ROOM];
  return { path: `kit/${path}`, w: w + 2 * ROOM, h: h + 2 * ROOM, draw, insets: [x, x, y, y] };
};
const whole = (path: string, w: number, h: number, draw: () => string): Picture => ({
  path: `kit/${path}`,
  w,
  h,
  draw,
});

const buttons = (name: string, h: number, corner: Insets, tone: Tone, brass = false): Picture[] =>
  [false, true].map((pressed) => ({
    path: `kit/${name}-${tone}${pressed ? '-down' : ''}`,
    w: 72 + 2 * ROOM,
    h: h + 2 * ROOM,
    insets: corner,
    draw: () => button({ w: 72, h, tone, pressed, brass }),
  }));

const toast = () =>
  box(58, 44, 22, 'fill="#1C0726" opacity=".4"', 0, 4) +
  box(56, 42, 21, 'fill="url(#brass)"') +
  box(51, 37, 18.5, 'fill="url(#paper)"');

const tones = Object.keys(TONES) as Tone[];

export const pictures: Picture[] = [
  ...tones.flatMap((tone) => buttons('button', 60, [32, 32, 32, 34], tone)),
  ...tones.flatMap((tone) => buttons('button-small', 46, [26, 26, 26, 27], tone)),
  ...buttons('button-hero', 76, [42, 42, 40, 42], 'amber', true),
  ...buttons('button-hero', 76, [42, 42, 40, 42], 'blue', true),
  ...(['plum', 'blue', 'green', 'amber', 'red'] as const).flatMap((tone) => [
    whole(`round-${tone}`, 64, 64, () => roundButton({ r: 25, tone })),
    whole(`round-${tone}-down`, 64, 64, () => roundButton({ r: 25, tone, pressed: true })),
  ]),
  whole('close', 64, 64, () => closeButton(25)),
  whole('close-down', 64, 64, () => closeButton(25, true)),

  slice('window', 140, 180, 44, () => windowFrame(140, 180, 0)),
  slice('panel', 64, 64, 22, () => lacquer(64, 64, 18)),
  slice('panel-flat', 64, 64, 22, () => lacquer(64, 64, 18, { shadow: false })),
  slice('bar', 64, 70, 29, () => lacquer(64, 70, 28, { fill: 'bar' })),
  slice('paper', 60, 60, 22, () => paper(60, 60)),
  slice('row', 56, 56, 20, () => row(56, 56)),
  slice('row-on', 56, 56, 20, () => row(56, 56, true)),
  slice('well', 46, 46, 16, () => well(46, 46)),
  slice('tab', 60, 40, 18, () => tab(60, false)),
  slice('tab-on', 60, 48, 22, () => tab(60, true)),
  whole('left-tab', 216, 72, () => leftTab(false)),
  whole('left-tab-on', 216, 72, () => leftTab(true)),
  slice('plate', 52, 47, 17, () => lacquer(52, 47, 14, { brass: 2 })),
  slice('pill', 40, 30, 14, () => pill(40, 30)),
  ...(['green', 'amber', 'red', 'grey', 'blue'] as const).map((tone) =>
    slice(`pill-${tone}`, 36, 26, 12, () => pill(36, 26, tone)),
  ),
  slice('toast', 56, 42, 20, toast),
  { path: 'texture/toast_bg', w: 60, h: 50, draw: () => at(0, -2, toast()), insets: [24, 24, 24, 24] },
  slice('ribbon-red', 80, 32, 31, () => ribbon(48, 32, 'red')),
  slice('ribbon-green', 80, 32, 31, () => ribbon(48, 32, 'green')),

  slice('progress', 40, 26, 12, () => barBack(40, 26)),
  slice('progress-dark', 40, 26, 12, () => barBack(40, 26, true)),
  // just begun they are hardly wider than their ends, and a middle squeezed to that leaves a line
  slice('progress-green', 22, 21, 10, () => barFill(22, 21, 'green')),
  slice('progress-amber', 22, 21, 10, () => barFill(22, 21, 'amber')),
  whole('knob', 44, 48, knob),
  whole('toggle-on', 88, 50, () => toggle(true)),
  whole('toggle-off', 88, 50, () => toggle(false)),
  whole('check-on', 40, 40, () => check(true)),
  whole('check-off', 40, 40, () => check(false)),
  whole('dot', 26, 26, () => redDot()),
  whole('dot-large', 32, 32, () => redDot(true)),
  whole('tick', 28, 28, () => tick),
  whole('title-left', 64, 20, titleOrnament),
  whole('coin', 44, 46, () => coin(20)),
];
