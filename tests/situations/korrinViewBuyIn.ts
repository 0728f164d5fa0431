/*
 * Shows the buy-in window over the bare betting table, with 1,234,567,890 chips, between the two
 * buy-in limits.
 */
import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openBets } from './korrinViewRaise';

export const at = 0.8;

/** Somebody with many chips picks a seat. */
export async function show(app: World): Promise<void> {
  await openBets(app);
  g.user.chips = 1_234_567_890;
  g.ui.showWindow('BuyInView', { minBuyIn: 20_000_000, maxBuyIn: 2_000_000_000, seatId: 2 });
}
