/*
 * Opens the same ProfileView as for a stranger, but with the player's own uid.
 */
import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1;

export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  await app.run(2);
  g.ui.showWindow('ProfileView', { uid: g.user.uid });
}
