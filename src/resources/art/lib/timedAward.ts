import { box, rect } from './svg';
import { title } from './text';

/** Middles of the four reels; behind them stands the unit. */
export const REELS = [-139, -65, 9, 83];
const UNIT_X = 150;
const REEL = { w: 68, h: 84 };

/** The case of the timed bonus: a red band for the lamps round four reels. */
export const bonusMachine = (): string =>
  box(456, 152, 34, 'fill="#1C0726" opacity=".35"', 0, 7) +
  box(456, 152, 34, 'fill="#5A2110"') +
  box(452, 148, 32, 'fill="url(#brass)"') +
  box(440, 136, 27, 'fill="url(#btn-red)"') +
  box(374, 96, 16, 'fill="#5A2110"') +
  box(371, 93, 15, 'fill="url(#brass)"') +
  box(365, 87, 12, 'fill="#6E1338"') +
  REELS.map((x) => box(REEL.w, 77, 9, 'fill="url(#ivory)"', x)).join('') +
  title('K', UNIT_X, 2, 50, { fill: '#FFD45E', stroke: '#2A0622', sw: 6 });

/** Lies over a reel: it is round. */
export const bonusReelShade = (): string =>
  rect(-34, -38.5, 68, 22, 8, 'fill="url(#shade-down)" opacity=".55"') +
  rect(-34, 16.5, 68, 22, 8, 'fill="url(#shade-up)" opacity=".5"');

export const bonusLamp = (isLit: boolean): string =>
  (isLit ? '<circle r="11" fill="#FFF3B0" opacity=".4"/>' : '') +
  `<circle r="7" fill="#570A28"/><circle r="5.6" fill="${isLit ? '#FFF7C8' : '#C98A2A'}"/>` +
  `<circle cx="-1.6" cy="-2" r="1.8" fill="#fff" opacity="${isLit ? 1 : 0.4}"/>`;
