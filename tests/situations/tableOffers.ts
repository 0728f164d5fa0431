import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import * as ludraMid from './ludraMid';

export const at = 1;

/** Everything that can stand at the edge of a table does. */
export async function show(app: World): Promise<void> {
  await ludraMid.show(app);
  for (let hand = 0; hand < 5; hand++)
    app.operator.world.accounts.noteHand(g.user.uid, { gameType: 'zq', hasWon: false, won: 0 });
}
