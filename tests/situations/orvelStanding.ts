/*
 * Folds first, then leaves the seat through the room menu, with pauses for the table and the menu
 * to settle.
 */
import type { World } from '../harness/World';
import { show as play } from './orvelPlay';

export const at = 1.5;

/** Looking on, with free chairs. */
export async function show(app: World): Promise<void> {
  await play(app);
  await app.tap('btn_fold');
  await app.run(1);
  await app.tap('room_menu_btn');
  await app.run(0.5);
  await app.tap('btn_stand');
}
