/*
 * Shows the invitation reward window over a lobby, with the message text and the prize of 500,000
 * chips handed in directly.
 */
import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1;

export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  await app.run(2);
  const data = { userType: 1, name: 'Sari Dewi', prize: { chips: 500_000 }, mailId: 7 };
  const text = 'Teman <color=#b8480b>Sari Dewi</color> terima undangan anda masuk dalam permainan';
  g.ui.showWindow('AcceptInviteReward', { text, data });
}
