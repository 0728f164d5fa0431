import type { World } from '../harness/World';
import * as ludraMid from './ludraMid';

export const at = 3.2;

/** Beside a hand of dominoes the reels turn; the left one stands. */
export async function show(app: World): Promise<void> {
  await ludraMid.show(app);
  await app.tap('slot_push');
  await app.run(0.5);
  await app.tap('shake');
}
