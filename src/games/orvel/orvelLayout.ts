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
/** Laid open beside or over the head at the end of the hand, so that everybody's face, name and chips stay free. */
export const OPEN_POKERS = points([92, -160], [-310, -72], [-358, 42], [-148, 211], [148, 211], [358, 42], [310, -72]);
export const OWN_POKERS: Point = { x: 118, y: -156 };
/** Where the own cards rise to when he shows them to the table: beside him, clear of everybody else's. */
export const SHOWN_POKERS: Point = { x: 118, y: -128 };
export const COMMUNITY_POKER: Point = { x: 0, y: 25 };

/** Above the cards in the middle; a hand with more than three pots needs the room below them too. */
export const orvelPots = potPlaces({ x: 0, y: 108 }, { x: 16, y: -76 });
