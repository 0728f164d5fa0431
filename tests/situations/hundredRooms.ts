/*
 * Opens the lobby with 1,000,000 chips, taps the hundred-table list button and waits until
 * g.enterGameFrom says 'hundredTablelist'.
 */
import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1.5;

export async function show(app: World): Promise<void> {
  await openLobby(app, {}, 1_000_000);
  await app.run(2);
  await app.tap('hundred_table_list_btn');
  await app.until(() => g.enterGameFrom === 'hundredTablelist');
}
