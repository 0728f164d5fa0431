import type { Point } from '../../engine';
import type { TableLayout } from '../../table/SeatRing';

const points = (...list: [x: number, y: number][]): readonly Point[] => list.map(([x, y]) => ({ x, y }));

/** Round the table, clockwise from the bottom. */
const SEATS = points([-11, -165], [-310, -165], [-468, 30], [-260, 215], [260, 215], [468, 30], [310, -165]);

/** The own player's tiles lie at his right, so he sits further left than anybody else would there. */
const OWN_SHIFT = -100;

/** Narrower displays show the table smaller, or the seats at its ends would be cut off. */
export const TABLE_WIDTH = 1070;

/** What lies where for the player at each place. */
const PLACES = {
  bets: points([-9, -69], [-310, -69], [-314, 32], [-260, 104], [260, 104], [314, 32], [310, -69]),
  dealerIcon: points([-83, -110], [-232, -110], [-393, 84], [-190, 151], [190, 151], [393, 84], [232, -110]),
  markers: points([80, -70], [-236, -123], [-394, 72], [-186, 257], [186, 257], [394, 72], [236, -123]),
  /** Face down beside the head. */
  tiles: points([51, -167], [-248, -167], [-406, 28], [-198, 213], [198, 213], [406, 28], [248, -167]),
  /** Laid open over the head at the end of the hand, so that names and the purse stay free. */
  openTiles: points([-11, -148], [-310, -148], [-436, 47], [-200, 226], [200, 226], [436, 47], [310, -148]),
};

export type SeatThing = keyof typeof PLACES;

/** Where something of a player lies; the own player's things lie further left. */
export function placeOf(thing: SeatThing, place: number, isOwn: boolean): Point {
  const { x, y } = PLACES[thing][place]!;
  return isOwn ? { x: x + OWN_SHIFT, y } : { x, y };
}

export const OWN_TILES: Point = { x: 74, y: -160 };
/** Where the banker's mark lies between two hands. */
export const DEALER_ICON_POS: Point = { x: -110, y: 164 };
export const DEALER_POS: Point = { x: 0, y: 248 };
/** Tiles come from the dealer and go back to her. */
export const DEAL_POKER_POS: Point = { x: 0, y: 130 };
export const FOLD_POKER_POS: Point = { x: 0, y: 100 };

export const KorrinTableUIConfig = (): TableLayout => ({
  seats: SEATS,
  ownSeat: { x: SEATS[0]!.x + OWN_SHIFT, y: SEATS[0]!.y },
  dealer: DEALER_POS,
  searchLight: points([-11, -165], [-310, -165], [-448, -10], [-260, 195], [260, 195], [448, -10], [310, -165]),
  turnsForward: (place) => place >= 5,
  stepTime: 0.15,
});
