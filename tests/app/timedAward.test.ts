/*
 * Follows the timed chest from its countdown to the prize and on to the next countdown, also when
 * the line is cut, an answer is lost or the operator fails at first. The operator's balance is the
 * measure: the reels, the prize window and finally the client's own chips have to agree with it.
 */
import { expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { DataBeanEvent } from '../../src/core/events';
import type { Node } from '../../src/engine';
import { ErrorCode } from '../../src/protocol/errorCode';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';

const READY = 'Ambil bonus';

/** What can be read through the windows of the reels. */
const reels = (machine: Node) =>
  machine.children
    .filter(({ name }) => name === 'reel')
    .map((reel) => {
      // The strip slides behind its mask, so the visible child is the one whose `y` cancels that
      // of the strip: with the strip at -200 it is the child at 200. If none is within 1 of the
      // middle, the reel adds nothing and the result is shorter.
      const strip = reel.get('mask_node/num_node');
      return strip.children.find(({ y }) => Math.abs(y + strip.y) < 1)?.name;
    })
    .join('');

test('the chest fills, gets lost on the way, then its reels roll to what it brought and the next one counts down', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  await app.tap('timed_box_node');
  await app.appears('TimedAwardView');
  await app.run(1);
  expect(app.text('btn_award')).toMatch(/^00:5\d$/);
  expect(reels(app.find('machine'))).toBe('$$$$');
  await app.until(() => app.text('btn_award') === READY, 65);
  await app.run(0.5);
  const owned = () => app.operator.world.accounts.byUid(g.user.uid)!.chips;
  const before = owned();

  app.host.line = 'cut';
  await app.tap('btn_award');
  await app.reads('Jaringan saat ini tidak bagus');
  app.host.line = 'up';
  await app.run(1);
  expect(owned()).toBe(before);

  app.host.loseAnswer('online_box/getBox');
  await app.tap('btn_award');
  await app.run(0.5);
  g.ui.window.onCoverTouch();
  // The client's chips hold still while the reels roll, even after the cover was touched, and
  // match the operator's at the end.
  expect(g.user.chips).toBe(before);
  await app.appears('PrizeView');
  // The reels count thousands in four digits: a gain of 5,000 would read "0005".
  expect(reels(app.find('machine'))).toBe(String((owned() - before) / 1000).padStart(4, '0'));
  await app.reads(`${(owned() - before) / 1000}K`);
  await app.until(() => /^02:5\d$/.test(app.text('btn_award')));
  expect(g.user.chips).toBe(owned());
});

test('a full chest opens from the exit prompt, too, right after the line was lost', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.until(() => g.user.redDot.timedBox === 1, 70);
  g.eventCenter.emit(DataBeanEvent.EVT_NEWS_MISSED);
  await app.run(1);
  g.ui.showWindow('GuideFada', { isFromLogOut: true });
  await app.tap('way_timedAward');
  await app.appears('TimedAwardView');
  g.eventCenter.emit(DataBeanEvent.EVT_NEWS_MISSED);
  await app.run(1);
  await app.tap('btn_award');
  await app.appears('PrizeView');
});

test.each([ErrorCode.ERR_INNER, ErrorCode.ERR_PARAM])(
  'a chest that the operator couldn’t tell of at first (%i) can be asked for again',
  async (ret) => {
    const app = await startApp();
    await toLobby(app);
    await app.run(2);
    app.host.answer('online_box/getBox', { ret });
    g.ui.showWindow('TimedAwardView');
    await app.appears('TimedAwardView');
    await app.appears('btn_load_again');
    // Replaced before the tap, because the button asks `getBox` again and would otherwise meet the
    // same error.
    app.host.answer('online_box/getBox', { ret: 0, status: 0, remain: 30 });
    await app.tap('btn_load_again');
    await app.until(() => /^00:\d\d$/.test(app.text('btn_award')));
  },
);
