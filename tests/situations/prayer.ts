import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { playSomeHands } from './tasks';

export const at = 1;

/** The prayer draw after an evening at the tables. */
export async function show(app: World, hands = 130): Promise<void> {
  await playSomeHands(app, hands);
  g.ui.showWindow('HajraView');
  await app.appears('HajraItem');
}
