/*
 * Exchanges tickets for chips, phone credit and goods in the shop, and earns tickets by finishing
 * tasks. Tickets are put straight into the operator's account before the shop is opened; after
 * that the player's taps lead through confirmation, prize and purse. The operator's account shows
 * what was really paid, the purse label what the player is told. Several tests break the
 * connection or change the account between two taps, since an exchange must be paid once even when
 * client and operator disagree for a while.
 */
import { beforeEach, expect, test } from 'vitest';
import { g } from '../../src/core/context';
import { TableBeanEvent } from '../../src/core/events';
import { EditBox } from '../../src/engine';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

let app: World;

const account = () => app.operator.world.accounts.byUid(g.user.uid)!;

/**
 * Guide flag and tickets are set after the lobby is ready and before the window opens, so the shop
 * starts with them. Without arguments the player has plenty of tickets and is no newcomer.
 */
async function openShop({ tickets = 2000, isNewcomer = false } = {}): Promise<void> {
  await toLobby(app);
  await app.run(2);
  // The flag is a number: 1 starts the guide, 0 leaves it out.
  g.user.funcSta['exchangeGuide'] = Number(isNewcomer);
  account().props['ticket'] = tickets;
  g.ui.showWindow('ExchangeShopView');
  await app.appears('ExchangeShopItem');
  await app.run(0.5);
}

/** The button under the goods that are called so. */
const priceOf = (goods: string) => app.saying(goods).parent!.get('exchange_button');

/**
 * Replaces the whole text of the box, so a wrong entry needs no clearing before the next one.
 */
const type = (box: string, words: string) => {
  app.find(box).component(EditBox).text = words;
};

beforeEach(async () => {
  app = await startApp();
});

test('tickets become chips once, even if the answer is lost on the way', async () => {
  // One million chips cost 20 tickets, so 30 are enough for one exchange and leave 10. A second
  // payment would be noticed at once.
  await openShop({ tickets: 30 });
  const { chips } = account();
  await app.tap(priceOf('1M Chip'));
  await app.appears('confirm_btn');
  // The request still reaches the operator, who carries it out; the player sees a failure all the
  // same. His second tap must therefore end in the first exchange and not in another one.
  app.host.losesAnswers = true;
  await app.tap('confirm_btn');
  await app.reads('Jaringan saat ini tidak bagus');
  app.host.restore();
  await app.tap('confirm_btn');
  await app.appears('PrizeView');
  expect(account()).toMatchObject({ chips: chips + 1_000_000, props: { ticket: 10 } });
  await app.until(() => !app.visible('PrizeView'), 20);
  expect(app.text('purse_ticket/label')).toBe('10');
  // The ten tickets left are fewer than the price. The dialog still opens and counts the one
  // exchange made, but confirming takes nothing.
  await app.tap(priceOf('1M Chip'));
  await app.reads('Jumlah dapat tukar : 1 / 10');
  await app.tap('confirm_btn');
  await app.run(1);
  expect(account().props['ticket']).toBe(10);
});

test('each exchange is paid and delivered, also while the list of goods can’t be had', async () => {
  await openShop({ tickets: 60 });
  const { chips } = account();
  // The shop has loaded its goods by now; from here on every fresh list fails, so the exchanges
  // must not depend on one.
  app.host.answer('exchange_center/list', '', 500);
  // Two exchanges of the same goods in a row are two purchases: 60 tickets become 40, then 20.
  // Whatever keeps a repeated request from being paid twice may not swallow the second one.
  for (const ticket of [40, 20]) {
    await app.tap(priceOf('1M Chip'));
    await app.tap('confirm_btn');
    await app.appears('PrizeView');
    expect(account().props['ticket']).toBe(ticket);
    await app.until(() => !app.visible('PrizeView'), 20);
  }
  expect(account().chips).toBe(chips + 2_000_000);
});

test('tickets that were spent on another device are gone here, too, once the shop has refused', async () => {
  await openShop({ tickets: 60 });
  await app.tap(priceOf('1M Chip'));
  await app.appears('confirm_btn');
  // The dialog is already open and was offered on the strength of 60 tickets. With 10 the price of
  // 20 can't be paid, which the client learns from the refusal.
  account().props['ticket'] = 10;
  await app.tap('confirm_btn');
  await app.reads('Voucher tukar Anda tidak cukup');
  // The refusal has to correct the purse as well, not just show a message.
  await app.until(() => app.text('purse_ticket/label') === '10');
});

test('phone credit needs a number that is right; when the last one is gone nobody can ask for it', async () => {
  await openShop();
  await app.tap('tab_tariffe');
  await app.run(0.3);
  await app.tap(priceOf('Pulsa 25K (uji coba)'));
  await app.appears('phone_edit');
  // Nothing entered, letters among the digits, two numbers that differ in the last digit: each is
  // stopped with its own message, and the dialog stays open for the next try.
  for (const [first, second, answer] of [
    ['', '', 'Silakan masukkan NO. HP'],
    ['0812abc678', '0812abc678', 'Silakan masukkan Nomor yang benar'],
    ['081234567890', '081234567899', 'Nomor yang Anda masuk tidak sama'],
  ] as const) {
    type('phone_edit', first);
    type('copy_phone_edit', second);
    await app.tap('btn_phone');
    await app.reads(answer);
  }
  // Spaces don't count: this equals 081234567890, which the last row has left in the first box.
  type('copy_phone_edit', '0812 3456 7890');
  await app.tap('operators/arrow_btn');
  await app.run(0.3);
  await app.tap('choice_XL');
  await app.run(0.3);
  await app.tap('btn_phone');
  await app.tap('confirm_btn');
  await app.appears('PrizeView');
  await app.until(() => !app.visible('PrizeView'), 20);
  expect(app.visible('exchange_succeed_node')).toBe(true);
  await app.tap(app.saying('OK').parent!);
  await app.reads('Sisa: 2');
  // The stock is changed by an event alone, without a new list.
  g.eventCenter.emit('LobbyBeanEvent.UPDATE_EXCHANGE_SURPLUS_COUNT', { type: 18, msg: { 13: 0 } });
  // Read without any wait, so the label has to change while the event is being handled.
  expect(app.texts()).toContain('Sisa: 0');
  await app.tap(priceOf('Pulsa 25K (uji coba)'));
  await app.run(0.5);
  // Sold out goods don't even open the confirmation.
  expect(app.visible('ExchangeShopHintView')).toBe(false);
  await app.tap('history_button');
  await app.reads('Sdh dikirim');
});

test('a newcomer is led to his first exchange and on to the tasks', async () => {
  await openShop({ tickets: 50, isNewcomer: true });
  await app.reads('Klik untuk tukar bonus hadiah spesial');
  // A tap fails when its target can't be reached. The guide has to cover everything but the goods
  // it points to, so the history is out of reach.
  await expect(app.tap('history_button')).rejects.toThrow();
  await app.tap(priceOf('5M Chip Pemula'));
  // The full path names the close button of the confirmation rather than that of another window.
  // Closing leads to a question, and staying brings the player back to the exchange.
  await app.tap('ExchangeShopHintView/BaseWindow/content_node/window_bg/btn_close');
  await app.tap('btn_stay');
  await app.reads('Tentukan tukar akan dapat chip 5M segalanya');
  await app.tap('confirm_btn');
  await app.appears('PrizeView');
  await app.until(() => !app.visible('PrizeView'), 20);
  // The five million of the reward on top of the two million he had.
  expect(account().chips).toBe(7_000_000);
  await app.reads('Dapatkan lebih banyak voucher tukar');
  await app.tap('tab_task');
  await app.reads('Main 3 set Ludra');
  // With the flag back at 0 the guide is over for good, and the reward for newcomers is no longer
  // among the goods.
  expect(g.user.funcSta['exchangeGuide']).toBe(0);
  await app.tap('tab_chips');
  await app.run(0.5);
  expect(app.texts()).not.toContain('5M Chip Pemula');
});

test('a newcomer without enough tickets is told so and shown where they come from', async () => {
  // Five tickets don't pay for the reward, so the guide has to go on to the tasks without an
  // exchange.
  await openShop({ tickets: 5, isNewcomer: true });
  await app.tap(priceOf('5M Chip Pemula'));
  await app.reads('Voucher tukar Anda tidak cukup');
  await app.tap(app.saying('Setuju').parent!);
  await app.tap('tab_task');
  await app.reads('Main 3 set Ludra');
});

test('where a newcomer can’t have his reward he is shown the tasks', async () => {
  // The reward is listed with status 0. The list is replaced before the shop opens, because the
  // guide decides by it whether to lead to the goods or straight to the tasks.
  const goods = { gid: 1, type: 1, desc: '5M Chip Pemula', ticket: 10, status: 0 };
  app.host.answer('exchange_center/list', { ret: 0, category: 1, info: [goods] });
  await openShop({ tickets: 50, isNewcomer: true });
  await app.reads('Dapatkan lebih banyak voucher tukar');
  await app.tap('tab_task');
  await app.reads('Main 3 set Ludra');
  // Passes only if the guide has let go of the screen: a covered tab would make the tap fail.
  await app.tap('tab_chips');
});

test('a finished task pays its tickets and the purse in the shop grows', async () => {
  await openShop({ tickets: 5 });
  // Three hands are what the task asks for.
  for (let hand = 0; hand < 3; hand++)
    app.operator.world.accounts.noteHand(g.user.uid, { gameType: 'zq', hasWon: false, won: 0 });
  // The shop was opened before the hands were booked; opening it again brings the tasks up to
  // date.
  g.ui.window.removeAllWindow();
  g.ui.showWindow('ExchangeShopView');
  await app.appears('tab_task/red_dot');
  await app.tap('tab_task');
  await app.appears('btn_task');
  await app.run(0.5);
  await app.tap('btn_task');
  await app.appears('PrizeView');
  await app.until(() => !app.visible('PrizeView'), 20);
  // The task has brought ten tickets: 5 become 15 in the purse, without leaving the shop.
  expect(app.text('purse_ticket/label')).toBe('15');
  expect(app.visible('tab_task/red_dot')).toBe(false);
});

test('the tasks are at hand at a table, too, and pay there', async () => {
  await toTable(app, 'ludra', { chips: 100_000_000 });
  // The player gives up his seat, and the hands are then booked for him directly.
  g.eventCenter.emit(TableBeanEvent.EVT_CLI_REQUEST_STAND_UP);
  for (let hand = 0; hand < 3; hand++)
    app.operator.world.accounts.noteHand(g.user.uid, { gameType: 'zq', hasWon: false, won: 0 });
  await app.run(0.5);
  expect(app.visible('exchange_tesk_btn/base_red_dot')).toBe(true);
  await app.tap('exchange_tesk_btn');
  await app.appears('btn_task');
  await app.run(0.5);
  await app.tap('btn_task');
  await app.appears('PrizeView');
  expect(account().props['ticket']).toBe(60);
});

test('what is sent home asks where that is, once, and is then on its way', async () => {
  await openShop();
  await app.tap('tab_periphery');
  await app.run(0.3);
  await app.tap(priceOf('Boneka (uji coba)'));
  await app.tap('confirm_btn');
  await app.appears('btn_send');
  await app.run(0.5);
  // Confirming costs nothing yet. Tickets are taken when the address is sent, so nobody pays for
  // goods that have nowhere to go.
  expect(account().props['ticket']).toBe(2000);
  // All the boxes are filled, and the path under window_bg keeps short names like these from
  // matching other nodes.
  for (const box of ['name', 'address', 'prefecture', 'county', 'village']) type(`window_bg/${box}`, 'Melati');
  type('window_bg/phoneNo', '081234567890');
  await app.tap('btn_send');
  await app.reads('Bonus Anda akan dibagikan, silakan ditunggu sabar');
  // The price of 900 has been taken once.
  expect(account().props['ticket']).toBe(1100);
  await app.run(0.5);
  await app.tap(app.saying('OK').parent!);
  await app.tap('history_button');
  await app.reads('Blm dikirim');
});

test('a player’s name is no markup among the winners', async () => {
  // If the tag were obeyed, the text would be drawn at size 999 and the line would become far
  // taller than the limit below.
  const exchangeRecord = [{ userName: '<size=999>HI', desc: '1M Chip' }];
  app.host.answer('exchange_center/lastRecord', { ret: 0, exchangeRecord });
  await openShop();
  // An empty line would pass the check of the height, so the winners have to be on it first.
  await app.until(() => app.find('marquee/mask/line').width > 0);
  expect(app.find('marquee/mask/line').height).toBeLessThan(40);
});
