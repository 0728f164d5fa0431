/*
 * Enters a Ludra table from the login scene and stops as soon as the start animation's node
 * appears, waiting at most 30.
 */
import { director } from '../../src/engine';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

export const at = 1;

/** The first hand begins. */
export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  await toTable(app, 'ludra', { player: { name: 'Budi', gender: 'm' }, chips: 128_500_000 });
  await app.appears('start_anim_node', 30);
}
