/*
 * Runs the app on a pretended Android phone or iPhone and follows what passes between them: the
 * guest's key, typed text, the way to the store and uploaded pictures. The phone is made anew for
 * each test but outlives the app. Calling start a second time therefore acts as a restart on a
 * phone that still has its storage.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { pngFile } from '../../server/testing/pictureFiles';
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
  // The operator comes with the app, so the phone learns of it only now and again after each
  // start.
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
    // Takes away the copy in the app's storage only. The key must come back from the place outside
    // it that writeToSD writes to.
    phone.storage.removeItem(KEY);
    await start();
    await app.until(() => g.user.uid > 0);
    expect(phone.storage.getItem(KEY)).toBe(key);

    // An empty text in that place means that the guest is to be forgotten. loginType goes too,
    // because with it the app signs in by itself, as it did just above, and signIn needs the guest
    // button.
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
    // The two ways are noted in different lists, by the phone or by the host, so both are
    // searched.
    expect([...phone.calls, ...app.host.calls]).toContain(way);
  });

  test('a picture for the head and one for customer service both arrive where they were meant to', async () => {
    await signIn();
    const slips: string[] = [];
    const take = ({ jsonData }: { jsonData: string }) => slips.push(JSON.parse(jsonData).info.url);
    g.eventCenter.on(DataBeanEvent.EVT_UPLOAD_FEEDBACK_PIC, take, slips);
    const sendSlip = (name: string, file: Uint8Array) => {
      phone.files.write(name, file);
      g.uploadFeedbackPic = true;
      g.native.onGetPic(phone.files.root + name);
    };
    g.native.getHeadPic('g.native.onGetPic');
    await app.reads('Sedang upload');
    // The slip is sent while the head picture is still on its way. Neither may have arrived yet,
    // and the next lines show that the head is done by the time the slip is.
    sendSlip('slip.png', pngFile());
    expect([g.user.sPic, slips]).toEqual(['', []]);
    await app.until(() => slips.length > 0);
    expect(g.user.sPic).toMatch(/^uploads\/.*jpg$/);
    // Four bytes that are no picture fail with a message and add nothing to slips, so the picture
    // after them makes the count two.
    sendSlip('no picture', new Uint8Array([1, 2, 3, 4]));
    await app.reads('Upload gagal');
    sendSlip('another.png', pngFile());
    await app.until(() => slips.length === 2);
    // The endings tell the two kinds apart: slips stay png, the head stays the jpg it was,
    // untouched by the later uploads.
    expect([...slips, g.user.sPic].map((url) => url.slice(-3))).toEqual(['png', 'png', 'jpg']);
  });

  test('a picture that the phone has forgotten doesn’t hold up the next one', async () => {
    await signIn();
    const upload = system === 'android' ? 'uploadFile' : 'uploadFile:and2:and3:and4:';
    const answer = phone.answers[upload]!;
    // The phone takes the order and never reports back, which leaves the upload open.
    phone.answers[upload] = () => {};
    g.native.getHeadPic('g.native.onGetPic');
    await app.reads('Sedang upload');
    phone.answers[upload] = answer;
    await app.wait(60);
    // Asked for after a minute of silence; within 70 seconds more the lost upload must have given
    // way to this one.
    g.native.getHeadPic('g.native.onGetPic');
    await app.wait(70);
    expect(g.user.sPic).toMatch(/^uploads\/.*jpg$/);
  });
});
