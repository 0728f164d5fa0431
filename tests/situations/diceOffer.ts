import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import * as diceBets from './diceBets';

export const at = 1;

/** The limited offer beside a table that is full. */
export async function show(app: World): Promise<void> {
  await diceBets.show(app);
  for (let hand = 0; hand < 5; hand++)
    app.operator.world.accounts.noteHand(g.user.uid, { gameType: 'zq', hasWon: false, won: 0 });
}
