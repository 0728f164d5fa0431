/*
 * Plays the opening of a Ludra hand with a very rich player.
 */
import { g } from '../../src/core/context';
import { director } from '../../src/engine';
import { layTile, waitForTurn } from '../harness/ludraPlayer';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';
export const at = 0.5;
export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  await toTable(app, 'ludra', { player: { name: 'Budi', gender: 'm' }, chips: 987_654_321_987 });
  // Up to four tiles are laid; when waitForTurn reports no turn, that round passes without one.
  for (let i = 0; i < 4; i++) if (await waitForTurn(app)) await layTile(app);
}
