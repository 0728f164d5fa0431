/*
 * Defines the play-and-draw event: its weighted prizes, the hands that a draw takes and its
 * season.
 */
import type { Season } from '../days';

interface Prize {
  chips?: number;
  exp?: number;
  magic?: number;
}

type Row = [prize: Prize, weight: number];

/**
 * A row's position becomes its cell's index, so moving rows moves prizes on the board. The weights
 * add up to 100.
 */
const ROWS: Row[] = [
  [{ chips: 50_000 }, 22],
  [{ exp: 60 }, 14],
  [{ chips: 300_000 }, 8],
  [{ magic: 2 }, 14],
  [{ chips: 1_000_000 }, 3],
  [{ chips: 100_000 }, 18],
  [{ magic: 5 }, 8],
  [{ chips: 3_000_000 }, 1],
  [{ exp: 200 }, 6],
  [{ chips: 500_000 }, 6],
];

/** Clockwise from the upper left. */
export const PLAY_DRAW_CELLS = ROWS.map(([reward, weight], index) => ({ index, reward, weight }));

export const HANDS_A_DRAW = 8;

export const PLAY_DRAW_SEASON: Season = { every: 7, lasts: 6, begins: 4 };
