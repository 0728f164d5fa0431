/*
 * Opens a Ludra table with a made-up Instant Games player on the host, then goes through the table
 * menu to the invite button.
 */
import type { World } from '../harness/World';
import { show as openTable } from './ludraTable';

export const at = 0.8;

/** An Instant Games player asks his friends to his table. */
export async function show(app: World): Promise<void> {
  const friend = (name: string) => ({ getID: () => name, getName: () => name, getPhoto: () => '' });
  const friends = ['Budi', 'Sari Dewi', 'Rizky Pratama', 'Lestari', 'Agus'].map(friend);
  const player = { getName: () => 'Budi', getPhoto: () => '', getConnectedPlayersAsync: async () => friends };
  // Added before the table opens, and merged into the existing host so that its other members
  // stay.
  Object.assign(app.host, { instantGames: { getEntryPointData: () => undefined, player } });
  await openTable(app);
  await app.run(1);
  await app.tap('room_menu_btn');
  await app.run(0.5);
  await app.tap('btn_invite');
}
