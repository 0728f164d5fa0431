import type { World } from '../harness/World';
import { show as play } from './orvelPlay';

export const at = 0.6;

/** The menu over the own turn. */
export async function show(app: World): Promise<void> {
  await play(app);
  await app.tap('room_menu_btn');
}
