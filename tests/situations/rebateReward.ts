/*
 * Buys the first rebate pack, lets the purchase finish and moves the clock on by 24 hours. The
 * same lobby button then leads to the reward view.
 */
import { REBATE_PACKS } from '../../server/content/topUps';
import { buyTopUp } from '../harness/buyTopUp';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1;

/** The second day's rebate waits. */
export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  await app.run(2);
  buyTopUp(app, REBATE_PACKS[0]!);
  await app.run(6);
  app.clock.advance(24 * 3600 * 1000);
  await app.tap('recharge_rebate');
  await app.appears('RebateRewardView');
}
