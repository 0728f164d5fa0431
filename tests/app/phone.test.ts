import { beforeEach, describe, expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { DataBeanEvent } from '../../src/core/events';
import { EditBox } from '../../src/engine';
import { startApp } from '../harness/startApp';
import { TestPhone } from '../harness/TestPhone';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

const KEY = 'guestKey';

let phone: TestPhone;
let app: World;

async function start(): Promise<void> {
  app = await startApp({ device: phone.device });
  phone.operator = app.operator;
}

async function signIn(): Promise<void> {
  await start();
  await app.tap('guest_button');
  await app.until(() => g.user.uid > 0);
}

describe.each(['android', 'ios'] as const)('on %s', (system) => {
  beforeEach(() => {
    phone = new TestPhone(system);
  });

  test('the phone keeps its guest until he wants to be forgotten', async () => {
    await signIn();
    const key = phone.storage.getItem(KEY);
    expect(key).toMatch(/^[0-9a-f]{32}$/);
    expect([...phone.shared.keys()]).toEqual([]);
    await start();
    await app.until(() => g.user.uid > 0);
    expect(phone.storage.getItem(KEY)).toBe(key);

    g.native.writeToSD(g.packageConf.getMacFileName(), '');
    phone.storage.removeItem('loginType');
    await signIn();
    expect(phone.storage.getItem(KEY)).not.toBe(key);
  });

  test('a line for everybody arrives as it was typed', async () => {
    await start();
    await toLobby(app);
    await app.run(2);
    app.operator.world.pushes.toAll(5, { speakerType: 0, name: 'Sistem', msg: 'Kabar', count: 1 });
    await app.appears('btn_pull');
    await app.tap('btn_pull');
    await app.run(0.4);
    app.find('world_input').component(EditBox).type('halo 😀 a=b&c+d 🤣');
    await app.tap('foot/btn_send');
    await app.reads('halo 😀 a=b&c+d 🤣');
  });

  test('who wants to rate the app is led to the phone’s own store', async () => {
    await start();
    await toLobby(app);
    g.ui.showWindow('LudraAppSettingView');
    await app.reads('Komentar');
    await app.tap(app.saying(g.lang.getContent('setting.star')));
    const way = system === 'android' ? 'gotoMarket' : `open ${g.packageConf.getStoreUrl()}`;
    expect([...phone.calls, ...app.host.calls]).toContain(way);
  });

  test('a chosen picture becomes the head, or goes to customer service', async () => {
    await signIn();
    g.native.getHeadPic('g.native.onGetPic');
    await app.reads('Upload sukses');
    expect(g.user.sPic).toMatch(/^uploads\/.*jpg$/);
    const head = g.user.sPic;

    const replies: string[] = [];
    g.eventCenter.on(DataBeanEvent.EVT_UPLOAD_FEEDBACK_PIC, ({ jsonData }) => replies.push(jsonData), replies);
    g.uploadFeedbackPic = true;
    phone.picture = new Uint8Array(4);
    g.native.getHeadPic('g.native.onGetPic');
    await app.reads('Upload gagal');
    phone.picture = new Uint8Array([0x89, 0x50, 0x4e, 0x47]);
    g.native.getHeadPic('g.native.onGetPic');
    await app.until(() => replies.length > 0);
    expect([JSON.parse(replies[0]!).ret, g.user.sPic, g.uploadFeedbackPic]).toEqual([0, head, false]);
  });
});
