import { expect, test, vi } from 'vitest';
import { comebackOffer } from '../../server/content/comebackOffer';
import { g } from '../../src/core/context';
import { WebView } from '../../src/engine';
import { refreshFlashTime } from '../../src/payments/offers/offerRequests';
import { ErrorCode } from '../../src/protocol/errorCode';
import { inReach, tapAt } from '../harness/fingers';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

const chips = (app: World) => app.operator.world.accounts.byUid(g.user.uid)!.chips;

function playHands(app: World): void {
  for (let hand = 0; hand < 5; hand++)
    app.operator.world.accounts.noteHand(g.user.uid, { gameType: 'zq', hasWon: false, won: 0 });
}

async function pay(app: World): Promise<void> {
  await app.appears('BaseWebView');
  const { pathname } = new URL(app.find('web_view').component(WebView).url);
  app.operator.request({ method: 'POST', path: pathname, form: { answer: 'pay' } });
}

test.each<[name: string, button: string, open: (app: World) => void]>([
  ['FadaView', 'confirm_button', () => g.ui.showWindow('FadaView')],
  ['FirstFadaView', 'btn_confirm', () => g.ui.showWindow('FirstFadaView')],
  ['FlashSaleView', 'btn_buy', () => g.ui.showWindow('FlashSaleView')],
  ['BankruptFadaView', 'btn_buy', () => g.ui.showWindow('BankruptFadaView', { type: 15, ...comebackOffer })],
  ['ChargeRebateView', 'btn_buy', (app) => void app.tap('recharge_rebate')],
  [
    'FlashFadaView',
    'btn_buy',
    (app) => {
      playHands(app);
      g.ui.showWindow('FlashFadaView');
    },
  ],
])('in %s a purchase begins once, and it shows that it does', async (name, button, open) => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  open(app);
  const price = () => inReach().find(({ node }) => node.name === button);
  await app.until(() => price() !== undefined);
  await app.run(0.6);
  app.host.latency = 1000;
  const first = price()!;
  for (let taps = 0; taps < 5; taps++) {
    tapAt(first);
    await app.run(0.3);
  }
  expect(app.visible(`${name}/BaseWindow/content_node/window_bg/busy/cover/mini_loading`)).toBe(true);
  await app.appears('BaseWebView');
  expect(app.visible(`${name}/BaseWindow/content_node/window_bg/busy/cover`)).toBe(false);
  expect(app.host.requests.filter(({ request }) => /create\w+Order$/.test(request.url))).toHaveLength(1);
});

test.each([
  ['mimopay_telkomsel_airtime', 'createMimopayOrder', { status_code: 'ORDER_FAILED', href: 'http://game/pay/1' }],
  ['codapay_sms', 'createCodapayOrder', {}],
  ['bluepay_permata', 'createBluepayOrder', {}],
])('a pack isn’t closed as if bought when there is nothing to pay at %s', async (channel, path, answer) => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  const often_pay = { channel, paymentId: 1, currency: 'IDR', price: 15_000 };
  app.host.answer('first_pay_stage/info', { ret: 0, is_buyed: 1, often_pay });
  app.host.answer(`pay_order/${path}`, { ret: 0, ...answer });
  g.ui.showWindow('FirstFadaView');
  await app.reads('IDR 15');
  await app.tap('FirstFadaView/BaseWindow/content_node/window_bg/btn_confirm');
  await app.reads('Kelainan sistem top up');
  await app.run(1.5);
  expect([app.visible('FirstFadaView'), app.visible('BaseWebView')]).toEqual([true, false]);
});

test('what is offered at a table can be asked for again, also by who was just changing tables, and goes with a first top-up', async () => {
  const app = await startApp();
  await toTable(app, 'ludra', { chips: 100_000_000 });
  vi.spyOn(g.dataBean, 'getLoginResponse').mockReturnValueOnce(undefined);
  g.ui.showWindow('QuickFadaView');
  await app.tap('btn_load_again');
  await app.tap('QuickFadaView/BaseWindow/content_node/window_bg/offer/btn_buy');
  await pay(app);
  await app.goes('QuickFadaView');
});

test('a bonus is worked out, not written behind the chips, also where numbers come as texts', async () => {
  const app = await startApp();
  await toLobby(app);
  const info = { channel: 'codapay_sms', price: '10000', currency: 'IDR', chips: '100000', more: '30' };
  app.host.answer('pay_order/quickPay', { ret: 0, info });
  g.ui.showWindow('QuickFadaView');
  await app.reads('130,000');
});

test('the limited offer appears in the lobby, is bought, and is gone everywhere', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  expect(app.visible('FlashFadaIcon')).toBe(false);
  playHands(app);
  await app.appears('FlashFadaIcon', 1);
  await app.run(3);
  expect(app.text('flash_fada_time')).toMatch(/^29:5\d$/);
  await app.tap('FlashFadaIcon');
  await app.reads('20M Chip');
  const before = chips(app);
  await app.tap('FlashFadaView/BaseWindow/content_node/window_bg/btn_buy');
  await pay(app);
  await app.goes('FlashFadaView');
  await app.goes('FlashFadaIcon');
  expect(chips(app)).toBe(before + 20_000_000);
});

test('at a table the offer counts down to its end without a word from the server', async () => {
  const app = await startApp();
  await toTable(app, 'ludra', { player: { limitPaySetLeftTime: 5 }, chips: 100_000_000 });
  app.host.answer('pay_order/limitPaySet', { ret: 0, leftTime: 3 });
  playHands(app);
  await app.appears('FlashFadaIcon', 1);
  refreshFlashTime();
  await app.run(1);
  expect(app.text('flash_fada_time')).toBe('00:03');
  await app.run(5);
  expect(app.visible('FlashFadaIcon')).toBe(false);
  expect(g.user.limitPaySetLeftTime).toBe(0);
});

test('who has paid the limited offer in another app doesn’t find it for sale when he comes back', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  playHands(app);
  await app.tap('FlashFadaIcon');
  await app.reads('20M Chip');
  app.host.answer('pay_order/limitPaySet', { ret: 0, leftTime: 0 });
  await app.lookAway(3);
  await app.goes('FlashFadaView', 1);
  expect(app.visible('FlashFadaIcon')).toBe(false);
});

test('an offer that began unheard is found at the next table', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.run(3);
  app.host.answer('pay_order/limitPaySet', { ret: 0, leftTime: 300 });
  await app.tap('lobby_play_now_entry/button');
  await app.until(() => g.curScene === 'LudraGame');
  await app.appears('FlashFadaIcon');
});

test('who is looking for chips isn’t sent to an offer that has ended meanwhile', async () => {
  const app = await startApp();
  await toLobby(app, { player: { first_pay_gift: undefined } });
  await app.run(2);
  app.host.answer('pay_order/limitPaySet', { ret: 0, leftTime: 2 });
  refreshFlashTime();
  await app.appears('FlashFadaIcon');
  g.ui.showWindow('GuideFada', { isFromLogOut: false });
  await app.appears('way_flash');
  await app.until(() => app.visible('way_shop') && !app.visible('way_flash'));
});

test('one phone company of several takes the money', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  const order = (channel: string) => ({ channel, paymentId: channel, currency: 'IDR', price: 15_000 });
  const channels = ['mimopay_telkomsel_airtime', 'mimopay_three_airtime'];
  app.host.answer('pay_order/limitPaySet', { ret: 0, leftTime: 4000, payOrderInfo: channels.map(order) });
  g.ui.showWindow('FlashFadaView');
  await app.reads('Telkomsel');
  await app.tap('operators/arrow_btn');
  await app.run(0.3);
  expect(app.texts()).not.toContain('XL');
  await app.tap('choice_Three');
  await app.run(0.3);
  await app.tap('FlashFadaView/BaseWindow/content_node/window_bg/btn_buy');
  const { request, fields } = app.host.requests.at(-1)!;
  expect(request.url).toContain('createMimopayOrder');
  expect(fields['paymentChannel']).toBe('mimopay_three_airtime');
});

test.each([
  [0, false],
  [90, true],
])(
  'who closes the offer for the broke is shown the limited one if it runs for %i s more',
  async (leftTime, isShown) => {
    const app = await startApp();
    await toLobby(app);
    await app.run(2);
    const order = { channel: 'codapay_sms', paymentId: 1, currency: 'IDR', price: 14_999 };
    app.host.answer('pay_order/limitPaySet', { ret: 0, leftTime, payOrderInfo: [order] });
    g.ui.showWindow('BankruptFadaView', { type: 15, ...comebackOffer });
    await app.appears('BankruptFadaView');
    await app.run(0.5);
    await app.tap('BankruptFadaView/BaseWindow/content_node/window_bg/btn_close');
    await app.run(1);
    expect(app.visible('FlashFadaView')).toBe(isShown);
    if (!isShown) return;
    expect(app.text('FlashFadaView/BaseWindow/content_node/window_bg/price')).toBe('IDR 14,999');
    await app.run(95);
    expect([app.visible('FlashFadaView'), app.visible('FlashFadaIcon')]).toEqual([true, false]);
  },
);

test('a flash sale sells what is left for the player, and its window closes with it', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  g.ui.showWindow('FlashSaleView');
  await app.reads('Batas 1 kali');
  const before = chips(app);
  await app.tap('FlashSaleItem/btn_buy');
  await pay(app);
  expect(chips(app)).toBe(before + 10_000_000);
  g.ui.window.removeAllWindow();
  await app.run(1);
  g.ui.showWindow('FlashSaleView');
  await app.reads('Batas 0 kali');
  app.host.answer('flash_sale/list', { ret: 10025 });
  g.ui.window.removeAllWindow();
  await app.run(1);
  g.ui.showWindow('FlashSaleView');
  await app.goes('flash_sale_node');
  await app.goes('FlashSaleView');
});

test('an offer isn’t lost because a line was', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  playHands(app);
  await app.appears('FlashFadaIcon');
  app.host.line = 'cut';
  g.ui.showWindow('FlashFadaView');
  await app.appears('btn_load_again');
  app.host.line = 'up';
  await app.tap('btn_load_again');
  await app.reads('20M Chip');
  g.ui.window.removeAllWindow();
  await app.appears('FlashFadaIcon');
});

test('a sale ends when the operator says so, not with any refusal', async () => {
  const app = await startApp();
  await toLobby(app);
  await app.run(2);
  app.host.answer('flash_sale/list', { ret: 10001 });
  g.ui.showWindow('FlashSaleView');
  await app.appears('btn_load_again');
  app.host.answer('flash_sale/list', { ret: ErrorCode.ERR_FINISH });
  await app.tap('btn_load_again');
  await app.until(() => !app.visible('FlashSaleView') && !app.visible('flash_sale_node'));
});
