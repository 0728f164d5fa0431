import { beforeEach, expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { director, Toggle } from '../../src/engine';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

let app: World;

beforeEach(async () => {
  app = await startApp();
  await toLobby(app);
  await app.run(2);
});

const saves = () => app.host.requests.filter(({ request }) => request.url.includes('setting/edit')).length;
const isOn = (row: string) => app.find(`${row}/toggle`).component(Toggle).isChecked;

async function open(): Promise<void> {
  g.ui.showWindow('LudraAppSettingView');
  await app.run(1);
}

test('a change holds at once and is saved once, whatever closes the window', async () => {
  await open();
  const before = isOn('setting_vibrate');
  await app.tap('setting_vibrate/toggle');
  await app.drag('slider/knob', -400, 0);
  expect(g.user.settingInfo).toMatchObject({ vibrate: before ? 0 : 1, volume: 0.01 });
  await app.tap('btn_close');
  await app.run(1);
  expect(saves()).toBe(1);
  g.user.settingInfo = undefined;
  await open();
  expect(isOn('setting_vibrate')).toBe(!before);
  expect(g.user.settingInfo).toMatchObject({ volume: 0.01 });
});

test('what was changed is there after the next start, though the page was closed with the window open', async () => {
  await open();
  const before = isOn('setting_vibrate');
  await app.tap('setting_vibrate/toggle');
  app.host.hide();
  await app.run(0.1, () => {});
  // nothing comes from a closed page
  app.host.line = 'cut';
  app = await startApp({ before: app, device: { storage: app.host.storage } });
  await app.until(() => director.sceneName === 'Lobby');
  await app.run(2);
  await open();
  expect(isOn('setting_vibrate')).toBe(!before);
});

test.each([
  ['', () => {}],
  [', also when it is saved before', () => app.lookAway(0.3)],
])("what is changed before the account's settings have come stays changed%s", async (_, goOn) => {
  g.ui.showWindow('LudraAppSettingView');
  await app.until(() => app.host.requests.some(({ request }) => request.url.endsWith('setting/info')));
  // only the answer takes so long
  app.host.latency = 1500;
  await app.run(0.05);
  app.host.latency = 20;
  const before = isOn('setting_vibrate');
  await app.tap('setting_vibrate/toggle');
  await goOn();
  await app.run(2);
  expect(isOn('setting_vibrate')).toBe(!before);
  expect(g.user.settingInfo).toMatchObject({ vibrate: before ? 0 : 1 });
});

test('who closes the settings and looks again before the first answer finds what he has changed', async () => {
  app.host.latency = 700;
  g.ui.showWindow('LudraAppSettingView');
  await app.appears('setting_vibrate');
  const before = isOn('setting_vibrate');
  await app.tap('setting_vibrate/toggle');
  await app.tap('btn_close');
  await open();
  await app.run(2);
  expect(isOn('setting_vibrate')).toBe(!before);
  app.host.line = 'cut';
  await app.tap('btn_close');
  app.host.restore();
  await open();
  await app.run(2);
  expect(isOn('setting_vibrate')).toBe(!before);
});

test('what was changed on a broken line is kept all the same, though nobody opens the settings again', async () => {
  await open();
  const before = isOn('setting_vibrate');
  app.host.line = 'cut';
  await app.tap('setting_vibrate/toggle');
  await app.tap('btn_close');
  await app.run(5);
  app.host.restore();
  await app.run(6);
  const sent = saves();
  await app.run(4);
  expect(saves()).toBe(sent);
  g.user = { ...g.user, settingInfo: undefined, unsavedSettings: undefined };
  await open();
  expect(isOn('setting_vibrate')).toBe(!before);
});

test('of two changes the later one is kept, also when the first is held up on its way', async () => {
  await open();
  const before = isOn('setting_vibrate');
  await app.tap('setting_vibrate/toggle');
  app.host.latency = 1500;
  await app.tap('btn_close');
  app.host.latency = 20;
  await open();
  await app.tap('setting_vibrate/toggle');
  await app.tap('btn_close');
  await app.run(4);
  g.user = { ...g.user, settingInfo: undefined };
  await open();
  expect(isOn('setting_vibrate')).toBe(before);
});

test('logging out leaves the account as it was', async () => {
  await open();
  await app.tap('setting_vibrate/toggle');
  await app.tap('btn_logout');
  await app.until(() => director.sceneName === 'Login');
  expect(saves()).toBe(0);
});
