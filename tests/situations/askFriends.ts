/*
 * Opens LastBankRupt in a lobby whose host offers five connected friends, one of them already
 * invited.
 */
import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1;

/** As an Instant Games player finds it. */
export async function show(app: World): Promise<void> {
  const friend = (name: string) => ({ getID: () => name, getName: () => name, getPhoto: () => '' });
  const friends = ['Budi', 'Sari Dewi', 'Rizky Pratama', 'Lestari', 'Agus'].map(friend);
  await openLobby(app, {});
  await app.run(2);
  // The host has to know the friends before the window opens below.
  Object.assign(app.host, { instantGames: { player: { getConnectedPlayersAsync: async () => friends } } });
  // Names double as ids here, so this marks the second friend.
  g.invitedPlayerID = ['Sari Dewi'];
  g.ui.showWindow('LastBankRupt');
}
