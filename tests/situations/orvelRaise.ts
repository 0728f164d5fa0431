/*
 * Opens the raise slider on the own turn and drags its knob by 120 after a short pause.
 */
import type { World } from '../harness/World';
import { show as play } from './orvelPlay';

export const at = 0.9;

/** The slider over the table. */
export async function show(app: World): Promise<void> {
  await play(app);
  await app.tap('btn_raise');
  await app.run(0.3);
  await app.drag('knob', 0, 120);
}
