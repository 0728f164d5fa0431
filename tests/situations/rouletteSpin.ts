/*
 * Opens the wheel as roulette does and presses its button after a pause.
 */
import type { World } from '../harness/World';
import * as roulette from './roulette';

export const at = 2.6;

/** The lucky wheel turns. */
export async function show(app: World): Promise<void> {
  await roulette.show(app);
  await app.run(1);
  await app.tap('go_button');
}
