import { test } from 'vitest';
import { director, loader } from '../../src/engine';
import { startApp } from '../harness/startApp';

test('a lobby that could not be fetched is a tap away', async () => {
  const app = await startApp();
  loader.provide('scene', { Lobby: () => Promise.reject(new Error('offline')) });
  await app.tap('guest_button');
  await app.reads('Jaringan saat ini tidak bagus');
  await app.appears('guest_button');
  loader.provide('scene', { Lobby: () => import('../../src/resources/scenes/Lobby') });
  await app.tap('guest_button');
  await app.until(() => director.sceneName === 'Lobby');
});
