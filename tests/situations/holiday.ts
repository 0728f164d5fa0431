import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { playSomeHands } from './tasks';

export const at = 1;

/** The feast's treasure boxes for somebody who has found food at the tables. */
export async function show(app: World): Promise<void> {
  await playSomeHands(app, 16);
  g.ui.showWindow('LesserBairamView');
  await app.appears('LesserBairamTreasureBox7');
}
