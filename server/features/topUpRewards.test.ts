/*
 * Plays the rewards that hang on a top-up from the player's side: rebate packs, the top-up draw
 * with its phone credit, and the weekly draw of codes. Each test starts its own operator, posts to
 * its routes and compares the answers with the account. Days pass only through clock.advance, so
 * the order of purchases, advances and questions matters.
 */
import { expect, test } from 'vitest';
import { ErrorCode } from '../../src/protocol/errorCode';
import { LUCKY_ITEM } from '../content/luckyDraw';
import { REBATE_PACKS, topUpById } from '../content/topUps';
import { startOperator } from '../testing/startOperator';

const DAY = 24 * 3600 * 1000;

/**
 * Tests read and set the operator's own account record directly. An order carries the price from
 * topUpById, because another amount is refused. Paying uses just the path of the order's href, as
 * the request reaches the operator with no server between, so only an order that was opened can be
 * paid.
 */
function topUps() {
  const { operator, clock, signIn } = startOperator();
  const player = signIn('a');
  const account = operator.world.accounts.byUid(player.uid)!;
  const order = (itemId: number) =>
    player.post('pay_order/createCodapayOrder', { itemId, amount: topUpById(itemId)!.price });
  const pay = (ordered: ReturnType<typeof order>) =>
    operator.request({ method: 'POST', path: new URL(String(ordered['href'])).pathname, form: { answer: 'pay' } });
  const buy = ({ paymentId }: { paymentId: number }) => pay(order(paymentId));
  return { operator, clock, signIn, player, account, order, pay, buy };
}

test('a rebate pays on the two days after the purchase, once each, and then is for sale again', () => {
  const { player, account, clock, order, buy } = topUps();
  const pack = REBATE_PACKS[1]!;
  const take = () => player.post('rebate_pay_set/getReward').ret;
  const info = () => player.post('rebate_pay_set/info');
  expect(info()).toMatchObject({ goodsInfo: [{}, {}, {}], orderInfo: REBATE_PACKS });
  buy(pack);
  // Read after the purchase, so the sum at the end holds the two rewards alone.
  const { chips } = account;
  expect(info()).toMatchObject({ status: 1, stage: 'day_two' });
  expect([take(), order(pack.paymentId).ret]).toEqual([ErrorCode.ERR_REWARD_END, ErrorCode.ERR_FINISH]);
  clock.advance(DAY);
  expect(info()).toMatchObject({ status: 0, stage: 'day_two' });
  expect([take(), take()]).toEqual([0, ErrorCode.ERR_REWARD_END]);
  // Day three promises 20M, which leaves 10M of the 30M checked below for day two.
  expect(info()).toMatchObject({ status: 1, stage: 'day_three', name: '20M Chip' });
  clock.advance(DAY);
  expect([take(), take()]).toEqual([0, ErrorCode.ERR_REWARD_END]);
  expect(info()).toEqual({ ret: 0, status: 1 });
  expect(account.chips).toBe(chips + 30_000_000);
  clock.advance(DAY);
  expect(info()['status']).toBeUndefined();
  expect(order(pack.paymentId).ret).toBe(0);
});

test('of the rebate packs that a player has ordered he can pay one, and what else he has ordered', () => {
  const { account, order, pay } = topUps();
  const { chips } = account;
  // All are ordered before any is paid, while each pack is still for sale, so the limit has to
  // hold at payment too: the first rebate pack counts and the later ones add no chips.
  const orders = [...REBATE_PACKS, LUCKY_ITEM].map(({ paymentId }) => order(paymentId));
  for (const one of orders) pay(one);
  expect(account.chips).toBe(chips + REBATE_PACKS[0]!.chips + LUCKY_ITEM.chips);
});

test('each spin of the top-up draw is paid with a top-up or with tickets, and pays what its cell shows', () => {
  const { player, account, buy } = topUps();
  account.props['ticket'] = 90;
  buy(LUCKY_ITEM);
  const { item } = player.post('recharge_lottery/info') as unknown as {
    item: { reward: { chips?: number; phoneBill?: number } }[];
  };
  const tickets: unknown[] = [];
  for (let i = 0; i < 5; i++) {
    const { chips } = account;
    const { info, curTicket } = player.post('recharge_lottery/spin') as unknown as {
      info: { id: number; index?: number; time?: number };
      curTicket?: number;
    };
    const { reward } = item[info.id]!;
    tickets.push(curTicket);
    expect(account.chips).toBe(chips + (reward.chips ?? 0));
    expect(info.index !== undefined).toBe(reward.phoneBill !== undefined);
  }
  // The top-up pays the first spin, whose answer has no curTicket. The others cost 20 tickets
  // each: 90 becomes 70, 50, 30 and 10, and 10 are too few for a sixth.
  expect(tickets).toEqual([undefined, 70, 50, 30, 10]);
  expect(player.post('recharge_lottery/spin').ret).toBe(ErrorCode.ERR_NOT_SATISFY_CONDITION);
  expect(player.post('recharge_lottery/history')['info']).toHaveLength(5);
});

test('phone credit that was won is sent once', () => {
  const { player, account, clock } = topUps();
  const letters = () => (player.post('mail/list', { type: 1 })['info'] as unknown[]).length;
  const spin = () => player.post('recharge_lottery/spin')['info'] as { index?: number; time?: number };
  let won = spin();
  // The prize is left to chance, so this goes on until a win carries an index. The body runs
  // before the next spin, which thus finds 100 tickets and a new day.
  for (; won.index === undefined; won = spin()) {
    account.props['ticket'] = 100;
    clock.advance(DAY);
  }
  const before = letters();
  const claim = { index: won.index, time: won.time!, phoneOptIndx: 3, phoneNo: '081234567890' };
  const send = (form: object) => player.post('recharge_lottery/exchangeTariffe', { ...claim, ...form }).ret;
  expect(send({ time: 5 })).toBe(ErrorCode.ERR_NOT_FOUND);
  expect(send({ phoneNo: '12' })).toBe(ErrorCode.ERR_PARAM);
  // Sending the same claim again succeeds as well, but it adds no second letter.
  expect([send({}), send({})]).toEqual([0, 0]);
  expect(letters()).toBe(before + 1);
});

test('a week’s codes take part in one draw; its winner is known until midnight and contacts are forgotten', () => {
  const { player, signIn, buy, clock } = topUps();
  const contact = { name: 'Sari', address: 'Jl. Mawar 5', village: 'A', county: 'B', prefecture: 'C' };
  const full = { ...contact, gender: 'f', phoneNo: '081234567890' };
  buy(LUCKY_ITEM);
  buy(LUCKY_ITEM);
  const codes = () => player.post('lucky_one/mineNum')['numList'] as string[];
  expect(new Set(codes()).size).toBe(2);
  expect(signIn('b').post('lucky_one/mineNum')).toMatchObject({ numList: [] });
  const { countDown, issueNumber } = player.post('lucky_one/progress') as unknown as Record<string, number>;
  // countDown is in seconds and the clock in milliseconds; the extra second puts the clock just
  // after the draw.
  clock.advance(countDown! * 1000 + 1000);
  const { status, lotteryInfo } = player.post('lucky_one/progress');
  expect([status, lotteryInfo]).toEqual([1, [expect.stringMatching(/^\d{8}$/)]]);
  expect(player.post('lucky_one/history')).toMatchObject({
    info: [{ issueNumber, lotteryInfo: [{ num: expect.any(String) }] }],
  });
  expect(codes()).toEqual([]);
  expect(player.post('users/setContact', { ...full, phoneNo: '' }).ret).toBe(ErrorCode.ERR_PARAM);
  player.post('users/setContact', full);
  expect(player.post('users/getContact')).toMatchObject(full);
  // A sixth of a day is four hours, enough to get from the draw past midnight.
  clock.advance(DAY / 6);
  expect(player.post('lucky_one/progress')).toMatchObject({ status: 0, issueNumber: issueNumber! + 1 });
  expect(player.post('users/getContact')['phoneNo']).toBeUndefined();
});
