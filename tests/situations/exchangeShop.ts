import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1;

/** Tickets to spend, and no guide in the way. */
export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  await app.run(2);
  g.user.funcSta['exchangeGuide'] = 0;
  app.operator.world.accounts.byUid(g.user.uid)!.props['ticket'] = 480;
  g.ui.showWindow('ExchangeShopView');
  await app.appears('ExchangeShopItem');
}
