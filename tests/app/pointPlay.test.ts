/*
 * Follows the point play button from a table to its ranking and the remaining time, then lets the
 * activity end and expects the button to disappear.
 */
import { expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { TableBeanEvent } from '../../src/core/events';
import { shownTexts } from '../harness/nodes';
import { startApp } from '../harness/startApp';
import { toTable } from '../harness/toTable';

test('a table leads to the ranking, until it is over', async () => {
  const app = await startApp();
  await toTable(app, 'ludra', { chips: 100_000_000 });
  g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_STAND_UP);
  await app.run(0.5);
  await app.tap('point_play_btn');
  await app.appears('PointPlayViewItem');
  expect(shownTexts(app.find('time_left')).join(' ')).toMatch(/\d\d Hari : \d\d Jam : \d\d Menit/);
  await app.tap('btn_close');

  // The button is still there after the end; the tap on it brings the closed answer, which shows
  // the notice and removes the button.
  app.host.answer('activity_point_play/more', { ret: 0, isOpen: 0, leftTime: 0, rank: [] });
  await app.run(0.5);
  await app.tap('point_play_btn');
  await app.reads('Belum ada peringkat saat ini');
  expect(app.visible('point_play_btn')).toBe(false);
});
