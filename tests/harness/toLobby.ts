import { g } from '../../src/core/context';
import { StorageKeys } from '../../src/core/files/storageKeys';
import type { UserRecord } from '../../src/core/user/UserRecord';
import { director } from '../../src/engine';
import type { World } from './World';

export interface Arrival {
  /** What the server says of the player, beside the usual. */
  player?: Partial<UserRecord>;
  /** Chips beyond those of a new player. */
  chips?: number;
  /** On a new day windows open by themselves. */
  isNewDay?: boolean;
  /** The Vindle edition leads him through the lobby. */
  isGuided?: boolean;
}

/** Signs a guest in at the login scene and stops at the first moment of the lobby. */
export async function toLobby(
  app: World,
  { player, chips = 0, isNewDay = false, isGuided = false }: Arrival = {},
): Promise<void> {
  await app.tap('guest_button');
  await app.until(() => g.user.uid > 0);
  const { user } = g;
  app.operator.world.accounts.addChips(user.uid, chips, { silent: true });
  user.chips += chips;
  if (!isGuided) user.newPlayerGuide!.vindle.hasGuide = 0;
  Object.assign(user, { novicePack: [], signIn: { status: 0 }, level: 5 }, player);
  const today = new Date(app.clock.now()).getDate();
  for (const key of [StorageKeys.lastShowActCenterDay, StorageKeys.lastShowTaskDay])
    app.host.storage.setItem(key + user.uid, String(isNewDay ? 0 : today));
  await app.until(() => director.sceneName === 'Lobby');
}
