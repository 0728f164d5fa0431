import { director } from '../../src/engine';
import type { World } from '../harness/World';
import { show as showFriends } from './friends';

export const at = 4;

/** The player has followed a friend to his table. */
export async function show(app: World): Promise<void> {
  await showFriends(app);
  await app.tap('btn_follow');
  await app.until(() => director.sceneName !== 'Lobby');
}
