/*
 * Drives the lobby by its buttons and checks which game they lead to, which rooms the lists show
 * and what the search for a table answers. `arrive` brings a player there and listens to the enter
 * event of each game. What it hears is collected in `entered`, so most tests can look at the
 * record meant for a table without judging the table itself. The list is emptied before each test,
 * and the answers of the server to the lists and the search are replaced where a test needs a
 * refusal or a fixed room.
 */
import { beforeEach, expect, test } from 'vitest';
import { roomOf } from '../../server/rooms';
import { g } from '../../src/core/context';
import { games, loginResponseOf } from '../../src/core/games';
import type { EnterRecord } from '../../src/core/records';
import type { UserRecord } from '../../src/core/user/UserRecord';
import { EditBox, touchInput } from '../../src/engine';
import { formatBigInt } from '../../src/shared/amounts';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

let entered: [game: string, record: EnterRecord][];

beforeEach(() => {
  entered = [];
});

/** At the first moment of the lobby, with an ear for the way to the tables. */
async function arrive(edition = 'ludra', player: Partial<UserRecord> = {}): Promise<World> {
  const app = await startApp({ query: `edition=${edition}` });
  await toLobby(app, { player });
  // Listening to the whole table of games, and not just to the one expected, lets a wrong game
  // show up under its own key.
  for (const [key, { enterEvent }] of Object.entries(games))
    g.eventCenter.on(enterEvent, (record: EnterRecord) => void entered.push([key, record]), app);
  return app;
}

test('a tap during the entrance is carried out as soon as things stand still, and once', async () => {
  const app = await arrive();
  const start = app.clock.now();
  await app.run(0.5);
  // Touches a point 80 above the node's own origin, while the entrance is still running.
  const { x, y } = app.find('lobby_play_now_entry').toWorld({ x: 0, y: 80 });
  touchInput.begin(1, x, y);
  touchInput.end(1, x, y);
  expect(entered).toEqual([]);
  await app.until(() => entered.length > 0);
  // The tap came at 500 ms, so less than 200 ms may pass until it is carried out. The two seconds
  // that follow would reveal a second entry.
  expect(app.clock.now() - start).toBeLessThan(700);
  await app.run(2);
  expect(entered).toEqual([['ludra', expect.objectContaining({ autoSit: 1, systemSelect: 1 })]]);
});

test('a phone that draws ten pictures a second shows all entries, too', async () => {
  const app = await arrive();
  await app.wait(3);
  const entries = [2, 3, 4, 5, 6].map((i) => app.find(`lobby_entry${i}`).scale);
  expect(entries).toEqual(entries.map(() => 1));
});

test.each([
  ['ludra', 'lobby_entry2', 'ludra', 0],
  ['ludra', 'lobby_entry5', 'orvel', 1],
  ['korrin', 'lobby_entry4', 'ludra', 0],
  ['vindle', 'lobby_entry2', 'vindle', 0],
  ['orvel', 'lobby_entry4', 'korrin', 0],
])('in the %s edition %s leads over the rooms to a table of %s', async (edition, entry, game, systemSelect) => {
  const app = await arrive(edition);
  await app.tap(entry);
  await app.reads('Cocok untuk Anda');
  await app.run(1);
  await app.tap('room_btn1');
  const { tableTypes } = games[game as keyof typeof games];
  // The class is built from the first table type of the game: with a type of 19 it would be 1902.
  expect(entered).toEqual([[game, expect.objectContaining({ classId: tableTypes[0] * 100 + 2, systemSelect })]]);
});

test.each([
  ['ludra', 0],
  ['korrin', 0],
  ['orvel', 0],
  ['orvel', 200_000_000],
] as const)('at %s quick play leads to the room that is marked, also with %i chips more', async (game, chips) => {
  const app = await startApp({ query: `edition=${game}` });
  await toLobby(app, { chips });
  await app.run(2);
  await app.tap('lobby_entry2');
  const mark = await app.appears('ribbon');
  await app.run(1);
  // The ribbon hangs on the marked room, so its parent tells which label holds the stake to
  // compare with.
  const stake = app.text(`${mark.parent!.name}/blindLabel`);
  await app.tap('base_list_return_btn');
  await app.run(2);
  // Quick play is started from the lobby after the list has been closed. The room is then found by
  // the `classId` in the table's login response, and its stake, in the form shown on the screen,
  // must be that of the marked room.
  g[`${game}TableInfo`].playNow();
  await app.until(() => loginResponseOf(games[game]) !== undefined);
  const room = roomOf(games[game].serverKey, loginResponseOf(games[game])!.classId)!;
  expect(formatBigInt(room[games[game].stake])).toBe(stake);
});

test('a hundred-player game opens with its level', async () => {
  const app = await arrive('ludra', { levelOpen: { korrinHundred: 5, hundredHilo: 3 } });
  // the operator has told his true one by then
  await app.run(2);
  // Level 3 is below the 5 asked for `korrinHundred` but equal to the 3 set for `hundredHilo`, so
  // reaching the limit is enough.
  g.user.level = 3;
  await app.tap('lobby_entry3');
  await app.reads('Level Anda rendah dari 5');
  expect(entered).toEqual([]);
  // A refusal mustn't leave the back key switched off, as the player is still in the lobby.
  expect(g.isBackEnabled).toBe(true);
  await app.tap('lobby_entry6');
  expect(entered.map(([game]) => game)).toEqual(['diceHundred']);
});

test.each(['vindle', 'orvel'])(
  'the %s edition leads to the hundred-player Korrin game and its rooms',
  async (edition) => {
    const app = await arrive(edition);
    await app.run(2);
    // The small button inside the entry opens the rooms without entering a game; the entry itself,
    // tapped later, does enter. A single record at the end proves both.
    await app.tap('btn_kr_hundred/hundred_table_list_btn');
    await app.until(() => g.enterGameFrom === 'hundredTablelist');
    await app.tap('hundred_table_list_node/top_row/base_list_return_btn');
    await app.run(2);
    await app.tap('btn_kr_hundred');
    expect(entered.map(([game]) => game)).toEqual(['korrinHundred']);
  },
);

test('the list loads on every showing, also after one that was closed too soon', async () => {
  const app = await arrive();
  await app.run(2);
  // The answer takes longer than the list stays open, so it comes in when the list is closed. The
  // next showing must load all the same.
  app.host.latency = 2000;
  await app.tap('lobby_entry2');
  await app.until(() => g.enterGameFrom === 'tablelist');
  await app.tap('base_list_return_btn');
  await app.until(() => g.enterGameFrom === 'lobby');
  app.host.latency = 20;
  await app.run(2);
  await app.tap('lobby_entry2');
  await app.reads('Cocok untuk Anda');
});

test('without an answer the list asks three times, and then whenever the player wants it', async () => {
  const app = await arrive();
  await app.run(2);
  app.host.answer('table/lobby', { ret: 1 });
  await app.tap('lobby_entry2');
  await app.run(2);
  const asked = () => app.host.requests.filter(({ request }) => request.url.includes('table/lobby'));
  expect(asked().map(({ fields }) => fields.tableType)).toEqual(['19', '19', '19']);
  await app.tap('tab_double');
  await app.run(1);
  // The other tab adds one request and not three: after the failed attempts a change of tab asks
  // once.
  expect(asked().map(({ fields }) => fields.tableType)).toEqual(['19', '19', '19', '23']);
  app.host.answer('table/lobby', { ret: 0, online: [{ info: [{ classId: 1, blind: 700 }] }] });
  await app.tap('btn_load_again');
  await app.reads('700');

  // a list that was seen before stays, and nobody goes on asking
  await app.tap('base_list_return_btn');
  await app.run(2);
  // Three more attempts are made although rooms are already known. They fail, and the room of 700
  // from the last good answer stays in view.
  app.host.answer('table/lobby', { ret: 11000 });
  const before = asked().length;
  await app.tap('lobby_entry2');
  await app.run(10);
  expect(asked().length - before).toBe(3);
  expect(app.texts()).toContain('700');
});

test.each([
  ['abc', {}, 'ID ruangan harus berupa angka'],
  ['123', { ret: 10014 }, 'Ruangan yang anda cari tidak ada'],
  ['123', { ret: 10008 }, 'Chip anda tidak cukup'],
  ['123', { ret: 0, ip: 'ws://there', port: 5, tableType: 25 }, 'Ruangan yang anda cari tidak ada'],
])('searching for table %s with the answer %j tells why not', async (tid, answer, tip) => {
  const app = await openSearch();
  // In the last case the search succeeds, but with a table type that leads to none of the games,
  // and the player is told the same as when the room doesn't exist.
  app.host.answer('table/searchRoom', answer);
  await typeTable(app, tid);
  await app.reads(tip);
  expect(entered).toEqual([]);
});

test('a table found by its number is entered', async () => {
  const app = await openSearch();
  app.host.answer('table/searchRoom', { ret: 0, ip: 'ws://there', port: 5, tableType: 19 });
  await typeTable(app, '4711');
  await app.until(() => entered.length > 0);
  // The number typed as text arrives as a number in the record, next to the address from the
  // answer.
  expect(entered).toEqual([['ludra', expect.objectContaining({ ip: 'ws://there', port: 5, tid: 4711 })]]);
  expect(g.ui.window.hasWindowShow()).toBe(false);
});

async function openSearch(): Promise<World> {
  const app = await arrive();
  await app.tap('lobby_entry2');
  await app.until(() => g.enterGameFrom === 'tablelist');
  // Lets the list come to rest before the search button is tapped.
  await app.run(1);
  await app.tap('search_btn');
  return app;
}

async function typeTable(app: World, tid: string): Promise<void> {
  await app.appears('searchEditBox');
  app.find('searchEditBox').component(EditBox).type(tid);
  // A short run between typing and tapping, so that the text is taken up before the search reads
  // it.
  await app.run(0.1);
  await app.tap('searchBtn');
}
