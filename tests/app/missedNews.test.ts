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
  player.props['magic'] = 27;
  expect(g.user.chips).toBeLessThan(player.chips);
  await app.appears('LevelUpView', 10);
  const { exp, chips } = player;
  expect(g.user).toMatchObject({ exp, chips, level: 3, magic: 27 });
  expect(app.texts()).toContain('3');
});
