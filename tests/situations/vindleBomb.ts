import type { World } from '../harness/World';
import { endHand } from './vindleShowdown';

export const at = 2.4;

/** Somebody's throw let the next player get rid of all his cards. */
export async function show(app: World): Promise<void> {
  await endHand(app, 0, { openUid: 0, followDrawUid: 903, gameoverType: 2 });
}
