import { g } from '../../src/core/context';
import { type GameKey, games } from '../../src/core/games';
import { director } from '../../src/engine';
import { type Arrival, toLobby } from './toLobby';
import type { World } from './World';

/** From the login scene to a seat at any table of a game, by quick play. */
export async function toTable(app: World, game: GameKey, arrival?: Arrival): Promise<void> {
  await toLobby(app, arrival);
  await app.run(2);
  g[`${game}TableInfo`].playNow();
  await app.until(() => director.sceneName === games[game].scene);
}
