/*
 * Enters an Orvel table from the login scene and waits, up to 90, for the fold button, which marks
 * the own turn.
 */
import { director } from '../../src/engine';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

export const at = 0.5;

/** A hand from its start, against bots. */
export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  await toTable(app, 'orvel', { player: { name: 'Budi', gender: 'm' }, chips: 128_500_000 });
  await app.until(() => app.visible('btn_fold'), 90);
}
