import type { World } from '../harness/World';
import { show as showStanding } from './ludraStanding';

export const at = 0.5;

/** What the chest of the table hides. */
export async function show(app: World): Promise<void> {
  await showStanding(app);
  await app.tap('TreasureBox');
}
