/*
 * Plays at a double table until a pass bubble shows, laying own tiles whenever some fit.
 */
import { g } from '../../src/core/context';
import { director } from '../../src/engine';
import { tableTypes } from '../../src/protocol/gameFacts';
import { layTile, playableTiles } from '../harness/ludraPlayer';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

export const at = 0.4;

/** Somebody at a double table has no tile that fits. */
export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  // Set before toTable, so the choice is in place when the table is joined.
  g._ludraTableType = tableTypes.LUDRA_DOUBLE;
  await toTable(app, 'ludra', { player: { name: 'Budi', gender: 'm' }, chips: 128_500_000 });
  while (!app.visible('pass_bubble')) {
    if (!g.ui.window.getIsInside() && playableTiles(app).length > 0) await layTile(app);
    // Lets time pass even when nothing was laid, so the others can move.
    await app.run(0.1);
  }
}
