/*
 * Tests the exchange shop and the tasks that earn tickets, through the posts of signed-in players
 * and with a fresh operator for each test. openShop wraps an operator in helpers that sign players
 * in with a chosen number of tickets, exchange goods and read accounts directly. Time moves only
 * by the test clock, which is how the rules of a day are checked.
 */
import { expect, test } from 'vitest';
import { ErrorCode } from '../../src/protocol/errorCode';
import { startOperator, type TestPlayer } from '../testing/startOperator';

const DAY = 24 * 3600 * 1000;
const MILLION = { goodsId: 2 };
const LAST_THREE = 13;

function openShop() {
  const { operator, clock, log, signIn } = startOperator();
  const join = (key: string, tickets = 2000) => {
    const player = signIn(key);
    // Set straight on the account, so that a test can choose a balance without earning it.
    account(player).props['ticket'] = tickets;
    return player;
  };
  const account = ({ uid }: TestPlayer) => operator.world.accounts.byUid(uid)!;
  const exchange = (player: TestPlayer, form: Record<string, string | number>) =>
    player.post('exchange_center/exchange', form);
  // Gives back the return code alone, which is all that most checks on phone credit need.
  const credit = (player: TestPlayer, phoneNo: string, goodsId = 11) =>
    exchange(player, { goodsId, phoneNo, phoneOpt: 'XL' }).ret;
  return { clock, log, join, account, exchange, credit };
}

test('whoever lost the answer is told what came of his exchange, and pays once', () => {
  const { join, account, exchange } = openShop();
  const player = join('a', 45);
  const { chips } = account(player);
  const outcomeOf = (wish: number) => player.post('users/wishOutcome', { wish });
  // The same wishId goes out twice and both answers show 25 tickets: 45 - 20 was taken once.
  for (const _ of ['sent', 'sent twice by the network'])
    expect(exchange(player, { ...MILLION, wishId: 1 })).toMatchObject({ ret: 0, ticket: 25 });
  expect(outcomeOf(1)).toMatchObject({ ret: 0, answer: { ret: 0, ticket: 25 } });
  // Nothing was sent under wish 2, so the outcome carries no answer. Once asked about, the wish is
  // refused when it arrives late; a player who was told that nothing happened must not be charged
  // afterwards.
  expect(outcomeOf(2)).toEqual({ ret: 0 });
  expect(exchange(player, { ...MILLION, wishId: 2 }).ret).toBe(ErrorCode.ERR_EXPIRY);
  expect(exchange(player, { ...MILLION, wishId: 3 })).toMatchObject({ ret: 0, ticket: 5 });
  expect(exchange(player, { ...MILLION, wishId: 4 }).ret).toBe(ErrorCode.ERR_NOT_ENOUGH);
  // Of four wishes two went through: 45 - 20 - 20 leaves 5 tickets, and twice a million chips came
  // in.
  expect(account(player)).toMatchObject({ chips: chips + 2_000_000, props: { ticket: 5 } });
  expect(player.post('exchange_center/history')['info']).toHaveLength(2);
});

test('what is sold out is sold to nobody, until the next day', () => {
  const { join, account, credit, clock } = openShop();
  const late = join('late');
  // Three players with three different numbers empty the day's stock of 3, so the next one meets
  // the stock rule and not the one about phone numbers.
  for (const i of [1, 2, 3]) expect(credit(join(`${i}`), `081200000${i}`, LAST_THREE)).toBe(0);
  expect(credit(late, '0812000009', LAST_THREE)).toBe(ErrorCode.ERR_INVALID);
  expect(account(late).props['ticket']).toBe(2000);
  const goods = () => {
    const info = late.post('exchange_center/list')['info'] as { gid: number }[];
    return info.find(({ gid }) => gid === LAST_THREE);
  };
  expect(goods()).toMatchObject({ status: 0, leftCount: 0 });
  clock.advance(DAY);
  expect(goods()).toMatchObject({ status: 1, leftCount: 3 });
  // This number got credit the day before. The new day clears the used numbers along with the
  // sales.
  expect(credit(late, '0812000001', LAST_THREE)).toBe(0);
});

test('phone credit goes to a real number, once a day, and no number ends up in a log or an answer', () => {
  const { join, credit, account, exchange, log } = openShop();
  const [player, friend] = [join('a'), join('b')];
  expect(credit(player, '0812-call-me')).toBe(ErrorCode.ERR_PARAM);
  // Even a refusal must not repeat the number that was typed in.
  expect(JSON.stringify(exchange(player, { goodsId: 11, phoneNo: '0812x' }))).not.toContain('0812');
  expect(exchange(player, { goodsId: 11 }).ret).toBe(ErrorCode.ERR_PARAM);
  expect(account(player).props['ticket']).toBe(2000);
  expect(credit(player, '081234567890')).toBe(0);
  // The friend has bought nothing yet: the limit belongs to the number, whoever pays.
  expect(credit(friend, '081234567890')).toBe(ErrorCode.ERR_EXIST);
  const [letter] = player.post('mail/list', { type: 1 })['info'] as { content: string }[];
  // The letter has to say that its code brings no real phone credit.
  expect(letter!.content).toMatch(/Kode pulsa XL Rp5\.000: .*tidak ada pulsa sungguhan/);
  expect(log.join()).not.toContain('0812');
});

test('a newcomer can pay for his reward with what he has, once', () => {
  const { operator, signIn } = startOperator();
  const player = signIn('a');
  expect(player.user['funcSta']).toMatchObject({ exchange: 1, exchangeGuide: 1, pointPlay: 1 });
  expect(player.post('exchange_center/exchange', { goodsId: 1 })).toMatchObject({ ret: 0, ticket: 0 });
  expect(operator.world.accounts.byUid(player.uid)!.chips).toBe(7_000_000);
  // The first exchange is in the history now, so the guide for newcomers stays off at the next
  // sign-in.
  expect(signIn('a').user['funcSta']).toMatchObject({ exchangeGuide: 0 });
});

test('tasks bring the tickets', () => {
  const { operator, signIn } = startOperator();
  const player = signIn('a');
  const task = { taskId: 401 };
  expect(player.post('exchange_task/getReward', task).ret).toBe(ErrorCode.ERR_NOT_SATISFY_CONDITION);
  // Three lost hands finish the task, so it counts hands played and not hands won.
  for (let hand = 0; hand < 3; hand++)
    operator.world.accounts.noteHand(player.uid, { gameType: 'zq', hasWon: false, won: 0 });
  expect(player.post('users/updateUserRedDot')).toMatchObject({ redDot: { exchangeTask: 1 } });
  expect(player.post('exchange_task/getReward', task)).toMatchObject({ ret: 0, ticket: 60, prize: { ticket: 10 } });
  expect(player.post('exchange_task/getReward', task).ret).toBe(ErrorCode.ERR_REWARD_END);
});
