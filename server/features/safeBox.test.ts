/*
 * Drives the safe box routes through a freshly started operator in each test and checks the reply
 * codes, the balances and the log. The first test is one long sequence, because a transfer needs
 * both an opened box and enough paid orders. The others cover password hashes, the bankrupt reward
 * and storing chips while a hand is unfinished.
 */
import { expect, test } from 'vitest';
import { ErrorCode } from '../../src/protocol/errorCode';
import { LudraProtocol } from '../../src/protocol/games/ludra';
import { keepPassword } from '../accounts/password';
import { ludraGame } from '../tables/ludra/ludraGame';
import { startOperator } from '../testing/startOperator';
import { TableGuest } from '../testing/TableGuest';

const PASS = '135790';

test('whoever signs in with the same device still needs the password, for transfers too', () => {
  const { signIn, operator, log } = startOperator();
  const owner = signIn('a');
  const friend = signIn('b');
  expect(owner.post('safe_box/store', { chips: 900_000 })).toMatchObject({ ret: 0, boxChips: 900_000 });
  // Five digits fail the field check, so no password is set by this call.
  expect(owner.post('safe_box/setPass', { newPass: '12345' }).ret).toBe(ErrorCode.ERR_PARAM);
  expect(owner.post('safe_box/setPass', { newPass: PASS }).ret).toBe(0);
  // The owner must have topped up enough before he may transfer; without this paid order the last
  // transfer would end in ERR_NOT_PERMISSION.
  const href = String(owner.post('pay_order/createCodapayOrder', { itemId: 100, amount: 300_000 })['href']);
  operator.request({ method: 'POST', path: new URL(href).pathname, form: { answer: 'pay' } });
  // The same device gives the same account under a new sign-in, which must not inherit the opened
  // box.
  const thief = signIn('a');
  const transfer = () => thief.post('safe_box/transfer', { dstUid: friend.uid, transferChips: 100_000 }).ret;
  // The transfer comes first, before any password has been typed in this sign-in.
  const attempts = [
    transfer(),
    ...['safe_box/login', 'safe_box/cleanPass'].map((path) => thief.post(path).ret),
    thief.post('safe_box/fetch', { chips: 1, pass: '135791' }).ret,
    thief.post('safe_box/setPass', { newPass: '000000' }).ret,
  ];
  // A set with a single member shows that all the refusals carry the same code.
  expect(new Set(attempts)).toEqual(new Set([ErrorCode.ERR_VERIFY_FAIL]));
  expect(thief.post('safe_box/login', { pass: PASS })).toMatchObject({ boxChips: 900_000 });
  // The very call that failed above now passes, because the login in between opened the box.
  expect(transfer()).toBe(0);
  expect(log.join()).not.toContain(PASS);
});

test('nobody sees from what is kept that two players have the same password', () => {
  // A hash that depended on the password alone would come out equal both times.
  expect(keepPassword(PASS).hash).not.toEqual(keepPassword(PASS).hash);
});

test('who has put his chips away is not broke', () => {
  const { signIn, operator } = startOperator();
  const player = signIn('a');
  // The whole purse goes into the box, so a check of the purse alone would take him for broke.
  const all = { chips: operator.world.accounts.byUid(player.uid)!.chips };
  expect(player.post('safe_box/store', all)).toMatchObject({ ret: 0, chips: 0 });
  expect(player.post('bankrupt/getReward').ret).toBe(ErrorCode.ERR_NOT_SATISFY_CONDITION);
});

test('nobody hides his chips from a hand that he has left', () => {
  const { signIn, clock } = startOperator({ games: [ludraGame] });
  const player = signIn('a');
  const guest = new TableGuest(player, 'zq', LudraProtocol, { classId: 1901 }).enter();
  const store = () => player.post('safe_box/store', { chips: 1000 }).ret;
  clock.advance(10_000);
  expect(store()).toBe(ErrorCode.ERR_FORBIDDEN);
  guest.say(LudraProtocol.EVT_CLI_LOGOUT, {});
  expect(guest.last(LudraProtocol.EVT_BROADCAST_LOGOUT_SUCC)).toMatchObject({ uid: player.uid });
  // Leaving is confirmed by now, but the hand he left still runs, so storing stays forbidden.
  expect(store()).toBe(ErrorCode.ERR_FORBIDDEN);
  // Five minutes are enough for that hand to end.
  clock.advance(5 * 60_000);
  expect(store()).toBe(0);
});
