import type { World } from '../harness/World';
import { show as play } from './orvelPlay';

export const at = 0.6;

/** What the hands are called, best first. */
export async function show(app: World): Promise<void> {
  await play(app);
  await app.tap('btn_fold');
  await app.tap('room_menu_btn');
  await app.run(0.5);
  await app.tap('room_card_help_btn');
}
