/*
 * Opens the ranking from the lobby and waits for its first row to appear.
 */
import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1;

/** The richest players. */
export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  g.ui.showWindow('RankView');
  await app.appears('RankItem');
}
