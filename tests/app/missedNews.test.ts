import { expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';

test('what was won while the line was being rebuilt is shown when it stands again', { timeout: 60_000 }, async () => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  const { accounts } = app.operator.world;
  app.host.cut();
  app.host.restore();
  await app.run(0.1);
  const { uid } = g.user;
  const player = accounts.byUid(uid)!;
  accounts.addExp(uid, 40);
  expect(g.user.chips).toBeLessThan(player.chips);
  await app.appears('LevelUpView', 10);
  await app.until(() => g.user.chips === player.chips);
  expect(app.texts()).toContain('3');
});

test('after a broken line purse and red dots are read, a few times if need be, and no open list', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  g.ui.showWindow('LudraAppFriendView');
  await app.appears('FriendItem');
  const from = app.host.requests.length;
  const asked = () => app.host.requests.slice(from).map(({ request }) => request.url.replace('/api/', ''));
  app.host.answer('', '', 502);
  app.host.cut();
  app.host.restore();
  await app.wait(600);
  expect(asked().sort()).toEqual([...new Array(4).fill('users/chips'), ...new Array(4).fill('users/updateUserRedDot')]);
});
