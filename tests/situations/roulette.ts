import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1;

/** The lucky wheel with a turn left. */
export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  await app.run(1);
  g.ui.showWindow('RouletteView');
}
