/*
 * Lets 70 pass in the lobby before opening the timed chest, then presses its award button.
 */
import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 0.9;

/** The timed chest's reels roll. */
export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  await app.run(70);
  g.ui.showWindow('TimedAwardView');
  await app.run(1);
  await app.tap('btn_award');
}
