/*
 * Gives the player a record of hands before opening the own profile.
 */
import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1;

export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  await app.run(2);
  const note = (hand: object) => app.operator.world.accounts.noteHand(g.user.uid, { gameType: 'zq', ...hand } as never);
  // Hands 0, 3, 6 and so on are lost: 13 of 38, leaving 25 won. The odds cycle from 2 to 5.
  for (let i = 0; i < 38; i++) note({ hasWon: i % 3 > 0, won: 4_000_000, endOdds: 2 + (i % 4) });
  g.ui.showWindow('LudraAppProfileView', { uid: g.user.uid });
}
