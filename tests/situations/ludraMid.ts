import { director } from '../../src/engine';
import { layTile, waitForTurn } from '../harness/ludraPlayer';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

export const at = 0.3;

/** In the middle of a hand, with the own tile over the table. */
export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  await toTable(app, 'ludra', { player: { name: 'Budi', gender: 'm' }, chips: 128_500_000 });
  for (let turn = 0; turn < 3; turn++) {
    if (await waitForTurn(app)) await layTile(app);
  }
  await waitForTurn(app);
}
