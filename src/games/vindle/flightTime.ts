import { g } from '../../core/context';

/** Seconds that a card flies to its hand when the server doesn't say. */
const USUAL = { timeMyDeal: 0.36, timeMyDraw: 0.42, timeOtherDeal: 0.6, timeOtherDraw: 0.9 };

export const flightTime = (flight: keyof typeof USUAL): number =>
  g.user[flight] > 0 ? g.user[flight] / 1000 : USUAL[flight];
