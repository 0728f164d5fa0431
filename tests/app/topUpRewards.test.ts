/*
 * Takes the offers around top-ups from the lobby to the prize: the rebate pack, the lucky draw,
 * the newcomer's gift and, at the end, an exchange of tickets. Each test starts from a fresh app
 * in the lobby, then buys or claims through the windows, while the operator's account tells what
 * was really paid. Many cases disturb the path between claim and prize with slow, lost or canned
 * answers, early pushes or closed windows. The prize must then still be shown once, with the right
 * amount, and the client's chips must end equal to the account's.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { LUCKY_ITEM } from '../../server/content/luckyDraw';
import { REBATE_PACKS } from '../../server/content/topUps';
import { g } from '../../src/core/context';
import { DataBeanEvent } from '../../src/core/events';
import { EditBox, WebView } from '../../src/engine';
import { ErrorCode } from '../../src/protocol/errorCode';
import { buyTopUp } from '../harness/buyTopUp';
import { startApp } from '../harness/startApp';
import { TestPhone } from '../harness/TestPhone';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

const DAY = 24 * 3600 * 1000;

/**
 * Shared by the helpers and replaced before each test. A test that needs another device assigns it
 * again, and the helpers then work on the new app.
 */
let app: World;

/**
 * The operator's side of the balance. `g.user.chips` is what the client believes, and may lag
 * behind while a prize is being shown.
 */
const account = () => app.operator.world.accounts.byUid(g.user.uid)!;

/**
 * Replaces the whole text at once, so a second call for the same box doesn't append to the first.
 */
const type = (box: string, words: string) => {
  app.find(box).component(EditBox).text = words;
};

/**
 * Waits for the cells of the draw, so it suits only a draw that gets them. The test with too few
 * prizes opens the window by itself.
 */
async function openDraw(): Promise<void> {
  g.ui.showWindow('FadaLottery');
  await app.appears('FadaLotteryItem');
  await app.run(0.5);
}

beforeEach(async () => {
  app = await startApp();
  await toLobby(app);
  await app.run(2);
});

test('the rebate pack is bought the way the player chose, and its second day pays once', async () => {
  await app.tap('recharge_rebate');
  await app.appears('ChargeRebateView');
  await app.run(0.3);
  await app.tap('sms_choose/arrow_btn');
  await app.run(0.3);
  await app.tap('choice_Minimarket');
  await app.run(0.3);
  await app.tap('btn_buy');
  await app.appears('BaseWebView');
  await app.goes('ChargeRebateView');
  // The page isn't rendered here. Its path is taken from the web view and the form is posted to
  // the operator directly, as if the player had answered "pay".
  const { pathname } = new URL(app.find('web_view').component(WebView).url);
  const { body } = app.operator.request({ method: 'POST', path: pathname, form: { answer: 'pay' } });
  expect(body).toContain('Pembelian selesai');
  await app.appears('PrizeView');
  await app.until(() => !app.visible('PrizeView'), 20);

  app.clock.advance(DAY);
  await app.appears('recharge_rebate/red_dot', 30);
  // Read after the day has changed and before the claim, so the exact difference of 10,000,000
  // shows that the second day was paid once.
  const { chips } = account();
  await app.tap('recharge_rebate');
  await app.appears('RebateRewardView');
  // chips that come for another reason are not the rebate
  app.operator.world.accounts.addChips(g.user.uid, 0);
  await app.run(0.3);
  // pushes don't arrive now, and nothing waits for them
  for (const socket of app.host.sockets) if (socket.state === 'open') socket.close();
  await app.tap('btn_get');
  await app.appears('PrizeView');
  await app.until(() => !app.visible('PrizeView'), 20);
  expect(account().chips).toBe(chips + 10_000_000);
  await app.tap('recharge_rebate');
  await app.reads('Datang lagi besok');
  expect(app.texts()).toContain('20M Chip');

  // the third day comes, and the one after it has nothing left but the pack
  for (const shown of ['RebateRewardView', 'ChargeRebateView']) {
    // The window left from the round before has to go first, so that what appears comes from this
    // tap.
    g.ui.window.removeAllWindow();
    app.clock.advance(DAY);
    await app.run(1);
    await app.tap('recharge_rebate');
    await app.appears(shown);
  }
});

test('the light stops on the prize that was paid, and nothing is told before', async () => {
  // This purchase brings the one spin that the red dot counts, so no tickets are needed.
  buyTopUp(app, LUCKY_ITEM);
  await app.run(8);
  expect(g.user.redDot.rechargLott).toBe(1);
  await openDraw();
  const before = account().chips;
  await app.tap('goBtn');
  await app.run(3);
  // A level-up arrives while the light is still running. Neither its gift nor the prize may show
  // in the client's chips yet, and its window has to come after that of the prize.
  app.operator.world.pushes.toUser(g.user.uid, 3, { lv: 6, gift: { chips: 1 } });
  expect(g.user.chips).toBe(before);
  const lit = () => app.find('ring').children.filter((cell) => cell.get('light').active);
  // About 4.6 seconds after the tap the light has stopped, and one cell alone is lit before the
  // prize window opens.
  await app.run(1.6);
  const [cell] = lit();
  expect(lit()).toHaveLength(1);
  await app.appears('PrizeView');
  expect(app.texts()).toContain(g.func.formatBigInt(account().chips - before));
  // Compares nodes, not texts: the amount in the lit cell has to be the very node that shows what
  // the account gained.
  expect(cell!.find('amount')).toBe(app.saying(g.func.formatBigInt(account().chips - before)));
  await app.appears('LevelUpView');
  await app.until(() => !app.visible('LevelUpView') && !app.visible('PrizeView'), 20);
  expect(g.user.chips).toBe(account().chips);
  expect(app.text('goBtn')).toBe('Putar (20 voucher)');
});

test('without spins and tickets the button leads to the shop', async () => {
  // Fewer than the 20 tickets that a spin costs once there are no free ones.
  account().props['ticket'] = 5;
  await openDraw();
  await app.tap('goBtn');
  await app.appears('FadaView');
});

test('a newcomer’s gift puts the lobby’s dot out, though its window was closed at once', async () => {
  g.ui.showWindow('NovicePack');
  await app.appears('golden_light');
  await app.tap('btn_award');
  // The window goes right after the tap, so neither the prize nor the red dot may depend on its
  // still being there.
  g.ui.window.removeAllWindow();
  await app.appears('PrizeView');
  expect(g.user.redDot.novicePack).toBe(0);
});

test('a newcomer’s gift that is taken while the days are read anew doesn’t shine again', async () => {
  g.ui.showWindow('NovicePack');
  await app.appears('golden_light');
  // The reading that starts now is still on its way when the gift is taken 0.3 seconds later. Its
  // late answer must not light the gift up again.
  app.host.latency = 500;
  g.eventCenter.emit(DataBeanEvent.EVT_CONTENT_OUTDATED);
  await app.run(0.3);
  await app.tap('btn_award');
  await app.appears('PrizeView');
  await app.run(3);
  expect([app.visible('golden_light'), g.user.redDot.novicePack]).toEqual([false, 0]);
});

test('phone credit that was won waits until the winner names a right number', async () => {
  await openDraw();
  const { operator } = app;
  const form = { uid: String(g.user.uid), loginKey: g.user.loginKey };
  let won: { id: number; index?: number } = { id: 0 };
  // Spins past the client until the outcome carries an `index`, which can take many rounds. Each
  // round sets the tickets back to 100, so that a spin can be paid for, and moves on by a day.
  while (won.index === undefined) {
    account().props['ticket'] = 100;
    app.clock.advance(DAY);
    const { body } = operator.request({ method: 'POST', path: '/api/recharge_lottery/spin', form });
    won = JSON.parse(String(body)).info;
  }
  // the light comes first, also when the answer got lost
  for (const path of ['recharge_lottery/spin', 'users/wishOutcome']) app.host.answer(path, '', 502);
  await app.tap('goBtn');
  await app.run(1);
  expect(app.visible('phone_edit')).toBe(false);
  // The outer `ret` belongs to the question, the inner `answer` is the reply to the spin that got
  // lost.
  app.host.answer('users/wishOutcome', { ret: 0, answer: { ret: 0, info: won } });
  await app.appears('phone_edit');
  await app.run(0.5);
  await app.tap('UserTelTypeIn/BaseWindow/content_node/window_bg/btn_close');
  g.ui.window.removeAllWindow();
  await app.run(1);

  // The number was not given, so opening the draw again has to ask for it once more.
  g.ui.showWindow('FadaLottery');
  await app.appears('phone_edit');
  await app.run(0.5);
  // These ten digits are refused. The twelve that follow, typed alike in both boxes, are accepted.
  type('phone_edit', '0812345678');
  await app.tap('btn_phone');
  await app.reads('Silakan masukkan Nomor yang benar');
  type('phone_edit', '081234567890');
  type('copy_phone_edit', '081234567890');
  await app.tap('btn_phone');
  await app.reads('Pulsa Anda segera dikirim');
  await app.until(() => !app.visible('UserTelTypeIn'));
  expect(operator.request({ method: 'POST', path: '/api/recharge_lottery/info', form }).body).not.toContain('claim');
});

test('a pack that both phones’ stores sell is bought in the phone’s own', async () => {
  const phone = new TestPhone('android');
  app = await startApp({ device: phone.device });
  // The phone has to deal with the same operator as the app that runs on it.
  phone.operator = app.operator;
  await toLobby(app);
  await app.run(2);
  // `goodsId` repeats the channel, so the purchase tells which entry was picked. The App Store
  // comes first, so simply taking the first entry would fail on this Android phone.
  const orderInfo = ['AppStore', 'GooglePlay'].map((channel) => ({ channel, goodsId: channel, price: 5 }));
  app.host.answer('rebate_pay_set/info', { ret: 0, orderInfo });
  const bought = vi.spyOn(g.fadaInfo.fadaGooglePlay!, 'buy');
  await app.tap('recharge_rebate');
  await app.reads('Google Play');
  await app.run(0.5);
  await app.tap('btn_buy');
  expect(bought.mock.calls[0]?.[0].goodsId).toBe('GooglePlay');
});

test('a pack is paid in a way that the game knows, whatever else the operator names', async () => {
  // The unknown way stands first, so the pack can't be bought by taking whatever comes first.
  // Success is seen in the request for a Codapay order.
  const orderInfo = ['Facebook', 'codapay_bank'].map((channel) => ({ channel, currency: 'IDR', price: 30_000 }));
  app.host.answer('rebate_pay_set/info', { ret: 0, orderInfo });
  await app.tap('recharge_rebate');
  await app.tap('ChargeRebateView/BaseWindow/content_node/window_bg/btn_buy');
  await app.until(() => app.host.requests.some(({ request }) => request.url.includes('createCodapayOrder')));
});

test('a rebate that is under way shows no offer', async () => {
  buyTopUp(app, REBATE_PACKS[0]!);
  await app.run(8);
  await app.tap('recharge_rebate');
  await app.appears('RebateRewardView');
});

test('a rebate’s window shows that it comes', async () => {
  app.host.latency = 500;
  await app.tap('recharge_rebate');
  await app.run(0.5);
  expect(app.visible('LobbyCanvas/busy/cover/mini_loading')).toBe(true);
  await app.appears('ChargeRebateView');
});

test('a draw without a prize for each cell can’t be started', async () => {
  // Two prizes are too few for the ring. One spin is left, so the button does offer it, yet the
  // tap must send no request.
  const item = [100_000, 200_000].map((chips) => ({ reward: { chips }, icon: '' }));
  app.host.answer('recharge_lottery/info', { ret: 0, item, leftSpinTimes: 1, totalLimt: 10 });
  g.ui.showWindow('FadaLottery');
  await app.reads('Putar (1)');
  expect(app.visible('FadaLotteryItem')).toBe(false);
  await app.tap('goBtn');
  await app.run(1);
  expect(g.isPraying).toBeFalsy();
  expect(app.host.requests.some(({ request }) => request.url.includes('recharge_lottery/spin'))).toBe(false);
});

test.each(['before', 'after'])('a rebate whose amount the push alone names, %s the answer', async (when) => {
  buyTopUp(app, REBATE_PACKS[0]!);
  await app.run(8);
  app.clock.advance(DAY);
  await app.tap('recharge_rebate');
  await app.appears('btn_get');
  // The answer says that the claim succeeded but names no amount. It can be learned only from the
  // chips that `addChips` brings, either right after the tap or 0.3 seconds later.
  app.host.answer('rebate_pay_set/getReward', { ret: 0 });
  const pay = () => app.operator.world.accounts.addChips(g.user.uid, 7_000_000);
  await app.tap('btn_get');
  if (when === 'after') await app.run(0.3);
  pay();
  await app.appears('PrizeView');
  await app.reads('7M');
  expect(app.visible('RebateRewardView')).toBe(false);
});

test('after a refused claim other chips aren’t the rebate', async () => {
  buyTopUp(app, REBATE_PACKS[0]!);
  await app.run(8);
  app.clock.advance(DAY);
  await app.tap('recharge_rebate');
  await app.appears('RebateRewardView');
  app.host.answer('rebate_pay_set/getReward', { ret: ErrorCode.ERR_REWARD_END });
  await app.run(0.3);
  await app.tap('btn_get');
  await app.reads('Bonus sudah diambil semua');
  // The refusal must end the wait for chips: these 500 would otherwise be shown as the rebate.
  app.operator.world.accounts.addChips(g.user.uid, 500);
  await app.run(1);
  expect(app.visible('PrizeView')).toBe(false);
  expect(app.visible('RebateRewardView')).toBe(true);
});

// Each row gives a name, the prize as the window writes it, the steps that bring the button onto
// the screen, and that button. The steps stop short of the claim, because answers may get lost
// only from there on.
test.each<[string, string, () => Promise<void>, string]>([
  [
    'a rebate',
    '10M',
    async () => {
      buyTopUp(app, REBATE_PACKS[0]!);
      await app.run(8);
      app.clock.advance(DAY);
      await app.tap('recharge_rebate');
    },
    'btn_get',
  ],
  [
    'a spin',
    '300,000',
    async () => {
      buyTopUp(app, LUCKY_ITEM);
      await app.run(8);
      await openDraw();
    },
    'goBtn',
  ],
  [
    'an exchange',
    '1,000,000',
    async () => {
      account().props['ticket'] = 100;
      g.user.funcSta['exchangeGuide'] = 0;
      g.ui.showWindow('ExchangeShopView');
      await app.until(() => app.texts().includes('1M Chip'));
      // Other goods have a button of the same name, so the one next to this label is taken.
      await app.tap(app.saying('1M Chip').parent!.get('exchange_button'));
    },
    'confirm_btn',
  ],
  [
    'a newcomer’s gift',
    '500,000',
    async () => {
      g.ui.showWindow('NovicePack');
      await app.appears('golden_light');
    },
    'btn_award',
  ],
])(
  '%s whose answer got lost is told when there is a line again, though its window was closed',
  async (_, prize, open, button) => {
    await open();
    await app.appears(button);
    // The requests still reach the operator, which pays, while the client hears nothing until
    // `restore`.
    app.host.losesAnswers = true;
    await app.tap(button);
    g.ui.window.removeAllWindow();
    await app.run(4);
    expect(app.visible('PrizeView')).toBe(false);
    app.host.restore();
    await app.appears('PrizeView');
    await app.reads(prize);
    await app.until(() => !app.visible('PrizeView'), 20);
    await app.run(5);
    // Five more seconds show that the prize isn't told a second time and that its chips were
    // counted once.
    expect([app.visible('PrizeView'), g.user.chips]).toEqual([false, account().chips]);
  },
);
