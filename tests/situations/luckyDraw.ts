/*
 * Opens the lucky draw after buying its top-up item, then waits for the codes button. The purchase
 * comes first, with time to run before the window opens.
 */
import { LUCKY_ITEM } from '../../server/content/luckyDraw';
import { g } from '../../src/core/context';
import { buyTopUp } from '../harness/buyTopUp';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1;

/** The lucky top-up draw; the player has a code. */
export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  await app.run(2);
  buyTopUp(app, LUCKY_ITEM);
  await app.run(8);
  g.ui.showWindow('LuckyFada');
  await app.appears('btn_codes');
}
