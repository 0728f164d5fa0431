import type { World } from '../harness/World';
import { endHand } from './vindleShowdown';

export const at = 1.2;

/** Somebody else has won. */
export async function show(app: World): Promise<void> {
  await endHand(app, 2);
  await app.until(() => app.visible('VindleResultView'), 20);
}
