import { g } from '../../src/core/context';
import { type GameKey, games } from '../../src/core/games';
import { director } from '../../src/engine';
import { TableRoom } from '../../src/table/TableRoom';
import type { World } from '../../tests/harness/World';

/** Back to the lobby, if he is at a table, and on to one of this game. */
export async function toNextTable(app: World, game: GameKey): Promise<void> {
  director.root.componentInTree(TableRoom)?.doReturn();
  await app.until(() => director.sceneName === 'Lobby');
  await app.run(1);
  g[`${game}TableInfo`].playNow();
  await app.until(() => director.sceneName === games[game].scene);
}
