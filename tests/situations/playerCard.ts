/*
 * Taps the first numbered seat at a dealt Ludra table.
 */
import type { World } from '../harness/World';
import { show as showTable } from './ludraDeal';

export const at = 0.8;

export async function show(app: World): Promise<void> {
  await showTable(app);
  await app.tap('seat1');
}
