import type { World } from '../harness/World';
import { openHelp } from './vindleHelp';

export const at = 0.6;

/** How the game goes; the special hands have been opened. */
export async function show(app: World): Promise<void> {
  await openHelp(app);
  await app.run(0.5);
  await app.tap('tab1');
  await app.tap('VindlePlayRuleItem');
}
