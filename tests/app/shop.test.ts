import { beforeEach, expect, test, vi } from 'vitest';
import { chipsOf, SHELVES } from '../../server/content/topUps';
import { g } from '../../src/core/context';
import { DataBeanEvent } from '../../src/core/events';
import { director, display, EditBox, loader, WebView } from '../../src/engine';
import { readProduct } from '../../src/payments/products';
import type { InstantGames } from '../../src/platform/instantGames';
import { startApp } from '../harness/startApp';
import { TestPhone } from '../harness/TestPhone';
import { toLobby } from '../harness/toLobby';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

const BEST_PACK = chipsOf(SHELVES[0]!.products[0]!);

let app: World;

beforeEach(async () => {
  app = await startApp();
});

const chips = () => app.operator.world.accounts.byUid(g.user.uid)!.chips;

async function openShop(): Promise<void> {
  await toLobby(app);
  await app.run(2);
  g.ui.showWindow('FadaView');
  await app.appears('FadaItem');
  await app.run(0.3);
}

/** Buys the first product and answers with the address of the page where it is paid. */
async function order(): Promise<string> {
  await app.tap('FadaItem/confirm_button');
  await app.appears('BaseWebView');
  return app.find('web_view').component(WebView).url;
}

function answerPage(url: string, answer: 'pay' | 'cancel'): void {
  app.operator.request({ method: 'POST', path: new URL(url).pathname, form: { answer } });
}

test('chips that are paid for arrive once; the page closes and the history tells', async () => {
  await openShop();
  const before = chips();
  const page = await order();
  answerPage(page, 'pay');
  answerPage(page, 'pay');
  await app.reads('terima kasih untuk pembelian Anda');
  await app.until(() => !app.visible('BaseWebView'));
  expect(chips()).toBe(before + BEST_PACK);
  expect(g.user.chips).toBe(chips());
  expect(g.user.first_pay_gift).toBeUndefined();
  await app.appears('history_button/red_dot');
  await app.run(1);
  await app.tap('history_button');
  expect(app.find('history_button/red_dot').isLive).toBe(false);
  await app.appears('FadaHistoryItem');
});

test('a payment that was made while nobody listened is told once when somebody does again', async () => {
  await openShop();
  const told = vi.fn();
  g.eventCenter.on(DataBeanEvent.ENTER_FADA_SUCESS, told, told);
  const page = await order();
  app.host.cut();
  answerPage(page, 'pay');
  await app.run(3);
  expect(app.visible('BaseWebView')).toBe(true);
  app.host.restore();
  await app.reads('terima kasih untuk pembelian Anda');
  await app.until(() => !app.visible('BaseWebView') && g.user.chips === chips());
  await app.run(1);
  expect(told).toHaveBeenCalledOnce();
});

test('with the thanks comes what he has bought, also where nobody else tells it', async () => {
  const prop = [{ propId: 'speaker', count: 7 }];
  app.host.answer('users/chips', { ret: 0, chips: 8_000_000 });
  app.host.answer('prop_shop/myList', { ret: 0, info: { prop } });
  g.eventCenter.emit(DataBeanEvent.ENTER_FADA_SUCESS);
  await app.run(0.2);
  expect([g.user.chips, g.user.speaker]).toEqual([8_000_000, 7]);
});

/** Answers with the page where a cash machine's work can be done. */
async function orderCode(): Promise<string> {
  await app.tap('channel_bluepay_permata');
  await app.tap('FadaItem/confirm_button');
  await app.appears('FadaBluepayView');
  const code = app.texts().find((text) => /^(\d{4} ?){3}$/.test(text))!;
  return `http://game/pay/${code.replaceAll(' ', '')}`;
}

test('a code that is paid at a cash machine brings its chips, and stays until he closes it', async () => {
  await openShop();
  const before = chips();
  answerPage(await orderCode(), 'pay');
  await app.until(() => g.user.chips > before);
  await app.run(1);
  expect(app.visible('FadaBluepayView')).toBe(true);
});

test('a code that was paid while the game was closed is told after the next start', async () => {
  await openShop();
  const page = await orderCode();
  const { storage } = app.host;
  app.host.line = 'dead';
  app.clock.advance(30_000);
  answerPage(page, 'pay');
  app = await startApp({ before: app, device: { storage } });
  await app.reads('terima kasih untuk pembelian Anda');
  await app.until(() => director.sceneName === 'Lobby' && app.visible('PrizeView'));
});

test('a cancelled purchase brings nothing, and the shop goes on', async () => {
  await openShop();
  const before = chips();
  answerPage(await order(), 'cancel');
  await app.tap('BaseWebView/BaseWindow/content_node/window_bg/btn_close');
  await app.run(0.5);
  expect(chips()).toBe(before);
  answerPage(await order(), 'pay');
  await app.until(() => g.user.chips === before + BEST_PACK);
});

test('an order whose answer is lost can be given again', async () => {
  await openShop();
  app.host.line = 'dead';
  await app.tap('FadaItem/confirm_button');
  await app.appears('FadaView/BaseWindow/content_node/window_bg/busy/cover');
  await app.run(20.5);
  expect(app.visible('FadaView/BaseWindow/content_node/window_bg/busy/cover')).toBe(false);
  app.host.restore();
  expect(await order()).toContain('/pay/');
});

test('a payment page waits until the own turn is over, and stays away once the shop is closed', async () => {
  await openShop();
  app.host.latency = 500;
  await app.tap('FadaItem/confirm_button');
  g.ui.window.moveOutWindow();
  await app.run(2);
  expect([app.visible('BaseWebView'), app.texts().includes('Anda sedang mengoperasikan')]).toEqual([false, false]);
  g.ui.window.moveBackWindow();
  await app.appears('BaseWebView');
  await app.tap('BaseWebView/BaseWindow/content_node/window_bg/btn_close');
  await app.tap('FadaItem/confirm_button');
  await app.tap('FadaView/BaseWindow/content_node/window_bg/btn_close');
  await app.run(2);
  expect(app.visible('BaseWebView')).toBe(false);
});

test('the shop stays covered until the payment page has been fetched', async () => {
  await openShop();
  const load = vi.spyOn(loader, 'load').mockReturnValue(0);
  await app.tap('FadaItem/confirm_button');
  await app.run(1);
  load.mockRestore();
  expect(app.visible('FadaView/BaseWindow/content_node/window_bg/busy/cover')).toBe(true);
});

test('the shop can be touched again when an order gets lost, whatever else is under way', async () => {
  const cover = 'FadaView/BaseWindow/content_node/window_bg/busy/cover';
  await openShop();
  app.host.line = 'dead';
  g.fadaInfo.buy(readProduct({ channel: 'codapay_bank' }), { isValid: true });
  await app.appears(cover);
  await app.until(() => !app.visible(cover), 30);
});

test('where only the phone’s store sells, its products have the whole display', async () => {
  const phone = new TestPhone('android');
  app = await startApp({ device: phone.device });
  phone.operator = app.operator;
  await toLobby(app);
  app.host.answer('pay_order/info', { ret: 0, pay: [{ channel: 'GooglePlay', chips: [{ paymentId: 100 }] }] });
  g.ui.showWindow('FadaView');
  await app.appears('FadaItem');
  expect(app.visible('channels')).toBe(false);
  expect(app.find('FadaItem').width).toBeGreaterThan(display.width - 100);
});

test('an operator may tell first in the shop that other ways to pay are open, and name ways that don’t lead anywhere in a browser', async () => {
  await toLobby(app, { player: { enableLocalPay: 0 } });
  await app.run(2);
  const pay = ['GooglePlay', 'Facebook', 'codapay_sms'].map((channel) => ({ channel, chips: [{ paymentId: 200 }] }));
  app.host.answer('pay_order/info', { ret: 0, enableLocalPay: 1, pay });
  g.ui.showWindow('FadaView');
  await app.appears('channel_codapay_sms');
  await app.appears('FadaItem');
  expect(app.visible('codapaySmstip')).toBe(true);
});

test('a way to pay bears the operator’s own mark where he has one', async () => {
  await openShop();
  await app.appears('channel_codapay_sms/icon/operator_picture');
  expect(app.visible('channel_codapay_sms/icon/built_in')).toBe(false);
});

test('a player who has lost everything is given chips and plays on', async () => {
  await toLobby(app, { chips: 100 - 2_000_000 });
  await app.appears('FirstBankRupt');
  await app.run(2);
  expect(app.visible('GuideFada')).toBe(false);
  await app.tap('btn_get');
  await app.appears('PrizeView');
  expect(chips()).toBe(200_100);
  await app.until(() => !app.visible('PrizeView') && g.user.chips === 200_100, 20);
  await app.tap('lobby_play_now_entry/button');
  await app.until(() => director.sceneName === 'LudraGame');
});

test('help comes at the table, too, once his last chips are gone', async () => {
  await toTable(app, 'ludra');
  app.operator.world.accounts.addChips(g.user.uid, -chips(), { silent: true });
  await app.appears('FirstBankRupt', 30);
  await app.tap('btn_get');
  await app.until(() => g.user.chips === 200_000);
});

test('friends of an Instant Games player are invited once each, for chips', async () => {
  const friend = (id: string) => ({ getID: () => id, getName: () => `Teman ${id}`, getPhoto: () => '' });
  const instantGames = {
    getEntryPointData: () => undefined,
    player: {
      getName: () => 'Sari',
      getPhoto: () => '',
      getConnectedPlayersAsync: async () => ['1', '2', '3'].map(friend),
    },
    context: { createAsync: async () => {} },
    updateAsync: async () => {},
  };
  app = await startApp({ device: { instantGames: instantGames as unknown as InstantGames } });
  await toLobby(app, { player: { messengerImgUrl: { invite: 'invite.txt' } } });
  app.host.answer('invite.txt', 'picture');
  await app.run(2);
  const before = chips();
  g.ui.showWindow('LastBankRupt');
  await app.reads('Teman 3');
  await app.tap('InviteMessagerItem/btn_invite');
  await app.reads('Mengundang sukses, dapat 20K chip');
  expect(chips()).toBe(before + 20_000);
  g.ui.window.removeAllWindow();
  g.ui.showWindow('LastBankRupt');
  await app.reads('Sudah diundang');
});

test('a code is changed into chips once', async () => {
  await toLobby(app);
  await app.run(2);
  g.ui.showWindow('RedeemView');
  await app.appears('RedeemView');
  const before = chips();
  const redeem = async () => {
    app.find('window_bg/code').component(EditBox).type('pasarmalam');
    await app.tap('btn_exchange');
  };
  await redeem();
  await app.appears('PrizeView');
  await app.until(() => !app.visible('PrizeView'), 20);
  await redeem();
  await app.reads('sudah pernah menggunakan');
  expect(chips()).toBe(before + 500_000);
});
