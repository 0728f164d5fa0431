/*
 * Reuses the raise table, opens the slider and drags its knob by 320, further than the 187 used
 * there.
 */
import type { World } from '../harness/World';
import { openBets } from './korrinViewRaise';

export const at = 1.2;

/** The slider at its end. */
export async function show(app: World): Promise<void> {
  const panel = await openBets(app);
  panel.playShowAnim({ minBet: 20_000, maxBet: 2_400_000, canCall: 1, canCheck: 0 });
  await app.tap('btn_raise');
  await app.drag('knob', 0, 320);
}
