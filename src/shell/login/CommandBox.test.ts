import { afterEach, beforeEach, expect, test } from 'vitest';
import { startApp } from '../../../tests/harness/startApp';
import type { World } from '../../../tests/harness/World';
import { g } from '../../core/context';
import { EditBox } from '../../engine';
import { config, useConfig } from '../../shared/config';

const development = config;
const inner = { baseUrl: 'https://inner.test/', updateBaseDomain: 'https://inner.test/update/' };

beforeEach(() =>
  useConfig({
    ...development,
    stopTestPassword: 'let me in',
    environments: { ...development.environments, inner },
    environmentCommands: { inner: 'to the inner one' },
  }),
);
afterEach(() => useConfig(development));

async function press(app: World, times: number, seconds = 0.1): Promise<void> {
  for (let i = 0; i < times; i++) await app.hold('gmBtn', seconds);
}

async function command(app: World, text: string): Promise<void> {
  if (!app.visible('gmCmd_editbox')) await press(app, 10);
  app.find('gmCmd_editbox').component(EditBox).text = text;
  await app.tap('gmCmd_sub_btn');
}

test('ten honest presses open the box', async () => {
  const app = await startApp();
  await press(app, 9);
  await press(app, 1, 1.2);
  await press(app, 1, 0);
  await press(app, 9);
  expect(app.visible('gmCmd_editbox')).toBe(false);
  await press(app, 1);
  expect(app.visible('gmCmd_editbox')).toBe(true);
});

test('commands choose the servers and ask to be let into stopped ones', async () => {
  const app = await startApp();
  await command(app, '');
  await app.reads('please input the correct gm command');
  await command(app, 'to the inner one');
  expect([g.http.baseUrl, g.updateBaseDomain, app.visible('gmCmd_editbox')]).toEqual([
    inner.baseUrl,
    inner.updateBaseDomain,
    false,
  ]);
  await command(app, 'let me in');
  expect(g.stopTestPwd).toBe(true);
});

test('a build without commands has no box', async () => {
  useConfig({ ...development, stopTestPassword: '', environmentCommands: {} });
  const app = await startApp();
  expect(() => app.find('gmBtn')).toThrow('no node');
});
