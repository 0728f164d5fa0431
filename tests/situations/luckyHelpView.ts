/*
 * Opens the help window of the lucky draw above the already drawn week.
 */
import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import * as drawn from './luckyDrawn';

export const at = 1;

export async function show(app: World): Promise<void> {
  await drawn.show(app);
  await app.run(1);
  g.ui.showWindow('LuckyFadaHelpView', { isParentShow: true });
}
