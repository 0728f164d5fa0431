/*
 * Opens the limited offer for a player who has lost five hands.
 */
import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1.5;

/** The limited offer has begun. */
export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  for (let hand = 0; hand < 5; hand++)
    app.operator.world.accounts.noteHand(g.user.uid, { gameType: 'zq', hasWon: false, won: 0 });
  await app.run(2);
  g.ui.showWindow('FlashFadaView');
}
