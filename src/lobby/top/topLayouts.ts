import { display, type Point } from '../../engine';
import type { EditionName } from '../../shared/config';
import type { PlayerInfoLayout } from '../PlayerInfo';
import type { IconRoom } from './placeIcons';

export interface PlayerPlate extends PlayerInfoLayout {
  place(): Point;
  width: number;
  height: number;
  /** How far the plate reaches over the display's corner. */
  over: number;
}

export interface TopLayout {
  icons: Pick<IconRoom, 'pattern' | 'keepFree'>;
  /** Slides down from above the display, or in from its left side. */
  enters: 'fromAbove' | 'fromLeft';
  /** Without one the player is in the bottom bar. */
  player?: PlayerPlate;
}

/** The dealer stands where other editions have their row of icons. */
const besideDealer: TopLayout = {
  icons: { pattern: 'columns' },
  enters: 'fromLeft',
  player: {
    place: () => ({ x: -display.width / 2 + 153.5, y: display.height / 2 - 41 }),
    width: 307,
    height: 82,
    over: 24,
    head: { x: -100, y: 0, size: 66 },
    chipsIcon: { x: -37, y: -15 },
    chips: { x: -17, y: -15 },
    name: { x: -43, y: 16, width: 180 },
  },
};

export const topLayouts: Readonly<Record<EditionName, TopLayout>> = {
  ludra: {
    icons: { pattern: 'fromRight', keepFree: 270 },
    enters: 'fromAbove',
    player: {
      place: () => ({ x: -display.width / 2 + 161, y: 17 }),
      width: 190,
      height: 66,
      over: 0,
      head: { x: -120, y: 0, size: 64 },
      chipsIcon: { x: -57, y: -14 },
      chips: { x: -38, y: -14 },
      name: { x: -68, y: 15, width: 154 },
    },
  },
  korrin: { icons: { pattern: 'fromLeft' }, enters: 'fromAbove' },
  vindle: besideDealer,
  orvel: besideDealer,
};
