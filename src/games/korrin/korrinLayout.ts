import type { Point } from '../../engine';
import { bettingLayout, points } from '../../table/betting/bettingLayout';
import { potPlaces } from '../../table/betting/potPlaces';

/** The own player's tiles lie at his right, so he sits further left than anybody else would there. */
const OWN_SHIFT = -100;

export const MARKERS = points([80, -63], [-236, -123], [-394, 72], [-186, 257], [186, 257], [394, 72], [236, -123]);
/** Face down beside the head. */
export const TILES = points([51, -167], [-248, -167], [-406, 28], [-198, 213], [198, 213], [406, 28], [248, -167]);
/** Laid open over the head at the end of the hand, so that names and the purse stay free. */
export const OPEN_TILES = points(
  [-11, -148],
  [-310, -148],
  [-438, 47],
  [-200, 226],
  [200, 226],
  [438, 47],
  [310, -148],
);
/** Beside or over the face of who has won, clear of the dealer's. */
export const WON_TILES = points([-11, -75], [-320, -75], [-322, 47], [-126, 232], [118, 203], [322, 47], [320, -75]);
export const OWN_TILES: Point = { x: 74, y: -153 };
export const korrinPots = potPlaces({ x: 0, y: 124 }, { x: 0, y: 20 });

export const KorrinTableUIConfig = bettingLayout(OWN_SHIFT);
