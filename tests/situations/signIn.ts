/*
 * Signs in on two days running, moving the clock on by 24 hours after each claim, so the window
 * opens on day 3.
 */
import { claimSignIn, signInPlayer } from '../../src/activities/signIn/signInRequests';
import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1;

/** On the third day of a week. */
export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  for (const day of [1, 2]) {
    claimSignIn.send({ ...signInPlayer(), day });
    await app.run(1);
    app.clock.advance(24 * 3600 * 1000);
  }
  // A prize of the claims may still cover the screen.
  await app.until(() => !app.visible('PrizeView'), 20);
  g.ui.showWindow('SignInView');
}
