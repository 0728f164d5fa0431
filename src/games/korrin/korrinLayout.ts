import type { Point } from '../../engine';
import { bettingLayout, points } from '../../table/betting/bettingLayout';
import { potPlaces } from '../../table/betting/potPlaces';

/** The own player's tiles lie at his right, so he sits further left than anybody else would there. */
const OWN_SHIFT = -100;

export const MARKERS = points([80, -63], [-236, -123], [-394, 72], [-186, 257], [186, 257], [394, 72], [236, -123]);
/** Face down beside the head. */
export const TILES = points([51, -167], [-248, -167], [-406, 28], [-198, 213], [198, 213], [406, 28], [248, -167]);
/** Laid open at the end of the hand, clear of every face: between him and the dealer, or on the felt. */
export const OPEN_TILES = points([-11, -75], [-305, -79], [-322, 34], [-142, 222], [142, 222], [322, 34], [305, -79]);
export const OWN_TILES: Point = { x: 74, y: -153 };
export const korrinPots = potPlaces({ x: 0, y: 124 }, { x: 0, y: 20 });

export const KorrinTableUIConfig = bettingLayout(OWN_SHIFT);
