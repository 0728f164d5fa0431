/*
 * Sends the player between lobby and tables and interrupts him at awkward moments, to prove that
 * each journey ends where it should. The core is expectEveryEnd: for each kind of break and each
 * moment it goes to the starting place, begins the journey, lets the break happen, waits, and
 * compares the scene. The scene tells where he is, the login response at which table, and
 * expectLife whether the place still works. The later tests take up single cases: competing
 * wishes, a called-off one, missing code, a restart and a lost seat.
 */
import { beforeEach, expect, it } from 'vitest';
import { roomsOf } from '../../server/rooms';
import { g } from '../../src/core/context';
import { LobbyBeanEvent } from '../../src/core/events';
import { type GameKey, games, loginResponseOf } from '../../src/core/games';
import { director } from '../../src/engine';
import { enterTable } from '../../src/shell/enterTable';
import { TableRoom } from '../../src/table/TableRoom';
import { expectLife } from '../harness/expectLife';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

let app: World;

const keys = Object.keys(games) as GameKey[];
/**
 * Looks up the table's room each time, since every arrival may bring a new one.
 */
const tableOnScreen = () => app.find('Canvas').component(TableRoom as never) as TableRoom;

/**
 * The two kinds differ in how the loss is set: cut() breaks the connection, while a 'dead' line
 * falls silent. Both end with the same restore().
 */
async function lose(seconds: number, line: 'cut' | 'dead' = 'cut'): Promise<void> {
  if (line === 'cut') app.host.cut();
  else app.host.line = 'dead';
  await app.wait(seconds);
  app.host.restore();
}

/** What comes between a wish and its end, and where the player is after it if he isn't where he wanted to go. */
const breaks: [string, () => Promise<void> | void, 'lobby'?][] = [
  ['nothing', () => {}],
  ['a moment without a line', () => lose(0.5)],
  ['five seconds without a line', () => lose(5)],
  ['a line that falls silent', () => lose(20, 'dead')],
  ['a look at another app', () => app.lookAway(8)],
  ['a change of mind', () => g.eventCenter.emit(LobbyBeanEvent.EVT_QUIT_TO_LOBBY), 'lobby'],
];

/** Seconds after the wish: the link is asked for, open, he has logged in, is let in. */
const MOMENTS = [0, 0.05, 0.09, 0.3];

/**
 * Does nothing but wait if the player is there already, so the runs can follow each other in one
 * app without a needless journey. The closing second lets the scene settle before the next wish.
 */
async function arriveAt(place: 'lobby' | GameKey): Promise<void> {
  const scene = place === 'lobby' ? 'Lobby' : games[place].scene;
  if (director.sceneName !== scene && place === 'lobby') g.eventCenter.emit(LobbyBeanEvent.EVT_QUIT_TO_LOBBY);
  else if (place !== 'lobby' && director.sceneName !== scene) g[`${place}TableInfo`].playNow();
  await app.until(() => director.sceneName === scene);
  await app.wait(1);
}

async function expectEveryEnd(from: 'lobby' | GameKey, to: 'lobby' | GameKey, begin: () => void): Promise<void> {
  for (const [name, happen, otherEnd] of breaks) {
    // The journey without a break runs once and the five breaks at four moments each, which makes
    // 21 journeys for each call.
    for (const moment of name === 'nothing' ? [0] : MOMENTS) {
      await arriveAt(from);
      begin();
      // At moment 0 no time passes, so the break strikes right after the wish, before anything
      // could be sent or answered.
      if (moment) await app.run(moment);
      await happen();
      await app.wait(8);
      // A change of mind leads to the lobby wherever the journey was going; every other break
      // leaves the destination as it was.
      const end = otherEnd ?? to;
      const what = `${name} after ${moment} s`;
      expect(director.sceneName, what).toBe(end === 'lobby' ? 'Lobby' : games[end].scene);
      // a table that has lost him keeps his place for a while
      if (end !== 'lobby' || !name.includes('line')) expectLife(app, what);
    }
  }
}

beforeEach(async () => {
  app = await startApp();
  await toLobby(app, { chips: 900_000_000 });
  await app.wait(3);
});

it.each(keys)('the way to a table of %s ends there, whatever comes between', (game) =>
  expectEveryEnd('lobby', game, () => g[`${game}TableInfo`].playNow()),
);

it.each(keys)('the way out of %s ends in the lobby, and who has a line is heard', (game) =>
  expectEveryEnd(game, 'lobby', () => tableOnScreen().doReturn()),
);

it.each(['ludra', 'korrin', 'orvel', 'vindle'] as const)(
  'from one table of %s the way leads to another',
  async (game) => {
    // The class is read at each call, because the login response is replaced with every table.
    const change = () => g.tableRoad.changeTable({ classId: loginResponseOf(games[game])!.classId, autoSit: 1 });
    await arriveAt(game);
    const { tid } = loginResponseOf(games[game])!;
    change();
    await app.wait(2);
    // One undisturbed change comes first: the scene is the same at both tables, so only the table
    // id can show that he has moved.
    expect(loginResponseOf(games[game])!.tid).not.toBe(tid);
    await expectEveryEnd(game, game, change);
  },
);

it.each(['ludra', 'korrin', 'orvel'] as const)('whoever looks on at %s stays there without a chair', async (game) => {
  const { classId } = roomsOf(games[game].serverKey)[0]!;
  enterTable(game, { classId, autoSit: 0, systemSelect: 1 });
  await app.until(() => director.sceneName === games[game].scene);
  await app.wait(3);
  const { tid } = loginResponseOf(games[game])!;
  // The change of mind is left out, as it would rightly take him away. The other five happen four
  // times each in the same visit.
  for (const [what, happen] of breaks.filter(([, , otherEnd]) => !otherEnd)) {
    // also between two hands
    for (let times = 0; times < 4; times++) {
      await happen();
      await app.wait(8);
      expect(director.sceneName, what).toBe(games[game].scene);
      // The same id after the break means that he came back to his own table and wasn't placed at
      // another.
      expect(loginResponseOf(games[game])!.tid, what).toBe(tid);
      expect(g.isSelfSit, what).toBe(false);
      expectLife(app, what);
    }
  }
});

it('a newer wish ends the older one', async () => {
  // All wishes are made at once, without waiting. The last key of games must win, so the expected
  // scene depends on the order of that list.
  for (const game of keys) g[`${game}TableInfo`].playNow();
  await app.wait(5);
  expect(director.sceneName).toBe('DiceHundred');
  expectLife(app);
});

it('a called-off wish is over, also when the line comes back', async () => {
  app.host.line = 'dead';
  g.ludraTableInfo.playNow();
  await app.wait(11);
  await app.tap('SceneLoading/btn_close');
  app.host.restore();
  // Twenty seconds with a working line give the abandoned wish time to come through, if it were
  // still alive.
  await app.wait(20);
  expect(director.sceneName).toBe('Lobby');
  expectLife(app);
});

it('a table whose code can’t be fetched leads back to the lobby with a word, and gives up the seat', async () => {
  const { preloadScene } = director;
  // Reports at once that the scene could not be loaded, while the operator has a seat ready for
  // him.
  director.preloadScene = (_name, done) => done?.(false);
  g.korrinTableInfo.playNow();
  await app.reads(g.lang.getContent('common.badNetworkForLoging'));
  // The director is shared, so its own method is put back before the app goes on.
  director.preloadScene = preloadScene;
  await app.wait(2);
  expectLife(app);
});

it.each(keys)('after a restart of the operator who sat at %s is asked to sign in again', async (game) => {
  await arriveAt(game);
  app.restartOperator();
  await app.until(() => director.sceneName === 'Lobby', 20);
  // He is already in the lobby when the question appears; confirming it leads to the login scene.
  await app.until(() => app.visible('btn_green'), 20);
  await app.run(0.5);
  await app.tap('btn_green');
  await app.until(() => director.sceneName === 'Login');
});

it('a refused change of table leads to the lobby, which says why', async () => {
  await arriveAt('orvel');
  // No room has this class, so the operator refuses after the player has given up his table.
  g.tableRoad.changeTable({ classId: 1, autoSit: 1 });
  await app.reads('Ruangan yang anda cari tidak ada');
  await app.wait(2);
  expect(director.sceneName).toBe('Lobby');
  expectLife(app);
});

it.each(['korrin', 'vindle'] as const)(
  'who comes back to %s when his place is gone reads why he is in the lobby',
  async (game) => {
    // The second pass asks for a table again one second before the line breaks, so the loss meets
    // a journey that has barely ended.
    for (const hasJustChangedTables of [false, true]) {
      await arriveAt(game);
      if (hasJustChangedTables) {
        g[`${game}TableInfo`].playNow();
        await app.run(1);
      }
      // Two hundred seconds are longer than the place is kept, unlike the short breaks above,
      // after which he finds his seat again.
      await lose(200);
      await app.reads('Putus koneksi', 20);
      await app.until(() => director.sceneName === 'Lobby');
    }
  },
);

it('why a table has sent him away isn’t told any more when he has been at another', async () => {
  await arriveAt('lobby');
  // Sets by hand the mark that vindle leaves when it sends somebody away. The visit to ludra must
  // clear it before the lobby can tell of it.
  g.vindleNotEnoughChipsKicked = 25_000_000;
  await arriveAt('ludra');
  await arriveAt('lobby');
  await app.run(2);
  expect(app.texts().join()).not.toContain('Chip Anda kurang dari');
});
