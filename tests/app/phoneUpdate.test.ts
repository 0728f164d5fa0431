// Loaded beforehand: the clock of these tests doesn't wait for code.
import '@noble/curves/ed25519.js';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { md5 } from '../../src/shared/CrytoUtil';
import { config, useConfig } from '../../src/shared/config';
import { manifestFiles, newPrivateKey, publicHalf } from '../../tools/update/manifestFiles';
import { startApp } from '../harness/startApp';
import { TestPhone } from '../harness/TestPhone';
import type { World } from '../harness/World';

/**
 * The same key signs the manifests and, through its public half, goes into the config before each
 * test, so both sides have to come from this one pair.
 */
const key = newPrivateKey();
const development = config;

let phone: TestPhone;
let app: World;

beforeEach(() => useConfig({ ...development, updatePublicKey: publicHalf(key) }));
afterEach(() => useConfig(development));

/**
 * The listed code is the md5 of the file's content, so manifest('1.0.1', 'new') fits an app.js
 * that reads 'new' and not the packaged 'old'.
 */
const manifest = (version: string, code: string, appVersion = 99) => ({
  appVersion,
  version,
  updateTips: { title: 'Meja baru', content: 'Ada di toko' },
  dirPaths: [],
  fileInfoList: [{ name: 'app.js', code: md5(code) }],
});

function preparePhone(appVersion = 99): void {
  phone = new TestPhone('android', { 'flist.json': JSON.stringify(manifest('1.0.0', 'old', appVersion)) });
}

/**
 * May be called twice in one test: the phone keeps its files and storage, so the second call is
 * the next launch. The operator is created by startApp, hence it can be attached only afterwards.
 */
async function start(): Promise<void> {
  app = await startApp({ device: phone.device });
  phone.operator = app.operator;
}

test('an update that is ready restarts the app, and the new version signs in', async () => {
  preparePhone();
  for (const [name, text] of Object.entries(manifestFiles(manifest('1.0.1', 'new'), key))) phone.online.set(name, text);
  // The new code already lies there under its .update name, and the last line of the test finds it
  // as app.js.
  phone.files.write('update/app.js.update', 'new');
  phone.storage.setItem('appVersionCode', '99');
  phone.storage.setItem('version', '1.0.1');
  await start();
  await app.until(() => phone.calls.includes('restartApplication'));
  expect(app.visible('guest_button')).toBe(false);
  await start();
  await app.tap('guest_button');
  await app.until(() => g.user.uid > 0);
  expect([g.native.getVersion(), phone.files.read('update/app.js')]).toEqual(['1.0.1', 'new']);
});

test('an update that cannot be fetched keeps nobody out', async () => {
  preparePhone();
  phone.storage.setItem('appVersionCode', '99');
  phone.storage.setItem('version', '1.0.1');
  await start();
  await app.tap('guest_button');
  await app.until(() => g.user.uid > 0);
  // The whole list is compared, so a second attempt or a request for another file would fail here.
  expect(phone.fetched).toEqual(['/update/android_ludra_halvick/flist.md5']);
});

test('who has an old app is invited to the store, once a day, and signs in afterwards', async () => {
  preparePhone(100);
  await start();
  await app.reads('Meja baru');
  await app.tap('btn_close');
  await app.tap('guest_button');
  await app.until(() => g.user.uid > 0);
  // Without the remembered loginType the second launch is to stop at the sign-in buttons, where
  // the absence of the invitation can be checked.
  phone.storage.removeItem('loginType');
  await start();
  await app.appears('guest_button');
  await app.run(1);
  expect(app.texts()).not.toContain('Meja baru');
});
