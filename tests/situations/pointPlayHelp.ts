/*
 * Opens the ranking as pointPlay does, lets it settle and taps its help button.
 */
import type { World } from '../harness/World';
import * as pointPlay from './pointPlay';

export const at = 1.5;

/** How the ranking works. */
export async function show(app: World): Promise<void> {
  await pointPlay.show(app);
  await app.run(1.5);
  await app.tap('help_btn');
}
