import { g } from '../../src/core/context';
import { StorageKeys } from '../../src/core/storageKeys';
import type { UserRecord } from '../../src/core/user/UserRecord';
import { director } from '../../src/engine';
import type { World } from '../harness/World';

export const at = 2.2;

/** A player of some standing looks at the lobby of the edition that the address names. */
export function show(app: World): Promise<void> {
  return openLobby(app, { funcSta: { exchange: 1, flashSaleSwitch: 1, krhundredEnable: 1 }, more: 30 });
}

/** Signs in and goes to the lobby, on a day on which nothing opens by itself. */
export async function openLobby(app: World, player: Partial<UserRecord>, chips = 126_520_000): Promise<void> {
  director.loadScene('Login');
  await app.tap('guest_button');
  await app.until(() => g.user.uid > 0);
  const { user } = g;
  Object.assign(user, { name: 'Budi Santoso', gender: 'm', level: 12, first_pay_gift: 1, novicePack: [] }, player);
  user.signIn.status = 0;
  app.operator.world.accounts.addChips(user.uid, chips);
  user.chips += chips;
  const today = JSON.stringify(new Date(app.clock.now()).getDate());
  for (const key of [StorageKeys.lastShowActCenterDay, StorageKeys.lastShowTaskDay])
    app.host.storage.setItem(key + user.uid, today);
  await app.until(() => director.sceneName === 'Lobby');
}
