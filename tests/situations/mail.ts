/*
 * Opens the mail window on type 2 in the lobby. The friend list is requested first and given a
 * moment, so its answer can arrive before the window opens.
 */
import { g } from '../../src/core/context';
import { friendList } from '../../src/shell/people/friendRequests';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1;

/** Letters of the operator and of a friend. */
export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  friendList.send({ new: 1 });
  await app.run(0.2);
  g.ui.showWindow('MailView', { type: 2 });
  await app.appears('MailItem');
}
