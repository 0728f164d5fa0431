import type { World } from '../harness/World';
import { show as showStanding } from './ludraStanding';

export const at = 0.5;

/** The menu of the table hangs from its edge. */
export async function show(app: World): Promise<void> {
  await showStanding(app);
  await app.tap('room_menu_btn');
}
