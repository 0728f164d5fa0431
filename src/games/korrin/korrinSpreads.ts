import { spread } from '../../table/betting/cardFlights';

/** The ways four tiles lie on the table, by slot. */
export const SPREADS = {
  /** Others hold three tiles; the fourth comes to their side. */
  threeBacks: spread(0.32, [-8, 0, -20], [0, 2, 0], [8, 0, 20], [14, 0, 30]),
  fourBacks: spread(0.32, [-14, 0, -30], [-4, 4, -10], [4, 4, 10], [14, 0, 30]),
  /** The own hand. */
  own: spread(0.87, [-92], [-32], [32], [92]),
  /** At the showdown. */
  open: spread(0.54, [-57], [-19], [19], [57]),
} as const;

export type Spread = keyof typeof SPREADS;
