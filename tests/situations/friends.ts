import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1;

/** Some friends play, some look around, one is away. */
export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  g.ui.showWindow('LudraAppFriendView');
  await app.appears('FriendItem');
}
