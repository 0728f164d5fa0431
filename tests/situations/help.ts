import { g } from '../../src/core/context';
import type { SceneName } from '../../src/core/games';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 0.6;

/** The rules as they are read at a table, or in the lobby. */
export async function openHelp(app: World, scene: SceneName = 'Lobby'): Promise<void> {
  await openLobby(app, {});
  g.curScene = scene;
  g.ui.showWindow('HelpView');
  await app.appears('right_list_view/content');
  await app.run(0.3);
}

export const show = (app: World): Promise<void> => openHelp(app);
