/*
 * Opens the quick top-up window over a Ludra table, entered with the default player and chips, and
 * waits until its total is there.
 */
import { g } from '../../src/core/context';
import { director } from '../../src/engine';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

export const at = 1;

export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  await toTable(app, 'ludra');
  await app.run(1);
  g.ui.showWindow('QuickFadaView');
  await app.appears('total_chips');
}
