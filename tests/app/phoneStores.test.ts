/*
 * Buys chips through the stores of pretended phones and counts what reaches the operator's
 * account. The phone decides by buyerSays how a purchase ends, while latency, cut and losesAnswers
 * on the host disturb the way to the server. Phone and accounts outlive a restart, so a payment
 * left open by one app can be delivered by the next. The rule behind most tests is that a payment
 * is credited once, to the player who made it, whatever happens in between.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { chipsOf, STORE_SHELVES } from '../../server/content/topUps';
import { g } from '../../src/core/context';
import { LobbyBeanEvent } from '../../src/core/events';
import { director } from '../../src/engine';
import type { Channel } from '../../src/payments/products';
import { PACKAGE_NAMES } from '../../src/shared/packages';
import { tapAt } from '../harness/fingers';
import { startApp } from '../harness/startApp';
import { TestPhone } from '../harness/TestPhone';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

/**
 * The chips of the first product on the first shelf, which is also what a tap on the shop's first
 * price buys. The tests count in this unit.
 */
const DEAREST = chipsOf(STORE_SHELVES[0]!.products[0]!);
const KEY = 'guestKey';
const PAID = 'Sudah menbayar sukses';
const DELIVERED = 'terima kasih untuk pembelian Anda';

let phone: TestPhone;
let app: World;

/**
 * Read from the operator's books, not from what the app believes. The default uid is looked up at
 * each call, so after another sign-in it means the new player.
 */
const chips = (uid = g.user.uid) => app.operator.world.accounts.byUid(uid)!.chips;
/**
 * Counts how often the server was asked to deliver, whether or not the app got an answer.
 */
const deliveries = () => app.host.requests.filter(({ request }) => request.url.includes('pay_callback/')).length;

async function start(): Promise<void> {
  app = await startApp({ device: phone.device });
  phone.operator = app.operator;
  await toLobby(app);
  await app.run(2);
}

/**
 * Hands the old app over, so that the same accounts are found again, and doesn't wait for the
 * lobby. The tests do their own waiting.
 */
async function restart(): Promise<void> {
  app = await startApp({ device: phone.device, before: app });
}

async function openShop(): Promise<void> {
  g.ui.showWindow('FadaView');
  await app.appears('FadaItem');
  await app.run(0.5);
}

const buy = () => app.tap('FadaItem/confirm_button');

describe.each(['android', 'ios'] as const)('in the store of %s phones', (system) => {
  beforeEach(async () => {
    phone = new TestPhone(system);
    await start();
    await openShop();
  });

  test('chips are bought once for each payment', async () => {
    const before = chips();
    await buy();
    await app.reads(DELIVERED);
    await app.until(() => g.user.chips === before + DEAREST);
    // The prize window has to go before the price beneath it can be tapped again.
    await app.until(() => !app.visible('PrizeView'), 20);
    await buy();
    await app.until(() => g.user.chips === before + 2 * DEAREST);
  });

  test('who hears of a delivery in two ways is thanked once', async () => {
    // With a slow line the two reports of one delivery come well apart. After the first thanks,
    // five seconds are enough for a second one to show itself.
    app.host.latency = 2000;
    await buy();
    await app.reads(DELIVERED);
    await app.run(5);
    expect(app.visible('TopTip')).toBe(false);
  });

  test.each([
    ['cancel', 'Pembayaran dibatalkan'],
    ['fail', 'Pembayaran gagal'],
  ] as const)('a payment that ends with "%s" is explained, and the next one works', async (answer, tip) => {
    const before = chips();
    phone.buyerSays = answer;
    await buy();
    await app.reads(tip);
    expect(chips()).toBe(before);
    // The failed payment must leave nothing behind that blocks this one.
    phone.buyerSays = 'pay';
    await buy();
    await app.until(() => chips() === before + DEAREST);
  });

  test('a store that never answers keeps nobody from buying once the shop is opened again', async () => {
    const before = chips();
    // The store takes the order and says nothing more, so only closing and opening the shop can
    // clear the way.
    phone.buyerSays = 'silence';
    await buy();
    await app.run(5);
    await app.tap('btn_close');
    phone.buyerSays = 'pay';
    await openShop();
    await buy();
    await app.until(() => chips() === before + DEAREST);
  });

  test.each([
    ['died', 'die'],
    ['had stopped the game, and died', 'pay'],
  ] as const)('what was paid before the phone %s is delivered after the next start', async (_, answer) => {
    const before = chips();
    phone.buyerSays = answer;
    await buy();
    // The game is stopped right after the tap. Even a payment that went through can't be delivered
    // now, which the unchanged chips confirm.
    app.page.rest();
    await app.run(1);
    expect(chips()).toBe(before);
    await restart();
    await app.until(() => g.user.uid > 0);
    await app.until(() => chips() === before + DEAREST);
    // Fifteen more seconds give a second delivery the chance to happen; the sum must still be the
    // same.
    await app.run(15);
    expect(chips()).toBe(before + DEAREST);
  });

  test('who signs out before what he has paid for is there is thanked when he comes back', async () => {
    // Leaves a gap between the message that the payment went through and the delivery, in which
    // the player can sign out.
    app.host.latency = 200;
    await buy();
    await app.reads(PAID);
    g.eventCenter.emit(LobbyBeanEvent.EVT_LOGOUT);
    await app.until(() => director.sceneName === 'Login', 20);
    await app.run(2);
    await app.tap('guest_button');
    await app.reads(DELIVERED, 20);
  });

  test('what one player paid for is never given to another, and waits for him', async () => {
    const buyer = g.user.uid;
    const before = chips();
    phone.buyerSays = 'die';
    await buy();
    await app.run(1);
    const key = phone.storage.getItem(KEY)!;
    // Turns the phone over to another guest. Emptying the shared place also makes the app forget
    // the key it has stored, so the other key has to be set after that.
    const comeWith = (another: string) => {
      g.native.writeToSD(g.packageConf.getMacFileName(), '');
      phone.storage.setItem(KEY, another);
    };

    comeWith('somebody else');
    await restart();
    await app.until(() => g.user.uid > 0);
    expect(g.user.uid).not.toBe(buyer);
    const others = chips();
    // On Android the new player is told whose payment is waiting; on iOS the test expects only
    // that nothing is credited.
    if (system === 'android') await app.reads(`Akun yang lain ${buyer}`);
    await app.run(15);
    // Neither account may have changed: the buyer isn't there, and the other has paid nothing.
    expect([chips(buyer), chips()]).toEqual([before, others]);

    // With his own key back the buyer is signed in again, and the payment that waited is delivered
    // to him, once.
    comeWith(key);
    await restart();
    await app.until(() => g.user.uid === buyer);
    await app.until(() => chips() === before + DEAREST, 20);
    await app.run(15);
    expect(chips()).toBe(before + DEAREST);
  });

  test('what is paid while there is no line is delivered as soon as there is one', async () => {
    const before = chips();
    app.host.cut();
    await buy();
    await app.reads(PAID);
    // The app tries for a while before it says this, hence the long limit. The payment must
    // survive that and go out when the line is back.
    await app.reads('sistem akan mencoba lagi', 80);
    app.host.restore();
    await app.until(() => chips() === before + DEAREST, 15);
  });

  test('a store that never answered in one window sells in the next', async () => {
    const before = chips();
    phone.buyerSays = 'silence';
    await buy();
    // Three minutes pass without an answer and without the window being closed. The next order is
    // given past the window, as another one would do it.
    app.clock.advance(180_000);
    phone.buyerSays = 'pay';
    const [{ chips: offers }] = g.fadaInfo.getAvailableChannel() as [Channel];
    g.fadaInfo.buy(g.fadaInfo.getFadaInfoById(offers[0]!.paymentId)!, { isValid: true });
    await app.until(() => chips() === before + DEAREST);
  });

  test('a server that cannot be reached is asked again, and gives out once', async () => {
    const before = chips();
    // The requests arrive but the answers are lost, so to the app a delivery looks like a failure
    // and it asks again. Three requests in all must still give the chips only once.
    app.host.losesAnswers = true;
    await buy();
    await app.reads(PAID);
    await app.run(12);
    app.host.restore();
    await app.run(12);
    expect([deliveries(), chips()]).toEqual([3, before + DEAREST]);
  });
});

test.each([
  ['android', 'Google Play', undefined, 'purchase'],
  ['android', 'OPPO', PACKAGE_NAMES.LUDRA_OPPO, 'purchase'],
  ['ios', 'the App Store', undefined, 'buyProduct:'],
] as const)(
  'on an %s phone the window of %s opens once, however often a price is tapped',
  async (system, _store, edition, call) => {
    phone = new TestPhone(system, {}, edition);
    phone.buyerSays = 'silence';
    await start();
    await openShop();
    // Slowed only now, so that the shop opened at its usual speed.
    app.host.latency = 400;
    const price = await app.reach('confirm_button');
    // Twelve taps 0.15 seconds apart, several of them before a slow answer can arrive. The price
    // is touched by its place, so the tapping goes on when a cover lies over it.
    for (let taps = 0; taps < 12; taps++) {
      tapAt(price);
      await app.run(0.15);
    }
    // While the store is silent, the loading sign turns on an iPhone and not on Android.
    expect(app.visible('FadaView/BaseWindow/content_node/window_bg/busy/cover/mini_loading')).toBe(system === 'ios');
    // After three minutes the cover has to be gone, and none of the taps may have been kept and
    // sent to the store later.
    app.clock.advance(180_000);
    await app.run(0.1);
    expect(phone.calls.filter((name) => name === call)).toHaveLength(1);
    expect(app.visible('FadaView/BaseWindow/content_node/window_bg/busy/cover')).toBe(false);
  },
);

test.each(['OppoPay', 'codapay_bank'])(
  'in the edition for OPPO phones its own store sells what the catalogue has for %s, and tells the operator alone',
  async (channel) => {
    phone = new TestPhone('android', {}, PACKAGE_NAMES.LUDRA_OPPO);
    await start();
    // The first product of the last shelf, offered in the shop under OppoPay while its own channel
    // is the one under test. It brings as many chips as DEAREST.
    const { paymentId } = STORE_SHELVES.at(-1)!.products[0]!;
    app.host.answer('pay_order/info', { ret: 0, pay: [{ channel: 'OppoPay', chips: [{ paymentId, channel }] }] });
    await openShop();
    const before = chips();
    phone.buyerSays = 'cancel';
    await buy();
    await app.run(1);
    // The player comes back to the game from a cancelled purchase, which must not be taken for a
    // payment.
    await app.lookAway(3);
    expect(chips()).toBe(before);
    phone.buyerSays = 'pay';
    await buy();
    await app.until(() => g.user.chips === before + DEAREST);
  },
);

test('who buys on an OPPO phone hears that his order was refused, and that another phone’s store isn’t there', async () => {
  phone = new TestPhone('android', {}, PACKAGE_NAMES.LUDRA_OPPO);
  // A product of another phone's store, offered by the server as what the player often buys.
  const often_pay = { paymentId: 1, channel: 'GooglePlay', currency: 'IDR', price: 15_000 };
  await start();
  app.host.answer('first_pay_stage/info', { ret: 0, is_buyed: 1, often_pay });
  g.ui.showWindow('FirstFadaView');
  await app.reads('15,000');
  await app.tap('FirstFadaView/BaseWindow/content_node/window_bg/btn_confirm');
  // The language text has blanks around it that the screen doesn't show.
  await app.reads(g.lang.getContent('fada.notSupportPay').trim());
  await app.run(2);
  // The refused offer stays open, so it is cleared away before the shop is tried.
  expect(app.visible('FirstFadaView')).toBe(true);
  g.ui.window.removeAllWindow();
  await openShop();
  // This time the product fits the phone, but the server makes no order for it.
  app.host.answer('pay_order/createOppoOrder', { ret: 10001 });
  await buy();
  await app.reads(g.lang.getContent('fada.fadaFailError600'));
});

test('the store of OPPO phones never opens in the middle of the own turn', async () => {
  phone = new TestPhone('android', {}, PACKAGE_NAMES.LUDRA_OPPO);
  await start();
  await openShop();
  const isOpen = () => phone.calls.includes('purchase');
  await buy();
  // Moves the windows aside after the tap, while the order is still on its way. The purchase has
  // to wait until they are back, and must then go on by itself.
  g.ui.window.moveOutWindow();
  await app.run(2);
  expect(isOpen()).toBe(false);
  g.ui.window.moveBackWindow();
  await app.until(isOpen);
});

test('a receipt that the server refuses stays on the phone, and holds up no other', async () => {
  phone = new TestPhone('ios');
  await start();
  const before = chips();
  // No file counts as no receipts.
  const kept = () => JSON.parse(phone.files.read('cache/appStoreReceipt') ?? '[]').length;
  // Put there before the purchase, so the refused receipt stands ahead of the new one.
  phone.files.write('cache/appStoreReceipt', '["from another server"]');
  await openShop();
  await buy();
  await app.until(() => chips() === before + DEAREST);
  // The paid receipt is removed after its delivery, and the one the server won't take is what
  // remains.
  await app.until(() => kept() === 1);
});
