/*
 * Checks which way into a Vindle table is taken and where the player ends when there is none.
 * Quick play chooses by the chips in the operator's account, so these are set before it is called.
 * Entries that fail have to leave the player in the lobby with the reason on screen, and the
 * learners' table has to work without a login at all.
 */
import { expect, test } from 'vitest';
import type { GameTable } from '../../server/tables/GameTable';
import type { TableGame } from '../../server/tables/TableGame';
import { liveLink } from '../../server/testing/liveLink';
import { g } from '../../src/core/context';
import { LobbyBeanEvent } from '../../src/core/events';
import { director } from '../../src/engine';
import { VindleRoomDef } from '../../src/protocol/games/vindleCodes';
import { enterTable } from '../../src/shell/enterTable';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';

const { VINDLE_NORMAL, VINDLE_ODDS } = VindleRoomDef.TableType;

async function quickPlayWith(chips: number) {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  const { accounts } = app.operator.world;
  // Adds the difference to reach exactly `chips`: from 50,000 to 9,000 it would add -41,000. This
  // has to precede `playNow`, which is judged by the balance.
  accounts.addChips(g.user.uid, chips - accounts.byUid(g.user.uid)!.chips, { silent: true });
  g.vindleTableInfo.playNow();
  return app;
}

test.each([
  [1_000_000, VINDLE_ODDS],
  [9_000, VINDLE_NORMAL],
])('with %i chips quick play leads to a table of type %i', async (chips, tableType) => {
  const app = await quickPlayWith(chips);
  await app.until(() => director.sceneName === 'VindleGame');
  expect(g.vindleLoginResponse).toMatchObject({ tableType });
});

test('who has too few chips for any table hears of it in the lobby', async () => {
  const app = await quickPlayWith(3_000);
  await app.reads(g.lang.getContent('common.notEnoughChips'));
  expect(director.sceneName).toBe('Lobby');
});

test('who follows a friend to a full table reads in the lobby that it is full', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  const { accounts, tables } = app.operator.world;
  const game = tables.game('vindle') as TableGame;
  // Five accounts fill the table. They are created as bots and then marked as players, so that
  // they count as real guests.
  const friends = Array.from({ length: 5 }, () => Object.assign(accounts.createBot(1_000_000), { isBot: false }));
  const table = game.tableFor(friends[0]!, { uid: 0, loginKey: '', tid: 0, classId: 2501 }) as GameTable;
  // All of them enter the table found for the first, directly on the server. The client then asks
  // for that table by its `tid`.
  for (const friend of friends) game.enter(friend, table, liveLink(app.clock), {});
  enterTable('vindle', { tid: table.tid });
  await app.reads('sudah penuh');
  expect(director.sceneName).toBe('Lobby');
});

test('the table for learners needs no server and leads back to the lobby, which offers the reward', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  g.eventCenter.emit(LobbyBeanEvent.EVT_ENTER_VINDLE_GUIDE_SCENE);
  await app.until(() => director.sceneName === 'VindleGame');
  // No server took part, so there is no login response. The guide flag has to be cleared on the
  // way back, or later entries would still count as lessons.
  expect(g.vindleLoginResponse).toBeUndefined();
  g.eventCenter.emit(LobbyBeanEvent.EVT_QUIT_TO_LOBBY);
  await app.until(() => director.sceneName === 'Lobby');
  expect(g.isVindleRoomGuide).toBe(false);
  await app.until(() => g.ui.window.isDuplicated('VindleNewGuideRewardView'));
});

test('who has too few chips left for another table of this kind hears of it in the lobby', async () => {
  const app = await quickPlayWith(1_000_000);
  await app.until(() => director.sceneName === 'VindleGame');
  await app.run(1);
  const { accounts } = app.operator.world;
  // Lowered only once the player sits at the table that a million chips led to. 9,000 would do for
  // a normal table, but not for another of this kind, so the switch ends in the lobby.
  accounts.addChips(g.user.uid, 9_000 - accounts.byUid(g.user.uid)!.chips, { silent: true });
  await app.tap('room_menu_btn');
  await app.tap('btn_switch');
  await app.reads(g.lang.getContent('common.notEnoughChips'));
  expect(director.sceneName).toBe('Lobby');
});
