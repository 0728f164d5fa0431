/*
 * Searches for a player by id from the second tab of the friends window and waits for his card.
 */
import { EditBox } from '../../src/engine';
import type { World } from '../harness/World';
import { show as showFriends } from './friends';

export const at = 1;

/** Somebody was found by his id. */
export async function show(app: World): Promise<void> {
  await showFriends(app);
  await app.tap('tab1');
  app.find('id_box').component(EditBox).text = '100010';
  await app.tap('btn_search');
  await app.appears('person_card');
}
