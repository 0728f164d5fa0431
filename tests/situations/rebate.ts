import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1;

/** The pack that pays on three days. */
export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  await app.run(2);
  await app.tap('recharge_rebate');
  await app.appears('ChargeRebateView');
}
