import { expect } from 'vitest';
import type { GameTable } from '../../server/tables/GameTable';
import type { TableGame } from '../../server/tables/TableGame';
import { g } from '../../src/core/context';
import { type GameDescription, gameOfScene, games, loginResponseOf } from '../../src/core/games';
import { director } from '../../src/engine';
import type { World } from './World';

/** Where the operator has the own player, of all tables. */
function tablesOf(app: World): GameTable[] {
  const { tables } = app.operator.world;
  return Object.values(games).flatMap(({ serverKey }) => {
    const table = (tables.game(serverKey) as TableGame).tableOf(g.user.uid);
    return table ? [table] : [];
  });
}

/** The player is in a lobby or at a table that lives, and where he sees himself is where the operator has him. */
export function expectLife(app: World, after = ''): void {
  const game = gameOfScene(g.curScene);
  const seen = {
    scene: director.sceneName,
    isCovered: g.ui.sceneLoading !== undefined,
    isSwitching: g.tableRoad.isSwitchingTable,
    wish: Reflect.get(g.tableRoad, 'wish'),
    tables: tablesOf(app).map(({ tid }) => tid),
  };
  expect(seen, after).toEqual({
    scene: game?.scene ?? 'Lobby',
    isCovered: false,
    isSwitching: false,
    wish: undefined,
    tables: game ? [loginResponseOf(game)!.tid] : [],
  });
  if (game) expectSamePeople(app, game);
}

function expectSamePeople(app: World, game: GameDescription): void {
  const [table] = tablesOf(app);
  expect(table!.members.get(g.user.uid)!.link, 'the operator has lost him').toBeDefined();
  const { sitDownPlayers } = loginResponseOf(game) as { sitDownPlayers?: { uid: number }[] };
  const known = table!.seated.map(({ account }) => account.uid);
  if (game.serverKey === 'korrinHundred' || game.serverKey === 'hundredHilo') return;
  expect(sitDownPlayers!.map(({ uid }) => uid).sort(), 'who sits here').toEqual(known.sort());
}
