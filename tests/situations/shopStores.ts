import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 0.6;

/** As an Android phone sees it, whose own store stands first. */
export async function show(app: World): Promise<void> {
  await openLobby(app, {});
  await app.run(2);
  app.host.system = 'android';
  g.ui.showWindow('FadaView');
  await app.appears('FadaItem');
}
