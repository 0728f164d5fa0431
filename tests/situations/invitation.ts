import { g } from '../../src/core/context';
import { bringFriends } from '../harness/bringFriends';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1;

/** The player's own code, which some friends have entered. */
export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  await app.run(2);
  bringFriends(app, 22);
  await app.run(1);
  g.ui.showWindow('InvitationView');
  await app.appears('InvitationView');
}
