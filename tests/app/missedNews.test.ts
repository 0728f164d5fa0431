import { expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { DataBeanEvent } from '../../src/core/events';
import { missNews } from '../../src/core/news';
import { ScrollView } from '../../src/engine';
import type { Windows } from '../../src/shell/windows/Windows';
import { allOf, shownTexts } from '../harness/nodes';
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

test('what was missed is asked for until somebody answers, by the exchange shop, too', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  g.ui.showWindow('ExchangeShopView');
  await app.appears('purse_ticket');
  app.host.cut();
  const player = app.operator.world.accounts.byUid(g.user.uid)!;
  player.chips += 1000;
  Object.assign(player.props, { magic: 25, ticket: 58 });
  app.host.restore();
  app.host.losesAnswers = true;
  await app.wait(8);
  expect(g.user.chips).toBeLessThan(player.chips);
  app.host.restore();
  await app.until(() => g.user.chips === player.chips, 5);
  await app.run(0.2);
  expect(g.user).toMatchObject({ magic: 25, ticket: 58 });
  expect(app.text('purse_ticket')).toBe('58');
});

test('an open list whose answer gets lost just then is read once more', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  await app.tap('lobby_friend_btn');
  await app.appears('FriendItem');
  const form = { uid: String(g.user.uid), loginKey: g.user.loginKey };
  const list = app.operator.request({ method: 'POST', path: '/api/friend/list', form });
  const [friend] = JSON.parse(String(list.body)).info;
  app.operator.world.accounts.byUid(friend.uid)!.name = 'Nyoman';
  app.host.loseAnswer('friend/list');
  missNews();
  await app.reads('Nyoman');
});

test('on a slow line a window fills also while news come quicker than answers', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  app.host.latency = 1500;
  g.ui.showWindow('SignInView');
  for (let news = 0; news < 6; news++) {
    app.operator.world.accounts.addChips(g.user.uid, 1);
    await app.run(1.5);
  }
  expect(app.visible('SignInItem')).toBe(true);
});

test('what was won before the server was heard for the first time is shown, too', async () => {
  const app = await startApp();
  app.host.latency = 400;
  await app.tap('guest_button');
  await app.until(() => g.user.uid > 0);
  const player = app.operator.world.accounts.byUid(g.user.uid)!;
  await app.run(0.5);
  app.host.cut();
  player.exp += 1;
  await app.run(0.5);
  app.host.restore();
  await app.until(() => g.user.exp === player.exp, 15);
});

test('every open window then reads anew what it shows, shows it once, and stays where the player is reading', async () => {
  const app = await startApp();
  await toLobby(app);
  for (const [name, path] of [
    ['ActCenterView', 'time_hand/info'],
    ['BackpackView', 'gift_shop/myList'],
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
    g.eventCenter.emit(DataBeanEvent.EVT_NEWS_MISSED);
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
