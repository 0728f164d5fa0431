/*
 * Opens the profit window with fixed figures instead of a played evening.
 */
import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1;

/** Back from a good evening at a table. */
export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  await app.run(0.5);
  // The clock counts in milliseconds, the window is given seconds.
  const time = app.clock.now() / 1000;
  g.ui.showWindow('LudraAppProfitView', {
    winChips: 12_480_000,
    playCount: 27,
    playTime: 3725,
    time,
  });
  await app.appears('LudraAppProfitView');
}
