/*
 * Opens NewFeedBackView over the lobby; the feedback situation goes on from here.
 */
import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1;

/** Answers to what players ask most. */
export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  await app.run(1);
  g.ui.showWindow('NewFeedBackView');
}
