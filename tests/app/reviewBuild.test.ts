import { afterEach, expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { config, useConfig } from '../../src/shared/config';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import { toTable } from '../harness/toTable';

const development = config;

afterEach(() => useConfig(development));

test('a build for a store’s review asks nobody to rate the app', async () => {
  useConfig({ ...development, isReviewEnv: true });
  const app = await startApp();
  await toLobby(app);
  g.ui.showWindow('LudraAppSettingView');
  await app.reads('Periksa versi terbaru');
  expect(app.texts()).not.toContain('Komentar baik');
});

test('a build for a store’s review plays and finds its catalogues, all under sealed names', async () => {
  useConfig({ ...development, isReviewEnv: true });
  const app = await startApp();
  await toTable(app, 'ludra');
  g.ui.showWindow('GiftShopView');
  await app.appears('GiftItem');
  expect(app.host.requests.some(({ request }) => request.url.includes('gifts-'))).toBe(false);
});
