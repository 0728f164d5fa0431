/*
 * Enters a Ludra table, pulls out the slot machine and taps its help button once it has had time
 * to open.
 */
import { director } from '../../src/engine';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

export const at = 0.6;

/** What the slot machine pays. */
export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  await toTable(app, 'ludra', { chips: 128_500_000 });
  await app.tap('slot_push');
  await app.run(0.5);
  await app.tap('slot_help');
}
