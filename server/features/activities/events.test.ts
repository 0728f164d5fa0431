/*
 * Plays through the activities as an app would: hands are noted straight in the account book, then
 * web requests ask for state and rewards, and the answers and the balance are compared. Every test
 * starts its own operator through `arrive`, so nothing carries over between them. Time passes only
 * when a test advances the clock, which is how days and pauses are reached.
 */
import { expect, test } from 'vitest';
import { ErrorCode } from '../../../src/protocol/errorCode';
import { HOLIDAY_STAGES } from '../../content/holidayProps';
import { PRAYER_BOXES } from '../../content/prayerDraw';
import { startOperator } from '../../testing/startOperator';

const DAY = 24 * 3600 * 1000;

function arrive() {
  const { operator, clock, signIn } = startOperator();
  const player = signIn('a');
  // No table is involved. The hands are lost with nothing won, so they count for tasks of hands
  // but not for those of wins.
  const play = (hands: number, gameType = 'zq') => {
    for (let hand = 0; hand < hands; hand++)
      operator.world.accounts.noteHand(player.uid, { gameType, hasWon: false, won: 0 });
  };
  const chips = () => operator.world.accounts.byUid(player.uid)!.chips;
  return { clock, signIn, player, play, chips };
}

test('six hands are a prayer; fifty prayers are enough for a day', () => {
  const { clock, player, play } = arrive();
  const info = () => player.post('activity_new_year_pray/info')['info'] as Record<string, unknown>;
  play(65);
  // 65 hands are ten full prayers with five hands left over. Before the first spin there is no
  // result to look at, so it counts as seen.
  expect(info()).toMatchObject({ canUseTimes: 10, hasSeeResult: 1 });
  const { reward } = player.post('activity_new_year_pray/spin', { count: 10 }) as unknown as { reward: unknown[] };
  expect(reward).toHaveLength(10);
  expect(player.post('activity_new_year_pray/spin', { count: 1 }).ret).toBe(ErrorCode.ERR_NOT_ENOUGH);
  expect(info()).toMatchObject({ canUseTimes: 0, hasGotTimes: 10, hasSeeResult: 0 });
  expect(info()['lastResult']).toHaveLength(10);
  player.post('activity_new_year_pray/hasSee');
  expect(info()).toMatchObject({ hasSeeResult: 1 });
  play(400);
  // 465 hands would make 77 prayers, but the day stops at 50, and ten of these are used up.
  expect(info()).toMatchObject({ canUseTimes: 40 });
  clock.advance(DAY);
  // Hands are not carried over either: `playCount` starts again from 0.
  expect(info()).toMatchObject({ canUseTimes: 0, hasGotTimes: 0, playCount: 0 });
});

test('a box of the day is paid once, and not before its time', () => {
  const { player, play, chips } = arrive();
  const open = (index: number) => player.post('activity_new_year_pray/boxChips', { index }).ret;
  play(6 * 5);
  // Thirty hands give five prayers. Three are one too few for the first box, so the refusal below
  // is about prayers made, not prayers earned.
  for (let prayer = 0; prayer < 3; prayer++) player.post('activity_new_year_pray/spin', { count: 1 });
  expect(open(1)).toBe(ErrorCode.ERR_RE_LOGIN);
  player.post('activity_new_year_pray/spin', { count: 1 });
  const before = chips();
  // Only the first try pays. The second finds the box already taken, and the others are refused as
  // well; the balance below proves that just one payment was made.
  expect([open(1), open(1), open(2), open(5)]).toEqual([0, 10041, 10041, 10041]);
  // Requests count the boxes from 1, the list from 0.
  expect(chips()).toBe(before + PRAYER_BOXES[0].chips);
});

test('what was found at the tables opens each box once and is gone then', () => {
  const { player, play, chips } = arrive();
  const claim = (stageId: number) => player.post('lasser_bairam/getReward', { stageId });
  expect(claim(1).ret).toBe(ErrorCode.ERR_NOT_SATISFY_CONDITION);
  play(60);
  const had = player.post('lasser_bairam/info')['propQuantity'] as Record<string, number>;
  const before = chips();
  // Opening the first stage costs one each of props 1 and 2 and sets its state to 2, which means
  // taken.
  expect(claim(1)).toMatchObject({ ret: 0, stageInfo: { 1: 2 }, propQuantity: { 1: had[1]! - 1, 2: had[2]! - 1 } });
  expect(chips()).toBe(before + HOLIDAY_STAGES[1]!.reward.chips!);
  expect(claim(1).ret).toBe(ErrorCode.ERR_NOT_SATISFY_CONDITION);
  expect(claim(8).ret).toBe(ErrorCode.ERR_NOT_FOUND);
});

test('whoever takes a reward at once is told of the next one, too, though it comes with the very next hand', () => {
  const { player, play } = arrive();
  const line = player.listen();
  // Counts only the red dot messages for the weekly tasks, since other activities may send type 14
  // too.
  const timesTold = () => line.pushes.filter((push) => push['type'] === 14 && push['id'] === 11).length;
  const take = (taskId: number) => player.post('activity_center_task_day/reward', { taskId }).ret;
  play(29, 'zq');
  // 29 and 21 make the 50 hands of task 301, while task 303 still lacks one of its 30 hands at zq.
  play(21, 'korrin');
  expect([timesTold(), take(301)]).toEqual([1, 0]);
  play(1, 'zq');
  // No hand was played between taking the first reward and earning the second. If the operator
  // remembered that it had already told the player, this second message would be missing.
  expect([timesTold(), take(303)]).toEqual([2, 0]);
});

test('an event that pauses is neither listed nor played, and comes back', () => {
  const { clock, signIn } = arrive();
  const seen = Array.from({ length: 28 }, (_, day) => {
    // The switches arrive with the sign-in, so every day needs a new one to show their current
    // state.
    const player = signIn(`day ${day}`);
    const listed = (player.post('activity_center/list')['info'] as { activityId: number }[]).map((it) => it.activityId);
    const switches = player.user['funcSta'] as Record<string, number>;
    const { ret } = player.post('activity_new_year_pray/info');
    // List, switch and web request must agree on whether the event is on; the same goes for the
    // holiday below.
    expect([listed.includes(23), switches['newYearPray'] === 1]).toEqual([ret === 0, ret === 0]);
    const holiday = player.post('lasser_bairam/info').ret === 0;
    expect([listed.includes(34), switches['lasserBairamSwitch'] === 1]).toEqual([holiday, holiday]);
    // The pauses of the two events never fall on the same day.
    expect(ret === 0 || holiday).toBe(true);
    clock.advance(DAY);
    return ret === 0;
  });
  // In four weeks the event is on for 24 days and pauses for four.
  expect(seen.filter(Boolean)).toHaveLength(24);
});

test('friends who enter a code are paid, and so is its owner; nobody is invited twice', () => {
  const { signIn, player, chips } = arrive();
  const list = () => player.post('invite_code/list')['info'] as Record<string, unknown>;
  const code = list()['inviteCode'] as string;
  expect(code).toMatch(/^\d{8}$/);
  // Nobody can enter his own code.
  expect(player.post('invite_code/getReward', { inviteCode: code }).ret).toBe(ErrorCode.ERR_OVERR_LIMIT);
  const before = chips();
  const guests = ['b', 'c', 'd', 'e', 'f'].map((key) => signIn(key));
  expect(guests[0]!.post('invite_code/getReward', { inviteCode: '12345678' }).ret).toBe(ErrorCode.ERR_NOT_FOUND);
  for (const guest of guests)
    expect(guest.post('invite_code/getReward', { inviteCode: code })).toMatchObject({ prize: { chips: 15_000_000 } });
  expect(guests[0]!.post('invite_code/getReward', { inviteCode: code }).ret).toBe(ErrorCode.ERR_FINISH);
  const letters = player.post('mail/list', { type: 2 })['info'] as { id: number; content: string; head: string }[];
  const fromGuests = letters.filter(({ content }) => content.includes('kode Anda'));
  // The owner's share comes by mail and reaches the balance only when the letter's gift is taken.
  // Other letters are left out, so that the sum below holds just these five.
  for (const { id, head } of fromGuests) {
    expect(head).toMatch(/rizky|sari/);
    player.post('mail/getGiftAll', { id, type: 2 });
  }
  // Five guests at 30 million each; the 15 million that a guest gets goes to his own account.
  expect(chips()).toBe(before + 150_000_000);
  expect(list()).toMatchObject({ inviteNumber: 5, prizeState: { 1: 1, 2: 0 } });
  // The same path serves two purposes: with `inviteCode` it redeems a code, with `index` it pays
  // the owner for the number of his guests. Five are enough for the first prize, not for the
  // second.
  expect(player.post('invite_code/getReward', { index: 1 })).toMatchObject({ prize: { chips: 50_000_000 } });
  expect(player.post('invite_code/getReward', { index: 1 }).ret).toBe(ErrorCode.ERR_NOT_SATISFY_CONDITION);
  // A second activity counts the same guests and pays separately. Here 1 is a reward that waits
  // and 2 one that is taken; a request takes one at a time, beginning with the first.
  expect(player.post('invite_activity/info')).toMatchObject({ inviteCount: 5, btnStatus: 1, rewardStatus: [1, 1, 1] });
  expect(player.post('invite_activity/getReward')).toMatchObject({ rewardStatus: [2, 1, 1] });
});
