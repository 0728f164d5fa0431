import { beforeEach, expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { LobbyBeanEvent } from '../../src/core/events';
import { Sprite, Toggle } from '../../src/engine';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

let app: World;

beforeEach(async () => {
  app = await startApp();
  await toLobby(app);
  await app.run(2);
});

async function open(): Promise<void> {
  await app.tap('btn_more');
  await app.tap('btn_mail');
  await app.appears('MailItem');
}

const account = () => app.operator.world.accounts.byUid(g.user.uid)!;

test('the gift of a letter is taken once; then nothing waits any more', async () => {
  await open();
  const before = account().chips;
  await app.tap('btn_claim');
  await app.appears('PrizeView');
  expect(account().chips).toBe(before + 500_000);
  expect(g.user.redDot.mail.system).toBe(0);
  await app.until(() => !app.visible('PrizeView'), 20);
  expect(app.visible('btn_claim')).toBe(false);
  g.ui.window.removeAllWindow();
  await app.run(0.6);
  await open();
  await app.reads('Sudah diambil');
  expect(app.visible('btn_claim')).toBe(false);
});

test.each([
  ['a letter without a gift on the tab he looks at', [{ id: 9, time: 1, content: 'Halo!', get: '' }], 0],
  ['an empty box', [], 1],
])('only what was looked at puts the lobby’s dot out: %s', async (_, info, system) => {
  g.user.redDot.mail = { system: 1, friend: 1 };
  app.host.answer('mail/list', { ret: 0, info });
  g.ui.showWindow('MailView', { type: 2 });
  await app.appears('MailView');
  await app.run(1);
  expect([g.user.redDot.mail, app.visible('btn_claim')]).toEqual([{ system, friend: 1 }, false]);
});

test('a letter that comes while one reads the others lies on top of them', async () => {
  await open();
  await app.tap('tab1');
  await app.reads('Tidak ada email teman');
  const form = { uid: String(g.user.uid), loginKey: g.user.loginKey };
  // he is greeted by whoever is there
  app.operator.request({ method: 'POST', path: '/api/friend/list', form });
  await app.reads('Salam kenal, ya');
});

test('a gift whose answer gets lost can be taken again', async () => {
  await open();
  app.host.answer('mail/getGiftAll', 'nonsense');
  await app.tap('btn_claim');
  await app.reads('Jaringan saat ini tidak bagus');
  expect(app.visible('btn_claim')).toBe(true);
  expect(g.user.redDot.mail.system).toBe(1);
});

test('only letters that were seen and stay ticked are thrown away', async () => {
  const letters = Array.from({ length: 30 }, (_, i) => ({ id: `m${i + 1}`, time: 1, content: `Surat ${i + 1}.` }));
  app.host.answer('mail/list', { ret: 0, info: letters });
  app.host.answer('mail/del', { ret: 0, delList: ['m2', 'm3', 'm4', 'm5'] });
  await open();
  await app.tap('btn_delete');
  expect(app.find('btn_delete').component(Sprite).picturePath).toBe('kit/round-red');
  await app.tap('MailItem/box');
  await app.tap('btn_confirm');
  await app.reads('Hapus surat sukses');
  const { request } = app.host.requests.findLast(({ request }) => request.url.endsWith('mail/del'))!;
  expect(request.body).toMatchObject({ id: 'm2,m3,m4,m5' });
  expect(app.texts().filter((text) => /^Surat \d/.test(text))).toEqual([1, 6, 7, 8, 9].map((id) => `Surat ${id}.`));
});

test.each([
  ['gone from the screen', false],
  ['told to be gone after the window was closed', true],
])('letters that were thrown away are %s, also when the answer got lost', async (_, hasLeft) => {
  await open();
  await app.tap('btn_delete');
  app.host.losesAnswers = true;
  await app.tap('btn_confirm');
  await app.run(0.3);
  if (hasLeft) g.ui.window.removeAllWindow();
  app.host.restore();
  await app.reads('Hapus surat sukses');
  expect(app.visible('MailItem')).toBe(false);
});

test('who closes the window before his last gift has come leaves no red dot behind', async () => {
  await open();
  app.host.latency = 300;
  await app.tap('btn_claim');
  g.ui.window.removeAllWindow();
  await app.appears('PrizeView');
  await app.until(() => g.user.redDot.mail.system === 0);
});

test('long letters are written smaller, and stay unticked when they are read anew', async () => {
  const letters = ['Kabar. '.repeat(60), 'Halo!'].map((content, id) => ({ id, time: 1, content }));
  app.host.answer('mail/list', { ret: 0, info: letters });
  await open();
  const { height, scale } = app.find('MailItem/content');
  expect(height * scale).toBeCloseTo(90);
  await app.tap('btn_delete');
  await app.tap('MailItem/box');
  const asked = app.host.requests.length;
  g.eventCenter.emit(LobbyBeanEvent.EVT_MAIL_ARRIVED);
  await app.run(0.3);
  expect(app.host.requests.length).toBeGreaterThan(asked);
  expect(app.find('MailItem/box').component(Toggle).isChecked).toBe(false);
});

test('an empty box says so', async () => {
  await open();
  await app.tap('tab1');
  await app.reads('Tidak ada email teman');
});
