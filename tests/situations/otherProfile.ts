import type { World } from '../harness/World';
import { show as showFriends } from './friends';

export const at = 1;

/** A friend, above the list of all. */
export async function show(app: World): Promise<void> {
  await showFriends(app);
  await app.tap('FriendItem/avatar');
  await app.reads('Hapus teman');
}
