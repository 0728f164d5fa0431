/*
 * Opens the shop from the lobby, with the red dot of the payment history set beforehand.
 */
import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 0.6;

export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  g.user.redDot.payHistory = 1;
  await app.run(2);
  g.ui.showWindow('FadaView');
  await app.appears('FadaItem');
}
