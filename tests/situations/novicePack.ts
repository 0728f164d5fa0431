/*
 * Claims the reward of day 1, lets that play out, then moves the clock on by 24 hours and opens
 * the pack.
 */
import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1;

/** On the second day. */
export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  await app.run(2);
  g.http.post('novice_pack/reward', { day: 1 });
  await app.run(8);
  app.clock.advance(24 * 3600 * 1000);
  g.ui.showWindow('NovicePack');
  await app.appears('NovicePackageItem');
}
