import type { Point } from '../../engine';
import type { TableLayout } from '../seats/SeatRing';

/** Round an oval table of seven; what lies beside the seats is listed by their places. */
export interface BettingLayout extends TableLayout {
  /** How much further along the own player sits than anybody else would at the bottom. */
  ownShift: number;
  bets: readonly Point[];
  bankerMarks: readonly Point[];
}

export const points = (...list: [x: number, y: number][]): readonly Point[] => list.map(([x, y]) => ({ x, y }));

/** Narrower displays show the table smaller, or the seats at its ends would be cut off. */
export const TABLE_WIDTH = 1070;

/** Clockwise from the bottom. */
const SEATS = points([-11, -165], [-310, -165], [-468, 30], [-260, 215], [260, 215], [468, 30], [310, -165]);
const BETS = points([-9, -69], [-310, -69], [-314, 32], [-260, 92], [260, 92], [314, 32], [310, -69]);
const BANKER_MARKS = points([-83, -110], [-232, -110], [-393, 84], [-190, 151], [190, 151], [393, 84], [232, -110]);
/** Where the banker's mark lies between two hands. */
export const BANKER_MARK_RESTS: Point = { x: -110, y: 164 };
/** Cards come from the dealer and go back to her. */
export const DEAL_POKER_POS: Point = { x: 0, y: 130 };
export const FOLD_POKER_POS: Point = { x: 0, y: 100 };

export const bettingLayout = (ownShift = 0): BettingLayout => ({
  seats: SEATS,
  ownSeat: { x: SEATS[0]!.x + ownShift, y: SEATS[0]!.y },
  ownShift,
  bets: BETS,
  bankerMarks: BANKER_MARKS,
  dealer: { x: 0, y: 248 },
  searchLight: points([-11, -165], [-310, -165], [-448, -10], [-260, 195], [260, 195], [448, -10], [310, -165]),
  turnsForward: (place) => place >= 5,
  stepTime: 0.15,
});
