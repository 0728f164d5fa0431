/*
 * Collects the rewards for waiting, for signing in daily and for following a guide, with the clock
 * moved on between requests. Payouts are tested next to the refusals around them, such as a chest
 * opened too early or a reward asked for twice.
 */
import { expect, test } from 'vitest';
import { ErrorCode } from '../../src/protocol/errorCode';
import { startOperator } from '../testing/startOperator';

const DAY = 24 * 3600 * 1000;

test('the chest opens when its time is over, once', () => {
  const { clock, signIn } = startOperator();
  const player = signIn('a');
  expect(player.post('online_box/getBox')).toMatchObject({ status: 0, remain: 60 });
  expect(player.post('online_box/getReward').ret).toBe(ErrorCode.ERR_TIME_LIMIT);
  // One millisecond short of the minute, the rest is rounded up to a whole second and the chest
  // stays shut.
  clock.advance(59_999);
  expect(player.post('online_box/getBox')).toMatchObject({ status: 0, remain: 1 });
  clock.advance(1);
  expect(player.post('online_box/getBox')).toMatchObject({ status: 1, remain: 0 });
  // The reward arrives as JSON text inside the answer, so it is parsed once more.
  const { chips } = JSON.parse(player.post('online_box/getReward')['reward'] as string);
  expect(player.post('users/chips')['chips']).toBe((player.user['chips'] as number) + chips);
  // Taking a chest starts the next, which needs 180 seconds.
  expect(player.post('online_box/getBox')).toMatchObject({ status: 0, remain: 180 });
});

test('seven days in a row bring the prize of the week, then the next week begins', () => {
  const { clock, signIn } = startOperator();
  const player = signIn('a');
  const statuses = () =>
    (player.post('sign_in/list')['prizeInfo'] as { status: number }[]).map(({ status }) => status).join('');
  for (let day = 1; day <= 7; day++) {
    expect(player.post('sign_in/list')).toMatchObject({ curDay: day, totalDays: day - 1 });
    // Refused even on day seven, as that day's own award hasn't been taken yet.
    expect(player.post('sign_in/getAward', { isContPrize: 1 }).ret).toBe(ErrorCode.ERR_REWARD_END);
    expect(player.post('sign_in/getAward', { day })).toMatchObject({
      ret: 0,
      contPrize: { status: day === 7 ? 1 : 0 },
    });
    expect(player.post('sign_in/getAward', { day: day + 1 }).ret).toBe(ErrorCode.ERR_REWARD_END);
    // No step after the seventh day, so the statuses below are still those of the full week.
    if (day < 7) clock.advance(DAY);
  }
  expect(statuses()).toBe('2222222');
  // what was earned waits for its owner
  clock.advance(3 * DAY);
  expect(player.post('sign_in/getAward', { isContPrize: 1 })).toMatchObject({ ret: 0, prize: { magic: 20 } });
  clock.advance(DAY);
  // The new week shows 1 for the day that can be taken now and 0 for those ahead.
  expect(statuses()).toBe('1000000');
});

test('a day left out begins the week anew', () => {
  const { clock, signIn } = startOperator();
  const player = signIn('a');
  player.post('sign_in/getAward');
  // Two days on, one day was missed: curDay falls back to 1 where an unbroken row would give 2,
  // while totalDays keeps the award already taken.
  clock.advance(2 * DAY);
  expect(player.post('sign_in/list')).toMatchObject({ curDay: 1, totalDays: 1 });
});

test('who has seen the guide is led once, and paid once', () => {
  const { signIn } = startOperator();
  const player = signIn('a');
  expect(player.user['newPlayerGuide']).toMatchObject({ vindle: { hasGuide: 1, hasGotReward: 0 } });
  player.post('guide/setShow', { gameType: 'vindle' });
  const { chips } = player.post('guide/getReward', { gameType: 'vindle' })['reward'] as { chips: number };
  expect(player.post('guide/getReward', { gameType: 'vindle' }).ret).toBe(ErrorCode.ERR_REWARD_END);
  expect(player.post('users/chips')['chips']).toBe((player.user['chips'] as number) + chips);
  // Signing in again as the same player shows that both marks outlast the session.
  expect(signIn('a').user['newPlayerGuide']).toMatchObject({ vindle: { hasGuide: 0, hasGotReward: 1 } });
});
