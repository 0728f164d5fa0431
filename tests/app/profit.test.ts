/*
 * Lets the operator report the winnings of a visit and checks the window that shows them in the
 * lobby, the way from there to a shared picture, and the waiting behind another window. The report
 * is a fixed answer, fetched by getProfitData.
 */
import { expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { DataBeanEvent } from '../../src/core/events';
import { startApp } from '../harness/startApp';
import { TestPhone } from '../harness/TestPhone';
import { toLobby } from '../harness/toLobby';

/**
 * 360,061.9 seconds are 100 hours, 1 minute and 1 second with the fraction dropped, hence
 * '100:01:01'. The time falls on 13 September 2020 in UTC; the test leaves the last digit of the
 * day open, as it depends on the time zone.
 */
const VISIT = { ret: 0, winChips: 1_234_567, playCount: 12, playTime: 360_061.9, time: 1_600_000_000 };

test('a visit that won something is shown in the lobby, and to friends', async () => {
  const phone = new TestPhone('android');
  const app = await startApp({ device: phone.device });
  phone.operator = app.operator;
  await toLobby(app);
  await app.run(2);
  app.host.answer('table/winNotice', { ...VISIT, winChips: 0 });
  g.dataBean.getProfitData('zq');
  await app.run(1);
  expect(app.visible('LudraAppProfitView')).toBe(false);
  app.host.answer('table/winNotice', VISIT);
  g.dataBean.getProfitData('zq');
  await app.appears('LudraAppProfitView');
  for (const fact of ['1.23M', 'Set total: 12', 'Waktu: 100:01:01', 'Tanggal: 2020-09-1']) await app.reads(fact);
  await app.tap('btn_share');
  expect(app.visible('btn_share')).toBe(true);
  // The test itself reports the picture as uploaded; the link is requested with its address, and
  // the phone shares after that.
  g.eventCenter.emit(DataBeanEvent.UPLOAD_PROFIT_FEED, { ret: 0, info: { url: 'http://pictures/card.jpg' } });
  await app.until(() => phone.calls.includes('shareFeed'));
  const { request } = app.host.requests.findLast(({ request }) => request.url.endsWith('share/getShareLink'))!;
  expect(decodeURIComponent(String(request.body))).toContain('chips=1234567&captureImageUrl=http://pictures/card.jpg');
  await app.tap('btn_close');
  await app.run(0.1);
  expect(app.visible('LudraAppProfitView')).toBe(false);
});

test('it makes room for the window that the player has asked for meanwhile', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  app.host.answer('table/winNotice', VISIT);
  // Delays the report long enough for the friends window to open first.
  app.host.latency = 400;
  g.dataBean.getProfitData('zq');
  await app.tap('lobby_friend_btn');
  await app.run(2);
  expect(app.visible('LudraAppProfitView')).toBe(false);
  await app.tap('btn_close');
  await app.appears('LudraAppProfitView');
});
