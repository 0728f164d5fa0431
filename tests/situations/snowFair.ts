import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 1;

/** The booth of the snow fair, open for everybody to see what is to be won. */
export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  g.ui.showWindow('ChristmasPreView');
  await app.appears('btn_ball1');
}
