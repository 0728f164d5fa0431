import { expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { startApp } from '../harness/startApp';

test('a guest signs in with one tap', async () => {
  const app = await startApp();
  await app.tap('guest_button');
  await app.until(() => g.user.uid > 0);
  expect(app.operator.world.accounts.signedIn(g.user.uid, g.user.loginKey)).toBeDefined();
});

test('without a connection the player is told so and may try again', async () => {
  const app = await startApp();
  await app.appears('guest_button');
  app.host.cut();
  await app.tap('guest_button');
  await app.reads('cek pengaturan jaringan');
  app.host.restore();
  await app.tap('guest_button');
  await app.until(() => g.user.uid > 0);
});
