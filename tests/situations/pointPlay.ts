/*
 * Records hands directly in the operator's accounts, then opens the ranking.
 */
import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1.5;

/** The ranking of the week, two days old. */
export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  await app.run(1);
  // Every third hand is won, beginning with hand 0: 8 of the 24.
  for (let hand = 0; hand < 24; hand++)
    app.operator.world.accounts.noteHand(g.user.uid, { gameType: 'zq', hasWon: hand % 3 === 0, won: 0 });
  g.ui.showWindow('PointPlayView');
}
