import { coin } from './money';
import { at, box } from './svg';
import { tick } from './tableParts';

const [W, H] = [166, 174];

/** What is sold, owned or won lies on a white tile, in a soft light. */
export const goodsTile = (): string =>
  box(W, H, 18, 'fill="#D9B078" opacity=".6"', 0, 4) +
  box(W, H, 18, 'fill="url(#row)"') +
  box(W - 2.5, H - 2.5, 17, 'fill="none" stroke="#EBCB96" stroke-width="2.5"') +
  '<circle cy="-20" r="60" fill="url(#glow-lantern)" opacity=".55"/>';

/** Laid over a tile's ground when it is the chosen one. */
export const goodsTileOn = (): string =>
  box(W + 8, H + 8, 22, 'fill="#FFC23A"') +
  box(W + 3, H + 3, 19, 'fill="#FFF3B0"') +
  box(W, H, 18, 'fill="#FFF3C4"') +
  box(W - 2.5, H - 2.5, 17, 'fill="none" stroke="#F2A52B" stroke-width="2.5"') +
  '<circle cy="-20" r="60" fill="url(#glow-lantern)" opacity=".55"/>';

export const goodsTick = (): string => `<g transform="scale(1.15)">${tick}</g>`;

/** The tile's foot, on which the price stands. */
export const priceFoot = (): string =>
  `<path d="M${2.5 - W / 2} -20H${W / 2 - 2.5}V2A17 17 0 0 1 ${W / 2 - 19.5} 19.5H${19.5 - W / 2}` +
  `A17 17 0 0 1 ${2.5 - W / 2} 2Z" fill="url(#btn-amber)"/>`;

/** An empty place that asks for more. */
export const addSign = (): string =>
  box(96, 96, 24, 'fill="none" stroke="#D9A45C" stroke-width="4" stroke-dasharray="10 9" stroke-linecap="round"') +
  '<path d="M0 -20V20M-20 0H20" stroke="#F2952B" stroke-width="10" stroke-linecap="round"/>';

const COINS = [
  [26, 32],
  [6, 40],
  [-16, 34],
] as const;

/** A phone that has just been topped up; one to three coins tell how much. */
export const phoneWithCredit = (coins: number): string =>
  box(58, 98, 11, 'fill="#2A0622"') +
  box(50, 78, 5, 'fill="#3FD6A0"', 0, -2) +
  box(50, 78, 5, 'fill="url(#rim)" opacity=".3"', 0, -2) +
  '<path d="M-13 -4L-4 6L14 -14" fill="none" stroke="#FFF" stroke-width="8" stroke-linecap="round" stroke-linejoin="round"/>' +
  COINS.slice(0, coins)
    .reverse()
    .map(([x, y]) => at(x, y, coin(19)))
    .join('');
