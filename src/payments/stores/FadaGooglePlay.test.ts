import { beforeEach, expect, test } from 'vitest';
import { startCore } from '../../../tests/harness/startCore';
import { TestPhone } from '../../../tests/harness/TestPhone';
import { g } from '../../core/context';
import { DataAnalyser } from '../../core/net/DataAnalyser';
import { encodeBase64 } from '../../shared/CrytoUtil';
import { startPhone } from '../../start/startPhone';
import { readProduct } from '../products';
import type { FadaGooglePlay } from './FadaGooglePlay';

const ME = 12;

let world: ReturnType<typeof startCore>;
let phone: TestPhone;
let store: FadaGooglePlay;
let consumed: string[];
let purchases: string[][];

beforeEach(() => {
  phone = new TestPhone('android');
  world = startCore();
  Object.assign(world.host, phone.device);
  startPhone();
  g.analyser = new DataAnalyser();
  g.fadaInfo.init();
  store = g.fadaInfo.fadaGooglePlay!;
  Object.assign(g.user, { uid: ME, loginKey: 'secret' });
  consumed = [];
  purchases = [];
  phone.answers['consume'] = (sku) => consumed.push(sku!);
  phone.answers['purchase'] = (...details) => void purchases.push(details);
});

const record = (sku: string, uid = ME) =>
  JSON.stringify({ sku, originalJson: encodeBase64(`bought ${sku}`), signature: 's', payload: `uid=${uid}&v=1` });
const buy = (goodsId: string, seller = { isValid: true }) =>
  g.fadaInfo.buy(readProduct({ paymentId: '7', goodsId, channel: 'GooglePlay' }), seller);
/** What the server was asked to deliver and hasn't answered. */
const sent = () => world.host.requests.filter(({ request }) => request.url.endsWith('deliverGooglePlay'));
const pass = (seconds: number) => world.clock.advance(seconds * 1000);

test.each([
  ['{"ret":0}', ['chips'], 'Kirim dengan sukses'],
  ['{"ret":-1}', ['chips'], undefined],
])('a server that says %s leaves %j consumed', (answer, expected, tip) => {
  store.onPurchaseFromNative(record('chips'));
  sent()[0]!.reply(answer);
  expect(consumed).toEqual(expected);
  expect(world.screen.tips[1]?.startsWith(tip!)).toBe(tip ? true : undefined);
  pass(60);
  expect(sent()).toHaveLength(1);
});

test.each(['', '{"ret":10001}', '<html>Sign in to this network</html>'])(
  'a server that answers "%s" is asked six times, and the store keeps the purchase',
  (answer) => {
    store.onPurchaseFromNative(record('chips'));
    for (let attempt = 1; attempt <= 6; attempt++) {
      expect(sent()).toHaveLength(attempt);
      if (answer) sent().at(-1)!.reply(answer);
      else sent().at(-1)!.reply('', 500);
      pass(9.9);
      expect(sent()).toHaveLength(attempt);
      pass(0.2);
    }
    expect(sent()).toHaveLength(6);
    expect(consumed).toEqual([]);
    expect(world.screen.tips.at(-1)).toContain('sistem akan mencoba lagi');
  },
);

test('purchases are delivered one after another, and one in trouble doesn’t hold up the others', () => {
  for (const sku of ['a', 'b', 'a']) store.onDeliverFromNative(record(sku));
  expect(sent()).toHaveLength(1);
  sent()[0]!.reply('', 500);
  sent()[1]!.reply({ ret: 0 });
  pass(10);
  sent()[2]!.reply({ ret: 0 });
  pass(60);
  expect([consumed, sent().length, world.screen.tips]).toEqual([['b', 'a'], 3, []]);
});

test('the whole id tells whose a purchase is; it waits in a file until the server has answered for it', () => {
  for (let times = 0; times < 2; times++) store.onDeliverFromNative(record('chips', 123));
  expect(sent()).toEqual([]);
  expect(world.screen.dialogs.map(({ content }) => content)).toEqual([expect.stringContaining(' 123 ')]);
  expect(store.checkCurrentPlayerNotFinishGPOrders()).toBe(false);

  g.user = { ...g.user, uid: 123 };
  expect(store.checkCurrentPlayerNotFinishGPOrders()).toBe(true);
  store.processNotFinishGPOrders();
  expect(store.checkCurrentPlayerNotFinishGPOrders()).toBe(true);
  sent()[0]!.reply({ ret: 0 });
  expect(store.checkCurrentPlayerNotFinishGPOrders()).toBe(false);
  expect(consumed).toEqual(['chips']);
});

test('a purchase is his wherever his id stands in the record', () => {
  store.onDeliverFromNative(record('chips').replace('uid=', 'uid=123&uid='));
  expect(sent()).toHaveLength(1);
});

test('a delivery under way isn’t tried again in another player’s name, and goes on when the buyer is back', () => {
  const buyer = g.user;
  for (const sku of ['a', 'b']) store.onPurchaseFromNative(record(sku));
  sent()[0]!.reply('', 500);
  g.user = { ...buyer, uid: 99 };
  sent()[1]!.reply('', 500);
  pass(60);
  expect(sent()).toHaveLength(2);
  g.user = { ...buyer };
  store.onDeliverFromNative(record('b'));
  sent()[2]!.reply({ ret: 0 });
  expect(consumed).toHaveLength(1);
});

test('who has signed out before the answer was there has his purchase delivered when he is back', () => {
  store.onPurchaseFromNative(record('chips'));
  g.user = { ...g.user, loginKey: 'renewed' };
  store.onDeliverFromNative(record('chips'));
  expect(sent()).toHaveLength(2);
});

test('a tap on a price starts the store first; a second one changes nothing once its window is open', () => {
  phone.files.write('google.goodsId.dat', 'old');
  buy('chips');
  expect(purchases).toEqual([]);
  pass(1);
  buy('others');
  pass(1);
  expect(purchases).toEqual([['', '7', 'chips', String(ME), 'GooglePlay']]);
  expect(phone.files.read('google.goodsId.dat')).toBe('old,chips');
});

test('no store opens for a window that was closed meanwhile', () => {
  phone.files.write('google.goodsId.dat', 'chips');
  const seller = { isValid: true };
  buy('chips', seller);
  seller.isValid = false;
  pass(1);
  expect([purchases, g.fadaInfo.isBuying]).toEqual([[], false]);
});

test('a phone without a store says so to who wants to buy, and to nobody else', () => {
  phone.answers['initialize'] = () => store.onInitializedFromNative('false');
  store.checkGooglePlayNotFinishOrders();
  expect(world.screen.tips).toEqual([]);
  buy('chips');
  expect(world.screen.tips).toEqual(['Akun Anda tidak mendukung pembayaran saat ini ']);
});

test.each(['initialize', 'queryIventory'])(
  'a store that never answers to "%s" is asked again with the next tap',
  (operation) => {
    const answer = phone.answers[operation]!;
    phone.files.write('google.goodsId.dat', 'chips');
    phone.answers[operation] = () => {};
    store.checkGooglePlayNotFinishOrders();
    buy('chips');
    pass(15);
    expect(world.screen.tips).toEqual(['Kelainan sistem top up, silakan coba saat lagi']);
    phone.answers[operation] = answer;
    buy('chips');
    pass(1);
    expect(purchases).toHaveLength(1);
  },
);

test('where no product is known the server is asked for them, once', () => {
  const asked = () => world.host.requests.filter(({ request }) => request.url.endsWith('pay_order/info'));
  buy('chips');
  pass(1);
  asked()[0]!.reply({ ret: 0, pay: [] });
  pass(1);
  expect([asked().length, purchases]).toEqual([1, []]);
  buy('chips');
  asked()[1]!.reply({ ret: 0, pay: [{ channel: 'GooglePlay', chips: [{ paymentId: '7', goodsId: 'chips' }] }] });
  pass(1);
  expect(purchases).toHaveLength(1);
});
