/*
 * Enters Orvel twice through the lobby's event, first by room class and then by table id, and
 * reads in g.orvelLoginResponse what came of it. All steps share one app and the global g, so
 * their order counts. The player stands up before he asks for a seat with chosen chips, and must
 * be back in the lobby before he enters again.
 */
import { expect, it } from 'vitest';
import { g } from '../../src/core/context';
import { LobbyBeanEvent, TableBeanEvent } from '../../src/core/events';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';

it('a room, a table by its number and a seat at Orvel are what the player asked for', async () => {
  const app = await startApp();
  await toLobby(app);
  const [server] = g.user.gameSvr.orvel!;
  const enter = (record: object) => g.eventCenter.emit(LobbyBeanEvent.EVT_ENTER_ORVEL, record);

  enter({ classId: 2402, autoSit: 1, systemSelect: 1 });
  await app.until(() => g.curScene === 'OrvelGame' && g.isSelfSit === true);
  expect(g.orvelLoginResponse!.classId).toBe(2402);

  g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_STAND_UP);
  await app.until(() => !g.isSelfSit);
  g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_SIT_DOWN, { seatId: 0, buyInChips: 60_000, systemSelect: 1 });
  await app.until(() => g.isSelfSit === true);
  expect(g.orvelLoginResponse).toMatchObject({ player: { seatChips: 60_000 } });

  g.eventCenter.emit(LobbyBeanEvent.EVT_QUIT_TO_LOBBY);
  await app.until(() => g.curScene === 'Lobby');
  await app.run(2);
  const { accounts, tables } = app.operator.world;
  // The bot sits down first, so that its tid names a table that exists, in another class than the
  // first entry.
  const friend = accounts.createBot(100_000_000);
  tables.game('orvel')!.openFor!(friend, 2403);
  const { tid } = tables.seatOf(friend.uid)!;
  enter({ ...server, tid, autoSit: 0 });
  await app.until(() => g.curScene === 'OrvelGame');
  expect(g.orvelLoginResponse!.tid).toBe(tid);
});
