import type { Point } from '../../engine';
import { bettingLayout, points } from '../../table/betting/bettingLayout';

/** The own player's tiles lie at his right, so he sits further left than anybody else would there. */
const OWN_SHIFT = -100;

export const MARKERS = points([80, -70], [-236, -123], [-394, 72], [-186, 257], [186, 257], [394, 72], [236, -123]);
/** Face down beside the head. */
export const TILES = points([51, -167], [-248, -167], [-406, 28], [-198, 213], [198, 213], [406, 28], [248, -167]);
/** Laid open over the head at the end of the hand, so that names and the purse stay free. */
export const OPEN_TILES = points(
  [-11, -148],
  [-310, -148],
  [-442, 47],
  [-200, 226],
  [200, 226],
  [442, 47],
  [310, -148],
);
export const OWN_TILES: Point = { x: 74, y: -160 };

export const KorrinTableUIConfig = () => bettingLayout(OWN_SHIFT);
