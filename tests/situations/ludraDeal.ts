import { g } from '../../src/core/context';
import { director } from '../../src/engine';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

export const at = 2.5;

/** The first hand begins: tiles are mixed for two seconds, then dealt. */
export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  await toTable(app, 'ludra', { player: { name: 'Budi', gender: 'm' }, chips: 128_500_000 });
  await app.until(() => g.ludraLoginResponse !== undefined && app.visible('start_anim_node'), 30);
}
