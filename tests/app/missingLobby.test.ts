import { expect, test } from 'vitest';
import { director, loader } from '../../src/engine';
import { startApp } from '../harness/startApp';

test('a lobby that could not be fetched is a tap away', async () => {
  const app = await startApp();
  loader.provide('scene', { Lobby: () => Promise.reject(new Error('offline')) });
  await app.tap('guest_button');
  await app.reads('Jaringan saat ini tidak bagus');
  expect(app.visible('guest_button')).toBe(true);
  loader.provide('scene', { Lobby: () => import('../../src/resources/scenes/Lobby') });
  await app.tap('guest_button');
  await app.until(() => director.sceneName === 'Lobby');
});
