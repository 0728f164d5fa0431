/*
 * Creates a bot in the operator's world with 3,450,000,000 chips and opens its profile. Its
 * experience is set before the window asks for it.
 */
import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1;

/** A stranger's profile on one page. */
export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  await app.run(2);
  const stranger = app.operator.world.accounts.createBot(3_450_000_000);
  stranger.exp = 80_000;
  g.ui.showWindow('ProfileView', { uid: stranger.uid });
}
