import type { World } from '../harness/World';
import { show as showMid } from './ludraMid';

export const at = 0.5;

/** The player has let his time run out: the server plays for him. */
export async function show(app: World): Promise<void> {
  await showMid(app);
  await app.appears('trust_bg', 30);
}
