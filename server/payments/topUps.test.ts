/*
 * Tries the shop and the other ways to get chips through web requests to a whole operator: payment
 * pages, phone stores, the first top-up, help for the broke, codes and gifts for new players. The
 * tests call `openShop` for an operator of their own, so none depends on what another has bought.
 * They compare return codes and, where chips matter, the balance before and after. Time is moved
 * by hand with `clock.advance`.
 */
import { expect, test } from 'vitest';
import { ErrorCode } from '../../src/protocol/errorCode';
import { startOperator, type TestPlayer } from '../testing/startOperator';

const DAY = 24 * 3600 * 1000;
/**
 * Item and amount belong together: the same item with amount 1 is refused further down.
 */
const SMALLEST = { itemId: 105, amount: 5000 };

function openShop() {
  const { operator, clock, signIn, post } = startOperator();
  const player = signIn('a');
  // Read from the operator's accounts and not from a reply, so a test sees what was really booked.
  const chips = (who: TestPlayer = player) => operator.world.accounts.byUid(who.uid)!.chips;
  // `addChips` takes a difference: to get from 200,100 to 100 it is given -200,000.
  const setChips = (amount: number) => operator.world.accounts.addChips(player.uid, amount - chips(), { silent: true });
  // Without an `href` in the reply this gives the text `undefined`, on which `new URL` in `visit`
  // throws.
  const order = (form: Record<string, string | number> = SMALLEST) =>
    String(player.post('pay_order/createCodapayOrder', form)['href']);
  // With an answer it presses a button of the page, without one it just looks. A `code` goes into
  // the query, as the form for typed codes sends it.
  const visit = (href: string, answer?: 'pay' | 'cancel', code?: string) => {
    const form = answer && { answer };
    const query: Record<string, string> = code === undefined ? {} : { code };
    return operator.request({ method: answer ? 'POST' : 'GET', path: new URL(href).pathname, query, form });
  };
  return { clock, signIn, post, player, chips, setChips, order, visit };
}

test('a purchase is delivered once, however often the payment is reported', () => {
  const { player, chips, order, visit } = openShop();
  const line = player.listen();
  const before = chips();
  const href = order();
  // The first answer was lost on its way.
  expect(order()).toBe(href);
  expect(visit(href).body).toContain('Tidak ada uang sungguhan');
  // Looking at the page has paid nothing yet.
  expect(chips()).toBe(before);
  // The second and third report find the order paid and return before delivery, yet the page still
  // says that all went well.
  for (let i = 0; i < 3; i++) expect(visit(href, 'pay').body).toContain('Pembelian selesai');
  visit(href, 'cancel');
  // One delivery: three would have made 9,000,000. The late cancel took nothing back, because a
  // paid order can't be cancelled.
  expect(chips()).toBe(before + 3_000_000);
  const told = line.pushes.map(({ type }) => type);
  // Other pushes may arrive on the line, so these three types are picked out. Each must come
  // exactly once and in this order; 45 comes because it is the player's first purchase.
  expect(told.filter((type) => [9, 41, 45].includes(type as number))).toEqual([9, 41, 45]);
  expect(player.post('users/updateUserRedDot')).toMatchObject({ redDot: { payHistory: 1 } });
  // Reading the history clears the red dot, so the dot has to be checked before and after it.
  expect(player.post('pay_order/history')).toMatchObject({ info: [{ chips: 3_000_000 }] });
  expect(player.post('users/updateUserRedDot')).toMatchObject({ redDot: { payHistory: 0 } });
});

test('each company sells its own, and a code is paid where codes are typed', () => {
  const { player, chips, visit } = openShop();
  const { pay } = player.post('pay_order/info') as unknown as {
    pay: { channel: string; chips: { paymentId: number }[] }[];
  };
  // Relies on each company's list ending with its cheapest pack.
  const cheapest = (company: string) => pay.find(({ channel }) => channel.startsWith(company))!.chips.at(-1)!.paymentId;
  const before = chips();
  // The pack exists and the amount is right, but it belongs to another company.
  expect(player.post('pay_order/createMimopayOrder', { itemId: cheapest('codapay'), amount: 5000 }).ret).toBe(
    ErrorCode.ERR_NOT_FOUND,
  );
  const mimopay = player.post('pay_order/createMimopayOrder', { itemId: cheapest('mimopay'), amount: 5000 });
  expect(mimopay['status_code']).toBe('ORDER_CREATED');
  visit(String(mimopay['href']), 'pay');
  const { payment_code } = player.post('pay_order/createBluepayOrder', { itemId: cheapest('bluepay'), amount: 5000 });
  // Twelve digits with spaces for reading. The code is typed in below just as shown, spaces
  // included.
  expect(payment_code).toMatch(/^\d{4} \d{4} \d{4}$/);
  expect(visit('http://shop/pay/').body).toContain('Kode pembayaran');
  visit('http://shop/pay/', 'pay', String(payment_code));
  // The sum of the two paid orders; the refused one adds nothing.
  expect(chips()).toBe(before + 6_000_000);
});

// Two of the rows differ in the package name alone, so the system by itself doesn't decide the
// store. The last row expects no store at all.
test.each([
  ['android', 'com.halvick.ludra', 'GooglePlay'],
  ['ios', 'com.morrant.ludra', 'AppStore'],
  ['android', 'com.halvick.ludra.nearme.gamecenter', 'OppoPay'],
  ['message', 'com.halvick.ludra', undefined],
])('on %s %s buys from %s', (os, packageName, store) => {
  const { pay } = openShop().player.post('pay_order/info', { os, packageName }) as unknown as {
    pay: { channel: string }[];
  };
  // Companies that sell outside the phones' stores may be listed too and don't matter here.
  const stores = pay.map(({ channel }) => channel).filter((channel) => /^(GooglePlay|AppStore|OppoPay)$/.test(channel));
  expect(stores).toEqual(store ? [store] : []);
});

test('what a phone’s store sold is given out once, to the buyer, and nothing that it didn’t sell', () => {
  const { player, signIn, chips, post } = openShop();
  const friend = signIn('b');
  const before = chips();
  // The `uid` ties the sale to this player, which is why the friend is refused although he shows
  // the right signature.
  const { receipt, signature } = post('phone_store/sell', { goodsId: 'chips_605', uid: player.uid });
  const deliver = (who: TestPlayer, proof = signature) =>
    who.post('pay_callback/deliverGooglePlay', { receipt: String(receipt), signature: String(proof) }).ret;
  // Neither failure uses up the sale: the real buyer still gets it afterwards.
  expect([deliver(friend), deliver(player, 'made up')]).toEqual(Array(2).fill(ErrorCode.ERR_VERIFY_FAIL));
  // An answer that was lost is asked for again.
  expect([deliver(player), deliver(player)]).toEqual([0, 0]);
  // Both answers were 0, but chips came once: 3,000,000 and not 6,000,000.
  expect(chips()).toBe(before + 3_000_000);

  // Sold without a `uid` and handed in without a signature, so the receipt's text is all there is
  // to check.
  const apple = String(post('phone_store/sell', { goodsId: 'chips_705' })['receipt']);
  const handIn = (text: string) => player.post('pay_callback/deliverAppStore', { isSandbox: 0, receipt: text }).ret;
  // A receipt handed in again is answered with -6 here, where the other store's route answers 0.
  // Chips come once in both.
  expect([handIn(apple), handIn(apple), handIn('made up')]).toEqual([0, -6, ErrorCode.ERR_VERIFY_FAIL]);
  expect(chips()).toBe(before + 6_000_000);
});

test('a cancelled purchase stays cancelled, and nobody else’s page, pack or price exists', () => {
  const { player, chips, order, visit } = openShop();
  const before = chips();
  const href = order();
  visit(href, 'cancel');
  expect(visit(href, 'pay').body).toContain('dibatalkan');
  expect(chips()).toBe(before);
  // Just an open order is gone on with, so after the cancel the same pack gets a new key.
  expect(order()).not.toBe(href);
  expect(visit('http://shop/pay/guess', 'pay').status).toBe(404);
  expect(player.post('pay_order/createCodapayOrder', { ...SMALLEST, itemId: 7 }).ret).toBe(ErrorCode.ERR_NOT_FOUND);
  expect(player.post('pay_order/createCodapayOrder', { ...SMALLEST, amount: 1 }).ret).toBe(ErrorCode.ERR_PARAM);
});

test('the pack for a first top-up is sold to who has bought nothing yet', () => {
  const { player, order, visit } = openShop();
  const offer = player.post('first_pay_stage/info');
  // `is_buyed` is 1 while the pack can still be bought and 0 after the first payment.
  expect(offer).toMatchObject({ is_buyed: 1, often_pay: { price: 15_000, prime_cost: 50_000 } });
  // An ordinary pack is enough to end the offer; it needn't be the offered one.
  visit(order(), 'pay');
  expect(player.post('first_pay_stage/info')).toMatchObject({ is_buyed: 0 });
  const { paymentId } = offer['often_pay'] as { paymentId: number };
  expect(player.post('pay_order/createCodapayOrder', { itemId: paymentId, amount: 15_000 }).ret).toBe(
    ErrorCode.ERR_FINISH,
  );
});

test('who is broke is helped some times a day, then shown an offer', () => {
  const { player, clock, chips, setChips } = openShop();
  expect(player.post('bankrupt/getReward').ret).toBe(ErrorCode.ERR_NOT_SATISFY_CONDITION);
  setChips(100);
  const line = player.listen();
  // The push is sent as the clock moves on, so a second has to pass before it is looked for.
  clock.advance(1000);
  expect(line.pushes).toMatchObject([{ type: 15, supportChips: 200_000 }]);
  // Five rounds: 100 chips and 200,000 of help make 200,100. Asking again at once is refused, then
  // the player is made broke for the next round.
  for (let times = 1; times <= 5; times++) {
    expect(player.post('bankrupt/getReward')).toMatchObject({ ret: 0, reward: { chips: 200_000 } });
    expect(chips()).toBe(200_100);
    expect(player.post('bankrupt/getReward').ret).toBe(ErrorCode.ERR_DUPLICATED);
    setChips(100);
  }
  // Broke once more, but the five helps of the day are used up.
  expect(player.post('bankrupt/getReward').ret).toBe(ErrorCode.ERR_DUPLICATED);
  player.post('table/winNotice', { gameType: 'zq' });
  clock.advance(1000);
  expect(line.pushes.at(-1)).toMatchObject({ type: 15, enableBankruptPaySet: 1 });
  // A day later the help is given again.
  clock.advance(DAY);
  expect(player.post('bankrupt/getReward').ret).toBe(0);
});

test('a code is good once for each player, and nobody finds one by trying', () => {
  const { player, signIn, clock, chips } = openShop();
  const before = chips();
  const redeem = (code: string, who = player) => who.post('redeem/get', { code }).ret;
  // Spaces around a code and its case don't count, so both are the same code and the second try
  // comes too late.
  expect([redeem(' pasarmalam'), redeem('PASARMALAM')]).toEqual([0, ErrorCode.ERR_EXIST]);
  expect(chips()).toBe(before + 500_000);
  const friend = signIn('b');
  expect(redeem('PASARMALAM', friend)).toBe(0);
  for (let i = 0; i < 10; i++) expect(redeem(`guess${i}`)).toBe(ErrorCode.ERR_NOT_FOUND);
  // After ten wrong guesses even a right code is refused. The refusal doesn't use it up: ten
  // minutes later it is accepted.
  expect(redeem('SELAMATDATANG')).toBe(ErrorCode.ERR_TIME_LIMIT);
  clock.advance(10 * 60_000);
  expect(redeem('SELAMATDATANG')).toBe(0);
});

test('a new player’s gifts wait for him, one for each of three days', () => {
  const { player, clock } = openShop();
  // One digit for each day: 0 can't be fetched yet, 1 is ready, 2 has been fetched.
  const statuses = () =>
    (player.post('novice_pack/list')['info'] as { status: number }[]).map(({ status }) => status).join('');
  expect(statuses()).toBe('100');
  clock.advance(DAY);
  // The first day's gift wasn't fetched and is still there beside the second.
  expect(statuses()).toBe('110');
  expect(player.post('novice_pack/reward', { day: 1 }).ret).toBe(0);
  expect(player.post('novice_pack/reward', { day: 1 }).ret).toBe(ErrorCode.ERR_REWARD_END);
  // A gift that isn't due yet gets the same answer as one already fetched, and the failed tries
  // leave the list as it was.
  expect(player.post('novice_pack/reward', { day: 3 }).ret).toBe(ErrorCode.ERR_REWARD_END);
  expect(statuses()).toBe('210');
});
