/*
 * Continues the playDraw situation by pressing the run button after a pause.
 */
import type { World } from '../harness/World';
import * as playDraw from './playDraw';

export const at = 2;

export async function show(app: World): Promise<void> {
  await playDraw.show(app);
  await app.run(1);
  await app.tap('btn_run');
}
