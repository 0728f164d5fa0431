/*
 * Checks who gets in by device or by simulated login, and which login key then opens the other
 * routes. The refused cases change or leave out a part of the sign-in form.
 */
import { expect, test } from 'vitest';
import { ErrorCode } from '../../src/protocol/errorCode';
import { signInForm, startOperator } from '../testing/startOperator';

test('a device is known again, another one is another player', () => {
  const { signIn } = startOperator();
  const first = signIn('device-a');
  expect(first.user).toMatchObject({ ret: 0, wsproxy: [{ ip: 'ws://127.0.0.1' }], gameSvr: { zq: [{}] } });
  expect(signIn('device-b').uid).not.toBe(first.uid);
  expect(signIn('device-a').uid).toBe(first.uid);
});

// Salt 100 is just past the highest one allowed for signing in, 99. The Facebook form keeps its
// valid signature, so it is the login type that gets it refused.
test.each([
  ['a signature of another key', { ...signInForm('a'), key: 'b' }, ErrorCode.ERR_VERIFY_FAIL],
  ['a salt that is no sign-in salt', signInForm('a', 100), ErrorCode.ERR_VERIFY_FAIL],
  ['a Facebook token that nobody can check', { ...signInForm('a'), loginType: 'fb' }, ErrorCode.ERR_SVR_STOP],
  ['an empty device key', signInForm(''), ErrorCode.ERR_PARAM],
  ['no signature', { key: 'a' }, ErrorCode.ERR_PARAM],
])('nobody is let in by %s', (_, form, ret) => {
  const reply = startOperator().post('users/login', form);
  expect(reply).toMatchObject({ ret });
  // A refused sign-in must not hand out a key along with its error.
  expect(reply).not.toHaveProperty('loginKey');
});

test('the key of the newest sign-in counts, whatever uid stands in the form', () => {
  const { signIn, post } = startOperator();
  const old = signIn('a');
  const other = signIn('b');
  // Signing in again on the same device replaces the first key, so `old` no longer counts.
  const current = signIn('a');
  expect(old.post('users/chips').ret).toBe(ErrorCode.ERR_NOT_LOGIN);
  expect(current.post('users/chips')).toMatchObject({ ret: 0, chips: current.user['chips'] });
  // A current key doesn't help with another player's uid.
  expect(post('users/chips', { uid: other.uid, loginKey: current.loginKey }).ret).toBe(ErrorCode.ERR_NOT_LOGIN);
});

test('signing in as anybody works only where the configuration allows it', () => {
  // Only the setting differs between the two rounds.
  for (const simulatedLogin of [false, true]) {
    const { signIn, post } = startOperator({ simulatedLogin });
    const { uid } = signIn('a');
    // Here the uid is signed in place of a device key, and the key itself is dropped from the
    // form.
    const { key: _, ...form } = signInForm(String(uid), 0);
    const reply = post('index/simulateLogin', { ...form, uid });
    expect(reply).toMatchObject(simulatedLogin ? { ret: 0, uid } : { ret: ErrorCode.ERR_NOT_PERMISSION });
  }
});
