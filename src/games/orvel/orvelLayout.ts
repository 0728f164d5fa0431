import type { Point } from '../../engine';
import { type BettingLayout, bettingLayout, points } from '../../table/betting/bettingLayout';
import { potPlaces } from '../../table/betting/potPlaces';

/** Open cards need less room above the seats than the purse beside them. */
const SEATS = points([-11, -165], [-310, -165], [-468, 30], [-260, 202], [260, 202], [468, 30], [310, -165]);
const BETS = points([-136, -74], [-310, -69], [-314, 32], [-260, 80], [260, 80], [314, 32], [310, -69]);

export const OrvelTableUIConfig: BettingLayout = { ...bettingLayout(), seats: SEATS, ownSeat: SEATS[0], bets: BETS };

/** Face down beside the head, towards the middle of the table. */
export const SEAT_POKERS = points(
  [43, -160],
  [-256, -160],
  [-414, 35],
  [-206, 207],
  [206, 207],
  [414, 35],
  [256, -160],
);
/** Laid open over the head at the end of the hand, so that names and chips stay free. */
export const OPEN_POKERS = points(
  [-11, -149],
  [-310, -149],
  [-450, 47],
  [-240, 215],
  [240, 215],
  [450, 47],
  [310, -149],
);
/** Beside the face of who has won. */
export const WON_POKERS = points([92, -160], [-207, -165], [-367, 35], [-159, 207], [159, 207], [367, 35], [207, -165]);
export const OWN_POKERS: Point = { x: 118, y: -156 };
/** Where the own cards rise to when he shows them to the table: beside him, clear of everybody else's. */
export const SHOWN_POKERS: Point = { x: 118, y: -128 };
export const COMMUNITY_POKER: Point = { x: 0, y: 25 };

/** Above the cards in the middle; a hand with more than three pots needs the room below them too. */
export const orvelPots = potPlaces({ x: 0, y: 108 }, { x: 16, y: -76 });
