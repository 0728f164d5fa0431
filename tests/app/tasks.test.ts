/*
 * Drives the task window from the lobby and checks what it shows against what the operator pays.
 * Hands are noted straight in the operator's account, the window is opened and tapped, and the
 * chips of that account are compared before and after the claim. The helpers find the account by
 * `g.user.uid`, so `arrive` comes first in each test. Where a case needs a claim the window
 * doesn't know of, the test sends the request to the operator itself, past the client.
 */
import { expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { director } from '../../src/engine';
import { untilTomorrow } from '../../src/shared/clock';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

const DAY = 24 * 3600 * 1000;
const WARM_UP = 'Main 3 set di meja mana pun';

async function arrive(): Promise<World> {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  return app;
}

/**
 * No table is entered: the hands go straight into the account. `won` stays 0 even when `hasWon` is
 * true.
 */
function play(app: World, hands: number, hasWon = false): void {
  for (let hand = 0; hand < hands; hand++)
    app.operator.world.accounts.noteHand(g.user.uid, { gameType: 'zq', hasWon, won: 0 });
}

const chipsOf = (app: World) => app.operator.world.accounts.byUid(g.user.uid)!.chips;

async function openTasks(app: World, tab: string): Promise<void> {
  g.ui.showWindow('NewTaskView');
  await app.reads('Tugas biasa');
  await app.run(0.5);
  await app.tap(app.saying(tab));
  await app.run(1);
}

/**
 * Nothing here dismisses the prize: it has to go by itself before the close button is tapped.
 */
async function close(app: World): Promise<void> {
  await app.until(() => !app.visible('PrizeView'), 20);
  await app.tap('btn_close');
  await app.run(0.5);
}

test.each([
  ['of a task', 'Tugas biasa', '3 / 3', 'btn_task', '0 / 3'],
  ['in a box', 'Tugas khusus', '2/2', 'box_silver/box', '0/2'],
])('a reward %s that has lapsed overnight is not called taken: the new day shows', async (_, tab, done, take, anew) => {
  const app = await arrive();
  play(app, 3, true);
  await openTasks(app, tab);
  await app.reads(done);
  const before = chipsOf(app);
  // The day changes between the reading of the finished count and the tap, so the claim is for a
  // task of yesterday.
  app.clock.advance(untilTomorrow(app.clock));
  await app.tap(take);
  await app.reads('Tugas ini sudah dimulai lagi dari nol');
  await app.reads(anew);
  expect([chipsOf(app) - before, app.texts().includes('Selesai')]).toEqual([0, false]);
});

test('a task that was played is paid once, and comes anew the next day', async () => {
  const app = await arrive();
  play(app, 3);
  await app.run(0.1);
  expect(app.visible('lobby_freechips_btn/red_dot')).toBe(true);

  await openTasks(app, 'Tugas biasa');
  await app.reads(WARM_UP);
  const before = chipsOf(app);
  // The node is kept because the text "Ambil" is gone once the reward is taken. Both taps thus hit
  // the same button, and the balance must rise by 50,000, not by 100,000.
  const claim = app.saying('Ambil');
  await app.tap(claim);
  await app.tap(claim);
  await app.appears('PrizeView');
  expect(chipsOf(app)).toBe(before + 50_000);
  expect(app.texts()).not.toContain('Ambil');
  expect(g.user.redDot.taskDaily.all).toBe(0);
  await close(app);

  // A whole day leads to the next date from whatever hour the test began.
  app.clock.advance(DAY);
  await app.run(1);
  await openTasks(app, 'Tugas biasa');
  expect(app.texts()).toContain('0 / 3');
  expect(app.texts()).not.toContain('Selesai');
});

test('a reward whose answer was lost is neither paid again nor offered for ever', async () => {
  const app = await arrive();
  play(app, 3);
  await openTasks(app, 'Tugas biasa');
  const form = { uid: String(g.user.uid), loginKey: g.user.loginKey, taskId: '101' };
  app.operator.request({ method: 'POST', path: '/api/task_daily/getReward', form });
  // Read after the direct request, so the reward is already in `before`. The tap on the window's
  // outdated button must add nothing.
  const before = chipsOf(app);
  await app.tap(app.saying('Ambil'));
  await app.reads('Selesai');
  expect(chipsOf(app)).toBe(before);
});

test('who finishes featured tasks opens a box with them', async () => {
  const app = await arrive();
  // One hand that was won finishes both featured tasks, hence "2/2" below.
  play(app, 1, true);
  await openTasks(app, 'Tugas khusus');
  await app.reads('2/2');
  const before = chipsOf(app);
  await app.tap('box_silver/box');
  await app.appears('PrizeView');
  expect(chipsOf(app)).toBe(before + 100_000);
  await app.until(() => !app.visible('PrizeView'), 20);
  await app.tap('box_silver/box');
  await app.run(1);
  expect(chipsOf(app)).toBe(before + 100_000);
});

test('a box opened while the tasks are read anew shows what it held', async () => {
  const app = await arrive();
  play(app, 1, true);
  await openTasks(app, 'Tugas khusus');
  await app.reads('2/2');
  const form = { uid: String(g.user.uid), loginKey: g.user.loginKey, taskId: '201' };
  app.operator.request({ method: 'POST', path: '/api/selected_task_daily/getReward', form });
  // Slow answers leave a gap in which the box can be tapped before the tasks have been read again.
  app.host.latency = 200;
  await app.tap(app.saying('Ambil'));
  await app.reads('Bonus sudah diambil semua');
  await app.tap('box_silver/box');
  await app.appears('PrizeView');
});

test('a task leads to the game in which it is played, and no window stays over the table', async () => {
  const app = await arrive();
  await openTasks(app, 'Tugas main Ludra');
  await app.tap(app.saying('Main'));
  await app.until(() => director.sceneName === 'LudraGame');
  await app.run(1);
  expect(g.ui.window.hasWindowShow()).toBe(false);
});

test.each([
  ['at the slot machine', 'slot'],
  ['for tickets in any game', 'exchange'],
])('a task %s leads to a table that has a machine', async (desc, action) => {
  const app = await arrive();
  // With 0 of 3 done the task offers "Main" rather than a reward, and `action` is all that differs
  // between the two cases.
  const task = { taskId: 1, type: 'all', action, desc, finish: 0, goal: 3 };
  app.host.answer('task_daily/info', { ret: 0, taskDaily: [task] });
  await openTasks(app, 'Tugas biasa');
  await app.tap(app.saying('Main'));
  await app.appears('slot_push');
});
