/*
 * Drives the app with random, hasty actions between lobby and tables while the line breaks, slows
 * down and recovers, then checks that the player ends in a usable place. Each numbered run draws
 * its actions and pauses from a seeded generator, so the same number gives the same choices. After
 * the last step the line is repaired and the dialogs are answered before anything is judged.
 */
import { expect, it } from 'vitest';
import { roomsOf } from '../../server/rooms';
import { g } from '../../src/core/context';
import { LobbyBeanEvent } from '../../src/core/events';
import { type GameKey, gameOfScene, games } from '../../src/core/games';
import { pick, type Random, randomInt, seededRandom } from '../../src/shared/random';
import { enterTable } from '../../src/shell/enterTable';
import { TableRoom } from '../../src/table/TableRoom';
import { TableScene } from '../../src/table/TableScene';
import { expectLife } from '../harness/expectLife';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

const STEPS = 20;
const keys = Object.keys(games) as GameKey[];
const listed = ['ludra', 'korrin', 'orvel', 'vindle'] as const;

/** The table on the screen, as far as a finger reaches it. */
function table(app: World): TableRoom | undefined {
  // While a scene is loading, curScene may already name a game whose Canvas cannot be used yet.
  const isReady = gameOfScene(g.curScene) && !g.ui.sceneLoading;
  return isReady ? (app.find('Canvas').component(TableRoom as never) as TableRoom) : undefined;
}

const answer = async (app: World, button: string) => {
  // The button can vanish or be covered between the check and the tap, so a failed tap is no
  // failure of the test.
  if (app.visible(button)) await app.tap(button).catch(() => {});
};

/** What somebody does who has no patience and a bad line. */
function whims(app: World, random: Random): (() => unknown)[] {
  // The scene is checked when the action runs, not when the list is built, because earlier actions
  // may have moved the player.
  const inLobby = (go: () => void) => () => {
    if (g.curScene === 'Lobby' && !g.ui.sceneLoading) go();
  };
  const play = () => g[`${pick(keys, random)}TableInfo`].playNow();
  const change = () => {
    const scene = table(app);
    if (scene instanceof TableScene) scene.onSwitchTableClick();
  };
  const chooseRoom = () => {
    const game = pick(listed, random);
    const { classId } = pick(roomsOf(games[game].serverKey), random);
    enterTable(game, { classId, autoSit: randomInt(0, 1, random), systemSelect: 1 });
  };
  // Each entry is equally likely, so an entry listed twice comes up twice as often: restoring has
  // two, cutting and the dead line one each.
  return [
    inLobby(play),
    inLobby(play),
    inLobby(() => [play(), play()]),
    inLobby(chooseRoom),
    () => g.tableRoad.callOff(),
    change,
    async () => [change(), await app.run(random() * 0.2), change()],
    () => table(app)?.onReturnClick(),
    () => answer(app, 'btn_green'),
    () => answer(app, 'btn_red'),
    () => app.host.cut(),
    () => app.restartOperator(),
    () => {
      app.host.line = 'dead';
    },
    () => app.host.restore(),
    () => app.host.restore(),
    () => app.lookAway(pick([1, 7, 70, 320], random), pick([0, 2, Infinity], random)),
    () => {
      app.host.latency = pick([20, 100, 400, 1500], random);
    },
    () => g.user.uid && g.eventCenter.emit(LobbyBeanEvent.EVT_LOGOUT),
    () => app.wait(randomInt(1, 20, random)),
  ];
}

it.each(Array.from({ length: 15 }, (_, i) => i))(
  'whatever somebody restless does, he ends where life is (%i)',
  async (seed) => {
    const random = seededRandom(seed);
    const app = await startApp();
    await toLobby(app, { chips: 900_000_000 });
    await app.wait(3);
    const all = whims(app, random);
    for (let step = 0; step < STEPS; step++) {
      await pick(all, random)();
      // A pause of 0 lets the next action start while the previous one is still under way.
      await app.run(pick([0, 0.05, 0.1, 0.3, 1, 3], random));
    }
    app.host.restore();
    app.host.latency = 20;
    // At least 50 seconds to settle. Dialogs are answered in each round, and guest_button signs in
    // again if a logout came last.
    for (let rest = 0; rest < 25; rest++) {
      await app.wait(2);
      for (const button of ['btn_red', 'btn_green', 'guest_button']) await answer(app, button);
    }
    expectLife(app);
    const { chips } = app.operator.world.accounts.byUid(g.user.uid)!;
    // Compared only in the lobby; at a table the run relies on expectLife alone.
    if (g.curScene === 'Lobby') expect(g.user.chips).toBe(chips);
  },
);
