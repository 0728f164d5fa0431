import { expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { BroadcastBeanEvent, LobbyBeanEvent } from '../../src/core/events';
import { director, loader } from '../../src/engine';
import { ErrorCode } from '../../src/protocol/errorCode';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

const FRAME = 1 / 60;

async function inLobby(): Promise<World> {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  return app;
}

/** The prize can be read for as long as it takes. */
async function isRead(app: World, amount: string): Promise<void> {
  await app.until(() => app.visible('PrizeView/prize_list') && app.texts().includes(amount), 20);
  await app.run(0.4);
  expect(app.visible('PrizeView/prize_list')).toBe(true);
}

const ask = () => g.ui.showDialog({ type: 'NORMAL', content: 'Main sekarang?' });

const play = (app: World, hands: number) => {
  for (let i = 0; i < hands; i++)
    app.operator.world.accounts.noteHand(g.user.uid, { gameType: 'zq', hasWon: false, won: 0 });
};

test('who has no line any more is told so, though nothing was told before', async () => {
  const app = await inLobby();
  const gone = () => Promise.reject(new Error('offline'));
  loader.provide('prefab', { 'prefabs/TopTip': gone, 'prefabs/Dialog': gone });
  g.ui.showTopTip('Tidak ada jaringan');
  g.ui.showDialog({ type: 'ALERT', content: 'Akun dipakai di tempat lain' });
  await app.reads('Tidak ada jaringan');
  await app.reads('Akun dipakai di tempat lain');
});

test('a prize lies over its window, also after a question was answered there', async () => {
  const app = await inLobby();
  g.ui.showWindow('NewTaskView');
  await app.appears('NewTaskView');
  ask();
  await app.tap('btn_red');
  g.ui.showPrizeView({ chips: 5000 });
  await isRead(app, '5,000');
});

test('a prize waits while a dialog is open, and is shown again when one came over it', async () => {
  const app = await inLobby();
  const closed: number[] = [];
  g.ui.showPrizeView({ chips: 5000 }, () => closed.push(5000));
  await app.appears('PrizeView');
  ask();
  g.ui.showPrizeView({ chips: 6000 }, () => closed.push(6000));
  await app.run(3);
  expect([app.visible('PrizeView'), closed]).toEqual([false, []]);
  await app.tap('btn_red');
  await isRead(app, '5,000');
  await isRead(app, '6,000');
  await app.run(3);
  expect(closed).toEqual([5000, 6000]);
});

test('a prize that comes before the lobby stands isn’t shown at the sign-in screen', async () => {
  const app = await startApp();
  app.host.latency = 300;
  await app.tap('guest_button');
  await app.until(() => g.user.uid > 0);
  g.ui.showPrizeView({ chips: 5000 });
  await app.appears('PrizeView');
  expect(director.sceneName).toBe('Lobby');
  await isRead(app, '5,000');
});

test.each([0, 0.3, 0.7, 1.1])('a prize that comes %s s before a table is opened can be read', async (pause) => {
  const app = await inLobby();
  let seconds = 0;
  const watch = async () => {
    await app.run(FRAME);
    if (app.visible('PrizeView/prize_list')) seconds += FRAME;
  };
  app.host.latency = 400;
  g.ui.showPrizeView({ chips: 5000 });
  while (seconds === 0) await watch();
  for (let left = pause; left > 0; left -= FRAME) await watch();
  g.ludraTableInfo.playNow();
  while (director.sceneName !== 'LudraGame' || g.ui.sceneLoading) await watch();
  for (let left = 3; left > 0; left -= FRAME) await watch();
  expect(seconds).toBeGreaterThan(0.45);
});

test('what ten prayers have brought is told at the table to who has gone there', async () => {
  const app = await inLobby();
  play(app, 60);
  g.ui.showWindow('HajraView');
  await app.tap('btn_pray10');
  await app.run(0.5);
  app.host.latency = 800;
  g.ui.window.removeAllWindow();
  g.ludraTableInfo.playNow();
  await app.until(() => director.sceneName === 'LudraGame', 20);
  await app.appears('results/btn_confirm', 20);
});

test('who signs out during a draw leaves no news for the next', async () => {
  const app = await inLobby();
  play(app, 60);
  g.ui.showWindow('HajraView');
  await app.tap('btn_pray10');
  await app.run(0.5);
  g.eventCenter.emit(LobbyBeanEvent.EVT_LOGOUT);
  await app.until(() => director.sceneName === 'Login');
  await app.run(3);
  expect(g.ui.window.top).toBeUndefined();
  expect(app.visible('guest_button')).toBe(true);
});

const TO_THE_TABLE = ['while a table opens', 'at a table'] as const;

test.each(TO_THE_TABLE)('who is replaced by another device %s reads it over every scene', async (when) => {
  const app = await inLobby();
  const isAtTable = () => director.sceneName === 'LudraGame' && g.isSelfSit === true;
  const isSeen = () => app.visible('Dialog') && app.texts().includes(g.lang.getContent('common.loginDublicated'));
  g.ludraTableInfo.playNow();
  if (when === 'at a table') await app.until(isAtTable);
  g.eventCenter.emit(BroadcastBeanEvent.EVT_SVR_LOGOUT_SUCCESS, { errorCode: ErrorCode.LOGOUT_DUPLICATED });
  for (const seconds of [1, 5, 15, 30]) {
    await app.run(seconds);
    expect(isSeen(), `after ${seconds} s`).toBe(true);
  }
  g.eventCenter.emit(LobbyBeanEvent.EVT_QUIT_TO_LOBBY);
  await app.until(() => director.sceneName === 'Lobby', 20);
  await app.run(3);
  expect(isSeen()).toBe(true);
  await app.tap('btn_green');
  await app.until(() => !isSeen());
});
