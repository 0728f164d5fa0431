import { director } from '../../src/engine';
import { layTile, waitForTurn } from '../harness/ludraPlayer';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

export const at = 0.9;

/** A hand ends; the winner is paid four seconds later. */
export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  await toTable(app, 'ludra', { player: { name: 'Budi', gender: 'm' }, chips: 128_500_000 });
  while (await waitForTurn(app)) await layTile(app);
}
