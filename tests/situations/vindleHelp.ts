import type { World } from '../harness/World';
import { atTable } from './vindleTable';

export const at = 0.6;

/** What is paid for what. */
export async function show(app: World): Promise<void> {
  await openHelp(app);
}

export async function openHelp(app: World): Promise<void> {
  await atTable(app);
  await app.tap('room_menu_btn');
  await app.tap('room_card_help_btn');
}
