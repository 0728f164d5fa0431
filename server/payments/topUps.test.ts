import { expect, test } from 'vitest';
import { ErrorCode } from '../../src/protocol/errorCode';
import { startOperator, type TestPlayer } from '../testing/startOperator';

const DAY = 24 * 3600 * 1000;
const SMALLEST = { itemId: 105, paymentChannel: 'codapay_bank' };

function openShop() {
  const { operator, clock, signIn } = startOperator();
  const player = signIn('a');
  const chips = (who: TestPlayer = player) => operator.world.accounts.byUid(who.uid)!.chips;
  const setChips = (amount: number) => operator.world.accounts.addChips(player.uid, amount - chips(), { silent: true });
  const order = (form: Record<string, string | number> = SMALLEST) =>
    String(player.post('pay_order/createCodapayOrder', form)['href']);
  const visit = (href: string, answer?: 'pay' | 'cancel') => {
    const form = answer && { answer };
    return operator.request({ method: answer ? 'POST' : 'GET', path: new URL(href).pathname, form });
  };
  return { clock, signIn, player, chips, setChips, order, visit };
}

test('a purchase is delivered once, however often the payment is reported', () => {
  const { player, chips, order, visit } = openShop();
  const line = player.listen();
  const before = chips();
  const href = order();
  // The first answer was lost on its way.
  expect(order()).toBe(href);
  expect(visit(href).body).toContain('Tidak ada uang sungguhan');
  expect(chips()).toBe(before);
  for (let i = 0; i < 3; i++) expect(visit(href, 'pay').body).toContain('Pembelian selesai');
  visit(href, 'cancel');
  expect(chips()).toBe(before + 3_000_000);
  const told = line.pushes.map(({ type }) => type);
  expect(told.filter((type) => [9, 41, 45].includes(type as number))).toEqual([9, 41, 45]);
  expect(player.post('users/updateUserRedDot')).toMatchObject({ redDot: { payHistory: 1 } });
  expect(player.post('pay_order/history')).toMatchObject({ info: [{ chips: 3_000_000 }] });
  expect(player.post('users/updateUserRedDot')).toMatchObject({ redDot: { payHistory: 0 } });
});

test('a cancelled purchase stays cancelled, and nobody else’s page exists', () => {
  const { player, chips, order, visit } = openShop();
  const before = chips();
  const href = order();
  visit(href, 'cancel');
  expect(visit(href, 'pay').body).toContain('dibatalkan');
  expect(chips()).toBe(before);
  expect(order()).not.toBe(href);
  expect(visit('http://shop/pay/guess', 'pay').status).toBe(404);
  expect(player.post('pay_order/createCodapayOrder', { itemId: 7 }).ret).toBe(ErrorCode.ERR_NOT_FOUND);
});

test('the pack for a first top-up is sold to who has bought nothing yet', () => {
  const { player, order, visit } = openShop();
  const offer = player.post('first_pay_stage/info');
  expect(offer).toMatchObject({ is_buyed: 1, often_pay: { price: 15_000, prime_cost: 150_000 } });
  visit(order(), 'pay');
  expect(player.post('first_pay_stage/info')).toMatchObject({ is_buyed: 0 });
  const { paymentId } = offer['often_pay'] as { paymentId: number };
  expect(player.post('pay_order/createCodapayOrder', { itemId: paymentId }).ret).toBe(ErrorCode.ERR_FINISH);
});

test('who is broke is helped some times a day, then shown an offer', () => {
  const { player, clock, chips, setChips } = openShop();
  expect(player.post('bankrupt/getReward').ret).toBe(ErrorCode.ERR_NOT_SATISFY_CONDITION);
  setChips(100);
  const line = player.listen();
  clock.advance(1000);
  expect(line.pushes).toMatchObject([{ type: 15, supportChips: 200_000 }]);
  for (let times = 1; times <= 5; times++) {
    expect(player.post('bankrupt/getReward')).toMatchObject({ ret: 0, reward: { chips: 200_000 } });
    expect(chips()).toBe(200_100);
    expect(player.post('bankrupt/getReward').ret).toBe(ErrorCode.ERR_DUPLICATED);
    setChips(100);
  }
  expect(player.post('bankrupt/getReward').ret).toBe(ErrorCode.ERR_DUPLICATED);
  player.post('table/winNotice', { gameType: 'zq' });
  clock.advance(1000);
  expect(line.pushes.at(-1)).toMatchObject({ type: 15, enableBankruptPaySet: 1 });
  clock.advance(DAY);
  expect(player.post('bankrupt/getReward').ret).toBe(0);
});

test('a code is good once for each player, and nobody finds one by trying', () => {
  const { player, signIn, clock, chips } = openShop();
  const before = chips();
  const redeem = (code: string, who = player) => who.post('redeem/get', { code }).ret;
  expect([redeem(' pasarmalam'), redeem('PASARMALAM')]).toEqual([0, ErrorCode.ERR_EXIST]);
  expect(chips()).toBe(before + 500_000);
  const friend = signIn('b');
  expect(redeem('PASARMALAM', friend)).toBe(0);
  for (let i = 0; i < 10; i++) expect(redeem(`guess${i}`)).toBe(ErrorCode.ERR_NOT_FOUND);
  expect(redeem('SELAMATDATANG')).toBe(ErrorCode.ERR_TIME_LIMIT);
  clock.advance(10 * 60_000);
  expect(redeem('SELAMATDATANG')).toBe(0);
});

test('a new player’s gifts wait for him, one for each of three days', () => {
  const { player, clock } = openShop();
  const statuses = () =>
    (player.post('novice_pack/list')['info'] as { status: number }[]).map(({ status }) => status).join('');
  expect(statuses()).toBe('100');
  clock.advance(DAY);
  expect(statuses()).toBe('110');
  expect(player.post('novice_pack/reward', { day: 1 }).ret).toBe(0);
  expect(player.post('novice_pack/reward', { day: 1 }).ret).toBe(ErrorCode.ERR_REWARD_END);
  expect(player.post('novice_pack/reward', { day: 3 }).ret).toBe(ErrorCode.ERR_REWARD_END);
  expect(statuses()).toBe('210');
});
