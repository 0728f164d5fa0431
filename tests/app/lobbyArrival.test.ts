/*
 * Checks what meets a player when the lobby opens: windows that open by themselves, the way back
 * to a seat or to a list, help after he has lost his chips, and what signing out does at awkward
 * moments. `arrive` starts the app and stops at the beginning of the lobby, so a test can set
 * flags or attach listeners before things open. Coming back from a table is played by loading the
 * scene `Lobby` again, with the state left in `g` as it was or changed by hand. Checks that
 * something happens once therefore load or visit twice.
 */
import { expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { LobbyBeanEvent } from '../../src/core/events';
import type { EnterRecord } from '../../src/core/records';
import { director } from '../../src/engine';
import { startApp } from '../harness/startApp';
import { type Arrival, toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

async function arrive(arrival: Arrival = {}): Promise<World> {
  const app = await startApp();
  await toLobby(app, arrival);
  return app;
}

/** Titles of the windows that open one after the other while the player closes each. */
async function openedByThemselves(app: World): Promise<string[]> {
  const titles: string[] = [];
  await app.run(2);
  // The title is read before the window is closed, and half a second is left for the next to open.
  // A window that came later than that would be missed.
  while (g.ui.window.hasWindowShow()) {
    titles.push(app.text('label_title'));
    await app.tap('btn_close');
    await app.run(0.5);
  }
  return titles;
}

/** The push that tells a player of it. */
const BANKRUPT = 15;
/**
 * Three days of the pack: status 2 is taken and 1 is there to take. Where the tests set all three
 * to 2, the pack is used up.
 */
const PACKS = [{ status: 2 }, { status: 1 }, { status: 0 }];

test('windows open one after the other, the daily ones once a day', async () => {
  const app = await arrive({ player: { signIn: { status: 1 } }, isNewDay: true });
  expect(await openedByThemselves(app)).toEqual(['Absen Harian', 'Pusat Kegiatan', 'Tugas']);
  // The second arrival is on the same day. The daily windows stay away, while the sign-in comes
  // again because its status is still 1.
  director.loadScene('Lobby');
  expect(await openedByThemselves(app)).toEqual(['Absen Harian']);
});

test('a newcomer with a pack to take is left alone with the rest for that day', async () => {
  const app = await arrive({ player: { novicePack: PACKS }, isNewDay: true });
  expect(await openedByThemselves(app)).toEqual(['Paket Pemula']);
  g.user.novicePack = [{ status: 2 }, { status: 2 }, { status: 2 }];
  director.loadScene('Lobby');
  expect(await openedByThemselves(app)).toEqual([]);
  // Once all packs are taken the list itself is emptied, so nothing is left that could open the
  // window again.
  expect(g.user.novicePack).toEqual([]);
});

test('who has stayed over midnight is shown the new day’s pack, and no button for packs once all are taken', async () => {
  const app = await arrive({ player: { novicePack: [{ status: 2 }, { status: 0 }, { status: 0 }] } });
  expect(await openedByThemselves(app)).toEqual(['Paket Pemula']);
  // Changes the days in place, as if he had taken them all; the button must then be missing when
  // the free chips are opened.
  for (const day of g.user.novicePack) day.status = 2;
  await app.tap('lobby_freechips_btn');
  await app.appears('lobby_task_btn');
  expect(app.visible('lobby_novice_package_btn')).toBe(false);
});

test('who still has a seat is led back to it, and nothing else opens unless it is gone', async () => {
  const online = { svrType: 'korrinHundred', ip: 'ws://there', port: 5, tid: 7, classId: 2701, isSitDown: 1 };
  const app = await arrive({ player: { online, signIn: { status: 1 } } });
  const entered: EnterRecord[] = [];
  g.eventCenter.on(LobbyBeanEvent.EVT_ENTER_KORRIN_HUNDRED, (record) => void entered.push(record), app);
  await app.until(() => entered.length > 0);
  // The record keeps the address, table and class, drops `svrType` and `isSitDown`, and asks for a
  // seat with `autoSit`.
  expect(entered).toEqual([{ ip: 'ws://there', port: 5, tid: 7, classId: 2701, autoSit: 1 }]);
  // The seat is forgotten as soon as he is led to it, so the next arrival won't lead him there
  // again.
  expect(g.user.online).toBeUndefined();
  expect(g.ui.window.hasWindowShow()).toBe(false);
  // The sign-in that had been waiting opens after all, since no table has taken him in.
  await app.until(() => g.ui.window.hasWindowShow());
});

test('from a table the player comes back to the list he chose it from, then to the bars', async () => {
  const app = await arrive();
  await app.run(2);
  // The state that a table leaves behind: where he had come from, which game it was, and that he
  // was sent away for doing nothing.
  Object.assign(g, {
    enterGameFrom: 'tablelist',
    curGame: 'ludra',
    lastScene: 'LudraGame',
    noOperateForLongTime: true,
  });
  director.loadScene('Lobby');
  await app.reads('Cocok untuk Anda');
  expect(app.visible('lobby_entry2')).toBe(false);
  await app.reads('sudah lama tidak mengoperasi');
  await app.tap('btn_green');
  // The message lies over the list and has to be closed first; the return button then brings the
  // bars back.
  await app.tap('base_list_return_btn');
  await app.appears('lobby_entry2');
});

test('the back key closes what is open, then asks before leaving', async () => {
  const app = await arrive();
  const back = async () => {
    g.eventCenter.emit(LobbyBeanEvent.ON_KEY_BACK_PRESSED);
    await app.run(1);
  };
  await app.tap('lobby_freechips_btn');
  await app.run(1);
  await back();
  expect(app.visible('lobby_free_chips_node')).toBe(false);
  await app.tap('lobby_entry2');
  await app.until(() => g.enterGameFrom === 'tablelist');
  await back();
  expect(app.visible('table_list_node')).toBe(false);
  // With the free chips and the list closed, nothing is left for the key to close, so this third
  // press opens the question about leaving.
  await back();
  expect(g.ui.window.isDuplicated('GuideFada')).toBe(true);
});

test.each([
  ['while the lobby is being fetched', 0],
  ['before its first frame', 0.15],
  ['during his entrance', 0.5],
  ['in the lobby', 3],
])('who is signed out %s stands at the front door and can come back', async (_, seconds) => {
  // Signs in by hand, so that the times count from the moment the player is known; 0 s falls
  // before the lobby is there.
  const app = await startApp();
  await app.tap('guest_button');
  await app.until(() => g.user.uid > 0);
  await app.run(seconds);
  g.eventCenter.emit(LobbyBeanEvent.EVT_LOGOUT);
  await app.run(3);
  // Signing out has to win over a lobby that is still on its way: three seconds later no scene,
  // uid or window of his may remain.
  expect([g.curScene, g.user.uid, g.ui.window.hasWindowShow()]).toEqual(['Login', 0, false]);
  await app.tap('guest_button');
  await app.until(() => director.sceneName === 'Lobby');
});

test('what a table has told one player is no news for the next', async () => {
  const app = await arrive();
  // Both flags would open a dialog on arrival. They belong to the player who is leaving, so
  // signing out has to clear them.
  Object.assign(g, { isUserLocked: true, noOperateForLongTime: true });
  g.eventCenter.emit(LobbyBeanEvent.EVT_LOGOUT);
  await app.tap('guest_button');
  await app.until(() => director.sceneName === 'Lobby');
  await app.run(3);
  expect(app.visible('Dialog')).toBe(false);
});

test('signing out while the free chips close leads out of the lobby', async () => {
  const app = await startApp({ query: 'edition=korrin' });
  await toLobby(app);
  await app.run(2);
  await app.tap('lobby_freechips_btn');
  await app.run(1);
  await app.tap('free_node_cover');
  // The tap on the cover has just begun to close the panel, and no time passes before he signs
  // out.
  g.eventCenter.emit(LobbyBeanEvent.EVT_LOGOUT);
  await app.appears('guest_button');
});

test('prizes that wait are not shown to nobody', async () => {
  const app = await arrive();
  // Two prizes, so that one is still waiting behind the other when he signs out.
  for (const chips of [1000, 2000]) g.ui.showPrizeView({ chips });
  await app.run(0.3);
  g.eventCenter.emit(LobbyBeanEvent.EVT_LOGOUT);
  await app.appears('guest_button');
  expect(app.visible('PrizeView')).toBe(false);
});

test('a player who cannot pay for the game he looked at is shown where to get chips, once', async () => {
  const app = await arrive({ player: { bankruptCondition: { zq: 10_000_000 } } });
  // He has 2 million chips and the limit is 10 million. The first visit to the list leads to the
  // window, the second one doesn't, though nothing about his chips has changed.
  for (const isShown of [true, false]) {
    await app.tap('lobby_entry2');
    await app.until(() => g.enterGameFrom === 'tablelist');
    await app.run(1);
    await app.tap('base_list_return_btn');
    await app.run(2.5);
    expect(g.ui.window.isDuplicated('GuideFada')).toBe(isShown);
    // Clears the window of the first round, so that the second check can't find it still open.
    g.ui.window.removeAllWindow();
    await app.run(1);
  }
});

test('after his first hands a player is shown the exchange shop, and any tap leads there', async () => {
  // with so many icons all are smaller
  const switches = ['exchange', 'exchangeGuide', 'newYearPray', 'luckyOneSwitch', 'rechargLott', 'lasserBairamSwitch'];
  const funcSta = Object.fromEntries(switches.map((name) => [name, 1]));
  const app = await arrive({ player: { isPlaying: true, funcSta } });
  await app.reads('Pusat tukar sudah online');
  await app.run(1.5);
  const { scale } = app.find('exchange_shop_node');
  // The tap goes to the cover and not to the icon: anywhere on the screen must do.
  await app.tap('novice_guide_node_cover');
  await app.run(1);
  expect(g.ui.window.isDuplicated('ExchangeShopView')).toBe(true);
  g.ui.window.removeAllWindow();
  await app.run(1);
  // Compared with the size before the tap and not with 1, because the icons are smaller here.
  expect(app.find('exchange_shop_node').scale).toBeCloseTo(scale);
  await app.tap('lobby_entry2');
  await app.reads('Meja Ludra');
});

test.each([
  [{ supportChips: 5000, enableBankruptPaySet: 1 }, 'FirstBankRupt'],
  [{ enableBankruptPaySet: 1 }, 'BankruptFadaView'],
  [{}, undefined],
])('who lost everything at a table (%j) is met with %s, once', async (bankruptData, window) => {
  const app = await arrive();
  await app.run(2);
  g.bankruptData = { type: BANKRUPT, ...bankruptData };
  // The first load may open the window named in the case; the second one must open none, so the
  // news is used up by the first. With empty data neither load opens one.
  for (const expected of [window, undefined]) {
    director.loadScene('Lobby');
    await app.run(2.5);
    const open = ['FirstBankRupt', 'BankruptFadaView'].find((name) => g.ui.window.isDuplicated(name));
    expect(open).toBe(expected);
    g.ui.window.top?.destroy();
  }
});

test.each([0.5, 1.5])('help that comes %d s after the lobby is all that a ruined player hears of', async (seconds) => {
  const app = await arrive();
  // Without the help this would lead to the message that his chips are below the limit of the
  // table. The push has to suppress it, whether it comes 0.5 s or 1.5 s after the start.
  g.vindleNotEnoughChipsKicked = 7500;
  await app.run(seconds);
  app.operator.world.pushes.toUser(g.user.uid, BANKRUPT, { supportChips: 200_000 });
  await app.run(2);
  // nothing else leads to it
  g.ui.window.onCoverTouch();
  g.ui.window.removeAllWindow();
  await app.run(0.5);
  // Neither a touch on the cover nor the removal of all windows may make him lose the help: half a
  // second later it is on top.
  expect(g.ui.window.top?.name).toBe('FirstBankRupt');
  g.ui.window.top?.destroy();
  await app.run(1);
  expect(app.texts().filter((text) => text.includes('Chip Anda kurang dari'))).toEqual([]);
});

test('chips, chest and red dots follow what happens', async () => {
  const app = await arrive();
  await app.run(2);
  expect(app.text('lobby_top_userinfo/label_chips')).toBe('2M');
  // The silent change isn't told to the client, which still shows 2M until it asks for the sum
  // itself. With 500,000 more the label reads 2.5M.
  app.operator.world.accounts.addChips(g.user.uid, 500_000, { silent: true });
  g.dataBean.syncChips();
  await app.run(1.5);
  expect(app.text('lobby_top_userinfo/label_chips')).toBe('2.5M');

  expect(app.visible('timed_box_node/red_dot')).toBe(false);
  expect(app.text('timed_box_count_down')).toMatch(/^00:5\d$/);
  // Less than a minute was left on the chest, so 62 s are enough to run it down; the red dot then
  // takes the place of the time.
  await app.run(62);
  expect(app.visible('timed_box_count_down')).toBe(false);
  expect(app.visible('timed_box_node/red_dot')).toBe(true);

  // One of the five counts is 1 and the rest are 0: a single task is enough for the dot on the
  // button.
  g.user.redDot.taskDaily = { all: 0, zq: 1, orvel: 0, korrin: 0, vindle: 0 };
  g.eventCenter.emit(LobbyBeanEvent.EVT_REDDOT_BROADCAST);
  expect(app.visible('lobby_freechips_btn/red_dot')).toBe(true);
});

test.each([
  ['ludra', 'LudraGame'],
  ['vindle', 'VindleGame'],
])('after an update of the servers the %s edition goes on with its own game', async (edition, scene) => {
  const app = await startApp({ query: `edition=${edition}` });
  // Set before the player signs in, so that the lobby finds it on arrival and offers the way to
  // the table.
  g.serverUpdate = true;
  await toLobby(app);
  await app.reads('Sever sudah ditingkatkan');
  await app.tap('btn_green');
  await app.until(() => director.sceneName === scene);
});
