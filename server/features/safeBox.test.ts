import { expect, test } from 'vitest';
import { ErrorCode } from '../../src/protocol/errorCode';
import { keepPassword } from '../accounts/password';
import { startOperator } from '../testing/startOperator';

const PASS = '135790';

test('whoever signs in with the same device still needs the password, for transfers too', () => {
  const { signIn, operator, log } = startOperator();
  const owner = signIn('a');
  const friend = signIn('b');
  expect(owner.post('safe_box/store', { chips: 900_000 })).toMatchObject({ ret: 0, boxChips: 900_000 });
  expect(owner.post('safe_box/setPass', { newPass: '12345' }).ret).toBe(ErrorCode.ERR_PARAM);
  expect(owner.post('safe_box/setPass', { newPass: PASS }).ret).toBe(0);
  const href = String(owner.post('pay_order/createCodapayOrder', { itemId: 100 })['href']);
  operator.request({ method: 'POST', path: new URL(href).pathname, form: { answer: 'pay' } });
  const thief = signIn('a');
  const transfer = () => thief.post('safe_box/transfer', { dstUid: friend.uid, transferChips: 100_000 }).ret;
  const attempts = [
    transfer(),
    ...['safe_box/login', 'safe_box/cleanPass'].map((path) => thief.post(path).ret),
    thief.post('safe_box/fetch', { chips: 1, pass: '135791' }).ret,
    thief.post('safe_box/setPass', { newPass: '000000' }).ret,
  ];
  expect(new Set(attempts)).toEqual(new Set([ErrorCode.ERR_VERIFY_FAIL]));
  expect(thief.post('safe_box/login', { pass: PASS })).toMatchObject({ boxChips: 900_000 });
  expect(transfer()).toBe(0);
  expect(log.join()).not.toContain(PASS);
});

test('nobody sees from what is kept that two players have the same password', () => {
  expect(keepPassword(PASS).hash).not.toEqual(keepPassword(PASS).hash);
});

test('who has put his chips away is not broke', () => {
  const { signIn, operator } = startOperator();
  const player = signIn('a');
  player.post('safe_box/store', { chips: operator.world.accounts.byUid(player.uid)!.chips });
  expect(player.post('bankrupt/getReward').ret).toBe(ErrorCode.ERR_NOT_SATISFY_CONDITION);
});
