import { chipsPicture, creditPicture } from './content';

export interface DrawPrize {
  chips?: number;
  /** Phone credit in rupiah. */
  phoneBill?: number;
}

type Row = [prize: DrawPrize, weight: number];

const ROWS: Row[] = [
  [{ chips: 200_000 }, 20],
  [{ phoneBill: 5000 }, 3],
  [{ chips: 1_000_000 }, 12],
  [{ chips: 500_000 }, 16],
  [{ phoneBill: 20_000 }, 1],
  [{ chips: 10_000_000 }, 2],
  [{ chips: 300_000 }, 18],
  [{ phoneBill: 10_000 }, 2],
  [{ chips: 2_000_000 }, 8],
  [{ chips: 5_000_000 }, 4],
];

/** The ten cells of the ring, clockwise from the upper left. */
export const CELLS = ROWS.map(([reward, weight], id) => ({
  id,
  reward,
  weight,
  icon: reward.chips ? chipsPicture(reward.chips) : creditPicture(reward.phoneBill!),
}));

/** Spins a day: in all, and of these so many for tickets. */
export const SPINS = { all: 10, forTickets: 5, ticketPrice: 20 };
