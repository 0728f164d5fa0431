import type { World } from '../harness/World';
import { openBets } from './korrinViewRaise';

export const at = 0.8;

/** Somebody else's turn: what to do on the next own one. */
export async function show(app: World): Promise<void> {
  const panel = await openBets(app);
  panel.playShowAutoAnim();
  await app.tap('btn_auto_callOrCheck');
}
