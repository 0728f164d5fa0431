/*
 * Opens the exchange shop from the lobby with its guide switched on.
 */
import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1;

/** A newcomer opens the exchange shop. */
export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  await app.run(2);
  // Has to precede the window; exchangeShop sets 0 to keep the guide away.
  g.user.funcSta['exchangeGuide'] = 1;
  g.ui.showWindow('ExchangeShopView');
  await app.appears('ExchangeShopItem');
}
