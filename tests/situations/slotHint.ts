/*
 * Enters a Korrin table and touches nothing, so that whatever greets the player stays.
 */
import { director } from '../../src/engine';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

export const at = 0.8;

/** The first table of the day. */
export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  await toTable(app, 'korrin', { chips: 128_500_000 });
}
