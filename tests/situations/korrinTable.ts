/*
 * Joins a Korrin table and waits, for at most 60, until g.ui.window no longer reports the player
 * as inside.
 */
import { g } from '../../src/core/context';
import { director } from '../../src/engine';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

export const at = 0.5;

/** The first own turn. */
export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  await toTable(app, 'korrin', { player: { name: 'Budi', gender: 'm' }, chips: 128_500_000 });
  await app.until(() => !g.ui.window.getIsInside(), 60);
}
