/*
 * Checks that a player who cannot get to a table is told why and that the app stays usable
 * afterwards. The refusals are played by the test itself on g.eventCenter, in place of a server's
 * answer.
 */
import { beforeEach, it } from 'vitest';
import { g } from '../../src/core/context';
import { LobbyBeanEvent } from '../../src/core/events';
import { KorrinBeanEvent } from '../../src/games/korrin/KorrinBeanEvent';
import { expectLife } from '../harness/expectLife';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

let app: World;

beforeEach(async () => {
  app = await startApp();
  await toLobby(app, { chips: 100_000_000 });
  await app.run(1);
});

// The message counts only for some codes: 10044 shows it as a level, and 10045 shortens 2500000 to
// 2.5M. For 10008 the words are the same with or without one.
it.each([
  [1, '', 'Login gagal, silakan coba saat lagi'],
  [10008, '', 'Chip anda tidak cukup'],
  [10008, 'not enough', 'Chip anda tidak cukup'],
  [10014, '', 'Ruangan yang anda cari tidak ada'],
  [10027, '', 'Chip Anda terlalu banyak'],
  [10044, '12', 'LV 12'],
  [10052, '', 'Chip Anda terlalu banyak'],
  [10045, '2500000', 'Chip Anda kurang dari 2.5M'],
])('a table that refuses with %d %s says why', async (errorCode, errMsg, words) => {
  const refuse = () => g.eventCenter.emit(KorrinBeanEvent.EVT_SVR_LOGIN_FAIL, { errorCode, errMsg });
  // Answers the app's own login request, so the refusal comes at the moment the app waits for it.
  g.eventCenter.on(KorrinBeanEvent.EVT_CLI_REQUEST_LOGIN, refuse, app);
  g.eventCenter.emit(LobbyBeanEvent.EVT_ENTER_KORRIN, { tid: 1 });
  await app.reads(words, 2);
  await app.run(0.5);
  expectLife(app);
});

// An empty list and an entry with port 0 both leave nothing to connect to.
it.each([[[]], [[{ ip: 'operator', port: 0 }]]])('without a server the player hears of it: %j', async (servers) => {
  g.user.gameSvr.korrin = servers;
  g.korrinTableInfo.playNow();
  expectLife(app);
  g.eventCenter.emit(LobbyBeanEvent.EVT_ENTER_KORRIN, {});
  await app.reads(g.lang.getContent('common.badNetworkForLoging'), 2);
  // The app also has to replace the useless list by one with a real port, so that a later attempt
  // can succeed.
  await app.until(() => g.user.gameSvr.korrin!.some(({ port }) => port > 0));
});
