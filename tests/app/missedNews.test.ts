import { beforeEach, describe, expect, test, vi } from 'vitest';
import { g } from '../../src/core/context';
import { DataBeanEvent } from '../../src/core/events';
import { ScrollView } from '../../src/engine';
import { openFrame, SVR_CONNECT_BACKEND_SUCCESS } from '../../src/protocol';
import type { Windows } from '../../src/shell/windows/Windows';
import { allOf, shownTexts } from '../harness/nodes';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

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

test('what was won before there was a line at all is shown once there is one', async () => {
  const app = await startApp();
  const sockets = vi
    .spyOn(app.host, 'socket')
    .mockImplementation((_, events) => ({ events, isOpen: false, send() {}, close() {} }));
  await toLobby(app);
  await app.wait(60);
  const { accounts } = app.operator.world;
  accounts.addChips(g.user.uid, 500);
  sockets.mockRestore();
  await app.wait(30);
  expect(g.user.chips).toBe(accounts.byUid(g.user.uid)!.chips);
});

describe('while the line for pushes needs six seconds to stand', () => {
  const READINGS = ['/api/users/info', '/api/users/updateUserRedDot'];
  let app: World;
  const readings = () => app.host.requests.map(({ request }) => request.url).filter((url) => READINGS.includes(url));

  beforeEach(async () => {
    app = await startApp();
    let isHeld = false;
    app.host.retellFrame = (frame) => {
      if (isHeld || openFrame(frame)?.head.cmdCode !== SVR_CONNECT_BACKEND_SUCCESS.command) return [frame];
      isHeld = true;
      const socket = app.host.sockets.find(({ state }) => state === 'open')!;
      app.clock.after(6000, () => socket.send(frame));
      return [];
    };
  });

  test.each([
    ['before', 20],
    ['after', 8000],
  ])('what a newcomer claims is soon in his purse, also when the answer comes %s it stands', async (_, answerTakes) => {
    const { host } = app;
    host.retellReply = (text, path) => {
      if (path.endsWith('novice_pack/reward')) host.latency = answerTakes;
      app.clock.after(1, () => (host.latency = 20));
      return text;
    };
    await app.tap('guest_button');
    await app.appears('btn_award');
    await app.tap('btn_award');
    await app.wait(20);
    const { chips, exp } = app.operator.world.accounts.byUid(g.user.uid)!;
    expect(g.user).toMatchObject({ chips, exp });
    expect(readings()).toEqual(READINGS);
  });

  test('who goes to a table and is given nothing asks for nothing', async () => {
    await toTable(app, 'ludra');
    await app.run(20);
    expect(readings()).toEqual([]);
  });
});

test('news that overtake an answer leave no old purse behind', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.wait(3);
  const { accounts } = app.operator.world;
  app.host.latency = 300;
  g.dataBean.syncChips();
  accounts.addChips(g.user.uid, 100);
  await app.wait(0.1);
  accounts.addChips(g.user.uid, 50, { silent: true });
  await app.wait(2);
  expect(g.user.chips).toBe(accounts.byUid(g.user.uid)!.chips);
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
  expect(asked().sort()).toEqual([...new Array(4).fill('users/info'), ...new Array(4).fill('users/updateUserRedDot')]);
});

test('after a wish that failed its window reads anew what it shows, shows it once, and stays where the player is reading', async () => {
  const app = await startApp();
  await toLobby(app);
  for (const [name, path] of [
    ['ActCenterView', 'time_hand/info'],
    ['Coffer', 'safe_box/login'],
    ['FadaView', 'pay_order/info'],
    ['FirstFadaView', 'first_pay_stage/info'],
    ['FlashSaleView', 'flash_sale/list'],
    ['HajraView', 'activity_new_year_pray/info'],
    ['InvitationView', 'invite_code/list'],
    ['LesserBairamView', 'lasser_bairam/info'],
    ['LuckyFada', 'lucky_one/progress'],
    ['LudraAppFriendView', 'friend/list'],
    ['NewTaskView', 'task_daily/info'],
    ['QuickFadaView', 'pay_order/quickPay'],
    ['RouletteView', 'luck_roulette/info'],
    ['SignInView', 'sign_in/list'],
  ] satisfies [keyof Windows, string][]) {
    g.ui.window.addWindow(name);
    await app.wait(2);
    const shown = app.find(name);
    const lists = allOf(shown, ScrollView);
    for (const list of lists) list.scrollTo(list.longest / 2);
    await app.wait(0.1);
    const places = lists.map(({ offset }) => offset);
    const before = shownTexts(shown);
    const from = app.host.requests.length;
    g.eventCenter.emit(DataBeanEvent.EVT_CONTENT_OUTDATED);
    await app.wait(1);
    const asked = app.host.requests.slice(from).map(({ request }) => request.url);
    expect(asked, name).toContain(`/api/${path}`);
    expect(shownTexts(shown).length, name).toBe(before.length);
    expect(
      lists.map(({ offset }) => offset),
      name,
    ).toEqual(places);
    g.ui.window.removeAllWindow();
  }
});
