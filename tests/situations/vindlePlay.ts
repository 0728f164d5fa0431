import { director } from '../../src/engine';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

export const at = 12;

/** A real table, from the door on. */
export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  await toTable(app, 'vindle', { player: { name: 'Budi', gender: 'm' }, chips: 100_000_000 });
}
