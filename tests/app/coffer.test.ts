/*
 * Tries the safe box, its password and its transfers against an operator that keeps the real
 * balances. openSafe, type, write and send act on the screen as a player does, while ask and
 * balances question the operator directly, so both sides can be compared. Trouble on the line is
 * staged through app.host as latency, lost answers or a cut. The rule behind many of these tests
 * is that one wish moves chips once, however often it is sent, and that the screen ends up with
 * the operator's sums. Each test starts with a fresh app in the lobby.
 */
import { beforeEach, expect, test } from 'vitest';
import { signInForm } from '../../server/testing/startOperator';
import { g } from '../../src/core/context';
import { EditBox } from '../../src/engine';
import { startApp } from '../harness/startApp';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

const LEVEL_6 = 5_000;
const PASSWORD = '246810';

let app: World;

beforeEach(async () => {
  app = await startApp();
  await toLobby(app, { player: { exp: LEVEL_6 } });
  // Written into the operator's account too, not just handed to toLobby. That account is declared
  // further down does no harm, since this hook runs after the whole module has been evaluated.
  account().exp = LEVEL_6;
  await app.run(2);
});

const account = () => app.operator.world.accounts.byUid(g.user.uid)!;

/** What the operator answers to a player, whatever the screen shows. */
function ask(path: string, fields = {}, { uid, loginKey } = account()) {
  const form = { uid: String(uid), loginKey, ...fields };
  return JSON.parse(String(app.operator.request({ method: 'POST', path: `/api/${path}`, form }).body));
}

function balances(): { boxChips: number; chips: number } {
  const { boxChips, chips } = ask('safe_box/login');
  return { boxChips, chips };
}

/**
 * For a safe box that opens without a password; otherwise CofferDialog comes first and there is no
 * keypad to wait for.
 */
async function openSafe(): Promise<void> {
  g.ui.showWindow('Coffer');
  await app.appears('keypad');
  await app.run(0.5);
}

/**
 * Needs a keypad on the screen and adds to the digits already there, so a test clears the amount
 * first where that matters.
 */
async function type(digits: string): Promise<void> {
  for (const digit of digits) await app.tap(`keypad/${digit}`);
}

function write(words: string, box: string): void {
  const editBox = app.find(box).component(EditBox);
  // Emptied first, or type would add to what an earlier call has left, as in the row of wrong
  // guesses.
  editBox.text = '';
  editBox.type(words);
}

test('chips go into the safe box and out of it, and never are more or fewer', async () => {
  await openSafe();
  const { chips } = balances();
  await type('0');
  await app.tap('btn_deposit');
  await app.reads('Harap masukkan angka yang valid');
  await type('500000');
  await app.tap('btn_deposit');
  await app.run(0.2);
  // The typed amount goes at once, while the balance still reads 0 and changes a little later.
  expect([app.text('amount'), app.text('box/label')]).toEqual(['', '0']);
  await app.until(() => app.text('box/label') === '500,000');
  expect(balances()).toEqual({ boxChips: 500_000, chips: chips - 500_000 });
  await type('99999999');
  // All eight digits have to go, or the 120000 would be added behind them.
  await app.tap('amount/btn_clear');
  await type('120000');
  await app.tap('btn_take_out');
  await app.run(0.2);
  // the answer counts although nobody waits for the chips to land
  await app.tap('btn_close');
  await app.run(0.1);
  // 500,000 went in and 120,000 came out, so 380,000 are in the box and missing from the chips he
  // carries.
  expect(g.user.chips).toBe(chips - 380_000);
  expect(balances()).toEqual({ boxChips: 380_000, chips: chips - 380_000 });
});

test('a keyboard types into the safe box, and its digit 1 is no back key meanwhile', async () => {
  await openSafe();
  await app.run(0.6);
  // The x is no digit and leaves no trace, hence 210. The 1 would close a window without a field,
  // so the safe box must still be open afterwards.
  for (const key of ['2', '1', '0', 'x']) app.host.press(key);
  await app.run(0.5);
  expect(app.texts()).toContain('210');
  expect(app.visible('Coffer')).toBe(true);
});

test('a deposit whose answer got lost happens once, however often it is asked for', async () => {
  await openSafe();
  const { chips } = balances();
  app.host.losesAnswers = true;
  await type('300000');
  // The operator hears of the deposit but its answers are lost, so the player taps again. The
  // three taps have to count as one wish, and so does the fourth, whose answer finally arrives.
  for (let i = 0; i < 3; i++) {
    await app.tap('btn_deposit');
    await app.run(0.3);
  }
  expect(account().chips).toBe(chips - 300_000);
  app.host.restore();
  await app.tap('btn_deposit');
  await app.until(() => app.text('box/label') === '300,000');
  expect(balances()).toEqual({ boxChips: 300_000, chips: chips - 300_000 });
});

test('an answer that was held up doesn’t undo what has happened since, nor what is typed by then', async () => {
  ask('safe_box/store', { chips: 900_000 });
  await openSafe();
  await type('200000');
  await app.tap('btn_deposit');
  // Raised for a moment only, so that the answer to the deposit is held up and the one to the
  // withdrawal overtakes it. 900,000 + 200,000 - 500,000 makes 600,000, whichever answer comes
  // first.
  app.host.latency = 1500;
  await app.run(0.05);
  app.host.latency = 20;
  await app.tap('amount/btn_clear');
  await type('500000');
  await app.tap('btn_take_out');
  await app.run(0.5);
  // Typed before the late answer arrives, which must not clear it.
  await type('70000');
  await app.run(8);
  expect([app.text('box/label'), app.text('amount')]).toEqual(['600,000', '70,000']);
});

test.each([
  ['a deposit', 'Coffer', 'btn_deposit', 'Sekarang ada 300,000 chip di brankas'],
  ['a password that is gone', 'CofferDialog', 'btn_other', 'Kata sandi brankas sudah dihapus'],
])('%s is told although he has read that it failed, and has left', async (_, window, button, words) => {
  if (window === 'CofferDialog') {
    ask('safe_box/setPass', { newPass: PASSWORD });
    g.ui.showWindow('CofferDialog', { data: 'CofferChangePwd', pwd: PASSWORD });
    await app.appears('btn_other');
  } else {
    await openSafe();
    await type('300000');
  }
  app.host.losesAnswers = true;
  await app.tap(button);
  await app.run(4);
  // The failure has been shown by now and the window is taken away. The words must still come once
  // the line is back, with no window left to ask for them.
  g.ui.window.removeAllWindow();
  await app.run(5);
  app.host.restore();
  await app.reads(words);
});

test('a second tap on a slow line moves chips once, and the balances show it', async () => {
  await openSafe();
  const { chips } = balances();
  await type('300000');
  // Slow enough that the second tap falls before the answer to the first.
  app.host.latency = 300;
  for (let i = 0; i < 2; i++) await app.tap('btn_deposit');
  await app.until(() => app.text('box/label') === '300,000');
  expect(app.text('carried/label')).toBe(g.func.formatThousands(chips - 300_000));
});

test('a backspace takes the last digit back; the digit 1 closes a window without a field', async () => {
  await openSafe();
  for (const key of ['2', '5', 'Backspace']) app.host.press(key);
  expect(app.text('amount')).toBe('2');
  g.ui.window.removeAllWindow();
  await app.tap('lobby_friend_btn');
  await app.appears('FriendItem');
  await app.run(1);
  // This window has no field to type into, so here the digit works as the back key.
  app.host.press('1');
  await app.run(0.1);
  expect(app.visible('LudraAppFriendView')).toBe(false);
});

test('a refused amount stays to be mended; an empty safe box is not what a cut line looks like', async () => {
  // Cut before the window opens, so no balance is known. The label has to stay empty, since a 0
  // would say that the box is empty; the 0 may come only after loading again.
  app.host.line = 'cut';
  g.ui.showWindow('Coffer');
  await app.appears('btn_load_again');
  expect(app.text('box/label')).toBe('');
  app.host.restore();
  await app.tap('btn_load_again');
  await app.until(() => app.text('box/label') === '0');
  await type('5000');
  // A refusal moves no chips, so the amount stays in its place and can be corrected.
  app.host.answer('safe_box/store', { ret: 10_001 });
  await app.tap('btn_deposit');
  await app.reads('Jaringan saat ini tidak bagus');
  await app.run(0.3);
  expect(app.text('amount')).toBe('5,000');
});

test('a password that nobody has asked for yet is not called wrong, however soon the safe box is pressed', async () => {
  ask('safe_box/setPass', { newPass: PASSWORD });
  g.user.exp = LEVEL_6;
  // The dialog is up before an answer about the password can have arrived, and it must not take
  // this for a wrong one. The second round checks the same after the dialog has been closed.
  app.host.latency = 600;
  g.ui.showWindow('LudraAppProfileView', { uid: g.user.uid });
  await app.appears('btn_Brankas');
  for (let i = 0; i < 2; i++) {
    await app.tap('btn_Brankas');
    await app.appears('CofferDialog');
    expect(app.texts().some((text) => text.includes('Kata sadi salah'))).toBe(false);
    await app.run(0.6);
    await app.tap('CofferDialog/BaseWindow/content_node/window_bg/btn_close');
    await app.run(0.6);
  }
});

test('a password guards the safe box; who guesses is shut out for a while', async () => {
  g.ui.showWindow('LudraAppProfileView', { uid: g.user.uid });
  await app.run(1);
  await app.tap(app.saying('Brankas'));
  await app.tap('btn_set_password');
  await app.appears('CofferDialog');
  write(PASSWORD, 'password');
  // Six digits like the first, with one of them different, so it is the comparison of the two
  // fields that fails.
  write('246811', 'password_again');
  await app.tap('btn_confirm');
  await app.reads('Dua kata sandi yang dimasukkan tidak cocok');
  // Equal this time but too short. The hint about six digits waits for the confirm button and
  // doesn't disturb him while he types.
  for (const box of ['password', 'password_again']) write('1234', box);
  expect(app.texts()).not.toContain('Silakan masukkan 6 digit kata sandi');
  await app.tap('btn_confirm');
  await app.reads('Silakan masukkan 6 digit kata sandi');
  for (const box of ['password', 'password_again']) write(PASSWORD, box);
  await app.tap('btn_confirm');
  await app.appears('btn_change_password');
  await app.run(0.6);
  await app.tap('btn_close');
  await app.run(0.6);
  await app.tap(app.saying('Brankas'));
  await app.appears('CofferDialog');
  // Five guesses are each called wrong. The sixth try carries the right password and is refused
  // nevertheless, so knowing it doesn't end the lock.
  for (const guess of ['111111', '222222', '333333', '444444', '555555']) {
    write(guess, 'password');
    await app.tap('btn_confirm');
    await app.reads('Kata sadi salah');
    await app.run(0.3);
  }
  write(PASSWORD, 'password');
  await app.tap('btn_confirm');
  await app.reads('Kata sandi terlalu sering salah', 30);
  expect(app.visible('CofferDialog')).toBe(true);
  // Moves the clock 15 minutes ahead instead of waiting. The right password is still in its field,
  // so confirming again is enough.
  app.clock.advance(15 * 60_000);
  await app.tap('btn_confirm');
  await app.appears('keypad');
});

test.each(['the same dialog', 'another dialog'])(
  'of two new passwords the later one holds, also when the first was told to have failed: %s',
  async (where) => {
    app.host.losesAnswers = true;
    for (const password of [PASSWORD, '135791']) {
      // The first password gets a newly opened dialog in both cases. The second gets one only in
      // the case of another dialog; otherwise it is written into the one that has just told of the
      // failure.
      if (password === PASSWORD || where === 'another dialog') {
        g.ui.window.removeAllWindow();
        await app.run(0.5);
        g.ui.showWindow('CofferDialog', { data: 'CofferSetPwd' });
        await app.appears('CofferDialog');
      }
      for (const box of ['password', 'password_again']) write(password, box);
      await app.tap('btn_confirm');
      await app.reads('Set kegagalan kata sandi');
      await app.run(3);
    }
    app.host.restore();
    await app.appears('keypad');
    // A late repetition of the first password must not have replaced the second; ret 0 shows that
    // the second one holds.
    expect(ask('safe_box/login', { pass: '135791' }).ret).toBe(0);
  },
);

test('whose password is accepted just when his turn begins gets into the safe box after it', async () => {
  ask('safe_box/setPass', { newPass: PASSWORD });
  g.ui.showWindow('CofferDialog', { data: 'CofferLogin' });
  await app.appears('CofferDialog');
  write(PASSWORD, 'password');
  await app.tap('btn_confirm');
  // The windows move out right after the tap, as when his turn begins, so the password is accepted
  // while they are away. The safe box has to wait for moveBackWindow and then come up.
  g.ui.window.moveOutWindow();
  await app.run(5);
  expect(app.texts()).not.toContain(g.lang.getContent('table.isYourTurn'));
  g.ui.window.moveBackWindow();
  await app.appears('keypad');
});

test('a safe box that was thought to be open asks for its password', async () => {
  ask('safe_box/setPass', { newPass: PASSWORD });
  // Opened without cofferPwd although a password is set, so the dialog has to come first and lead
  // on to the safe box.
  g.ui.showWindow('Coffer');
  await app.appears('CofferDialog');
  write(PASSWORD, 'password');
  await app.tap('btn_confirm');
  await app.appears('btn_change_password');
});

test('a deposit with an outdated password leaves tries for the new one', async () => {
  ask('safe_box/setPass', { newPass: PASSWORD });
  g.ui.showWindow('Coffer', { cofferPwd: PASSWORD });
  await app.appears('btn_change_password');
  await app.run(0.5);
  // Changed behind the open window, which goes on using the old password for its deposit.
  ask('safe_box/setPass', { pass: PASSWORD, newPass: '135790' });
  await type('500');
  await app.tap('btn_deposit');
  await app.appears('CofferDialog');
  // Five wrong tries shut a player out. The refused deposit and these two make three, so the right
  // password still passes, unless the app has kept repeating the outdated one.
  for (const pass of ['111111', '222222']) ask('safe_box/login', { pass });
  expect(ask('safe_box/login', { pass: '135790' }).ret).toBe(0);
});

/** Another player, and 400,000 of 900,000 chips about to be sent to him. */
async function prepareTransfer(): Promise<ReturnType<typeof account>> {
  const receiver = app.operator.world.accounts.byUid(ask('users/login', signInForm('friend')).uid)!;
  ask('safe_box/store', { chips: 900_000 });
  await openSafe();
  // The first attempt ends at the demand for a top-up. After topUp the safe box is opened anew,
  // and the same button leads to the transfer.
  await app.tap('btn_transfer');
  await app.reads('Top Up sampai Rp. 100,000');
  await app.tap('btn_red');
  topUp();
  g.ui.window.removeAllWindow();
  await app.run(0.1);
  await openSafe();
  await app.tap('btn_transfer');
  await app.appears('CofferTransfer');
  await app.run(0.5);
  await app.tap('window_bg/uid');
  await type(String(receiver.uid));
  // The path is spelled out because the safe box has a node named amount as well.
  await app.tap('CofferTransfer/BaseWindow/content_node/window_bg/amount');
  await type('400000');
  return receiver;
}

/**
 * Needs the window as prepareTransfer leaves it. It returns right after agreeing, without waiting
 * for the answer, so that a test can lose or delay that answer.
 */
async function send(): Promise<void> {
  await app.tap('CofferTransfer/BaseWindow/content_node/window_bg/btn_confirm');
  await app.reads('Jumlah transfer: 400K');
  await app.run(0.6);
  await app.tap('btn_green');
}

test('the question takes the place of the transfer, which comes back as it was typed', async () => {
  const { uid } = await prepareTransfer();
  await app.tap('CofferTransfer/BaseWindow/content_node/window_bg/btn_confirm');
  await app.reads('Jumlah transfer: 400K');
  // The question shows the sum as 400K, so a visible 400,000 would mean that the transfer still
  // stands beside it.
  expect(app.texts()).not.toContain('400,000');
  await app.run(0.6);
  await app.tap(app.saying('Batalkan'));
  await app.reads('400,000');
  expect(app.texts()).toContain(String(uid));
  expect(balances().boxChips).toBe(900_000);
});

test('chips are sent to another player once, less the fee, also when the answer gets lost', async () => {
  const receiver = await prepareTransfer();
  app.host.losesAnswers = true;
  await send();
  // Opened while nobody knows yet whether the transfer went through. The list is empty now, and
  // the entry has to turn up in it once the line is back.
  await app.tap('btn_record');
  await app.reads('Belum ada catatan');
  app.host.restore();
  await app.reads(`Chip sudah ditransfer ke Akun UID ${receiver.uid}`);
  // The sender loses the 400,000 he typed, 900,000 - 400,000, and the fee is kept from the
  // receiver: his mail names 380,000, which is 5 percent less.
  expect(balances().boxChips).toBe(500_000);
  expect(ask('mail/list', { type: '2' }, receiver)).toMatchObject({
    info: [{ content: expect.stringContaining('<380000>') }],
  });
  await app.reads(`ID${receiver.uid}`);
});

test('a long record of transfers can be leafed through', async () => {
  await prepareTransfer();
  const sentTo = (dstUid: number) => ({ dstUid, transferChips: 1000, time: 1 });
  // Twelve entries, from 200001 to 200012, are put straight into the player's data; the last is
  // reached by dragging the list.
  g.user.safeBox!.transferHistory = Array.from({ length: 12 }, (_, i) => sentTo(200_001 + i));
  await app.tap('btn_record');
  await app.reads('ID200001');
  await app.drag('TransferHistory/BaseWindow', 0, 300);
  await app.reads('ID200012');
});

test('who closes the window before the answer still hears that the chips were sent, and sees what is left', async () => {
  const receiver = await prepareTransfer();
  app.host.latency = 300;
  await send();
  await app.run(0.2);
  await app.tap('CofferTransfer/BaseWindow/content_node/window_bg/btn_confirm');
  // one at a time
  expect(app.texts().some((text) => text.includes('Jumlah transfer'))).toBe(false);
  await app.tap('CofferTransfer/BaseWindow/content_node/window_bg/btn_close');
  await app.reads(`Chip sudah ditransfer ke Akun UID ${receiver.uid}`);
  // The closed window must not come back with the answer, while the safe box behind it has to show
  // 900,000 - 400,000.
  await app.run(0.1);
  expect([app.visible('CofferTransfer'), app.text('box/label')]).toEqual([false, '500,000']);
});

test('when the line is back the open safe box tells where the chips are', async () => {
  await openSafe();
  const { chips } = balances();
  await type('500000');
  app.host.losesAnswers = true;
  await app.tap('btn_deposit');
  // A short moment for the deposit to get out before the line is cut.
  await app.run(0.03);
  app.host.cut();
  await app.run(3);
  app.host.restore();
  await app.until(() => app.text('box/label') === '500,000', 15);
  // Looks once more after a while, so that a late repetition which moved the chips again would be
  // noticed.
  await app.run(3);
  expect([app.text('box/label'), app.text('carried/label')]).toEqual([
    '500,000',
    (chips - 500_000).toLocaleString('en'),
  ]);
});

/** Enough to be trusted with transfers. */
function topUp(): void {
  const { href } = ask('pay_order/createCodapayOrder', { itemId: '100', amount: '300000' });
  // Answers the payment page in the player's place. Only the path of its address is used, as the
  // operator is asked directly.
  app.operator.request({ method: 'POST', path: new URL(href).pathname, form: { answer: 'pay' } });
}

test('after a lost answer balances are read until they are known, also when nobody can say what came of the wish', async () => {
  g.user.wishes = 0;
  await openSafe();
  const { chips } = balances();
  await type('500000');
  app.host.losesAnswers = true;
  await app.tap('btn_deposit');
  await app.run(1);
  app.host.restore();
  // Nothing is tapped after the line is back, so the app has to find out the new balance by
  // itself.
  await app.until(() => app.text('box/label') === '500,000');
  expect(g.user.chips).toBe(chips - 500_000);
});
