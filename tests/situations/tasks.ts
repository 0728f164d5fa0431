import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1;

/** Some hands of Ludra lie behind the player, three of them won. */
export async function playSomeHands(app: World, hands = 6): Promise<void> {
  await openLobby(app, {});
  const { accounts } = app.operator.world;
  for (let hand = 0; hand < hands; hand++)
    accounts.noteHand(g.user.uid, { gameType: 'zq', hasWon: hand < 3, won: 1000 });
  await app.run(1);
}

export async function show(app: World): Promise<void> {
  await playSomeHands(app);
  g.ui.showWindow('NewTaskView');
}
