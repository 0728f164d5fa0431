/*
 * Watches the chest at a Ludra table, where it has its own button and countdown. The first test
 * lets the time pass with the operator's real answers, while the second puts canned ones in place
 * to make the client and the operator disagree about whether it is full.
 */
import { expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { TableBeanEvent } from '../../src/core/events';
import { ErrorCode } from '../../src/protocol/errorCode';
import { startApp } from '../harness/startApp';
import { toTable } from '../harness/toTable';

test('the chest on the table counts down, opens when it is time and begins anew', async () => {
  const app = await startApp();
  await toTable(app, 'ludra', { chips: 100_000_000 });
  g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_STAND_UP);
  await app.run(0.5);
  expect(app.text('time_bg')).toMatch(/^00:5\d$/);
  await app.tap('TreasureBox');
  await app.tap('timed_award_btn');
  await app.reads('Belum sampai waktu untuk ambil bonus');
  // Outlasts the first countdown, which was below a minute. The time is hidden once the chest is
  // full.
  await app.run(61);
  expect(app.visible('timed_award_btn/time')).toBe(false);
  await app.tap('timed_award_btn');
  await app.appears('PrizeView');
  await app.run(3);
  expect(g.user.chips).toBe(app.operator.world.accounts.byUid(g.user.uid)!.chips);
  expect(app.text('timed_award_btn/time')).toMatch(/^02:5\d$/);
});

test('a full chest opens after news of the red dots, and counts on when the operator refuses it', async () => {
  const app = await startApp();
  await toTable(app, 'ludra');
  g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_STAND_UP);
  app.host.answer('online_box/getBox', { ret: 0, status: 1 });
  g.lotteryInfo.refreshChest();
  await app.run(0.5);
  // This news names `feedback` alone. That it says nothing of the chest must not make a full one
  // count as empty.
  app.host.answer('users/updateUserRedDot', { ret: 0, redDot: { feedback: 1 } });
  g.lotteryInfo.getUserRedDotData();
  await app.run(0.5);
  app.host.answer('online_box/getReward', { ret: ErrorCode.ERR_TIME_LIMIT });
  // Set before the tap, so that after the refusal the client learns of 40 remaining seconds and
  // the label goes on from there, at 00:3x.
  app.host.answer('online_box/getBox', { ret: 0, status: 0, remain: 40 });
  await app.tap('TreasureBox');
  await app.tap('timed_award_btn');
  await app.until(() => /^00:3\d$/.test(app.text('timed_award_btn/time')));
  expect(app.visible('timed_award_btn/time')).toBe(true);
});
