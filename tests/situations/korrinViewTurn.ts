import type { World } from '../harness/World';
import { openBets } from './korrinViewRaise';

export const at = 0.8;

/** The three buttons of the own turn. */
export async function show(app: World): Promise<void> {
  (await openBets(app)).playShowAnim({ minBet: 160_000, maxBet: 2_400_000, canCall: 1, canCheck: 0 });
}
