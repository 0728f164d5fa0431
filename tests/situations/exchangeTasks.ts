/*
 * Opens the shop's task tab after three wins.
 */
import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import * as shop from './exchangeShop';

export const at = 1;

/** One task of the exchange shop is done. */
export async function show(app: World): Promise<void> {
  await shop.show(app);
  const { accounts } = app.operator.world;
  // The wins are noted in the operator's accounts directly, so no hand has to be played.
  for (let hand = 0; hand < 3; hand++) accounts.noteHand(g.user.uid, { gameType: 'zq', hasWon: true, won: 1000 });
  await app.run(1);
  await app.tap('tab_task');
}
