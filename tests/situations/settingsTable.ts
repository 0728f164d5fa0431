/*
 * Opens the settings over a dealt Ludra table rather than the lobby.
 */
import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { show as showTable } from './ludraDeal';

export const at = 1;

export async function show(app: World): Promise<void> {
  await showTable(app);
  g.ui.showWindow('SettingView');
}
