import { expect, test } from 'vitest';
import {
  CLI_LOGIN_BROADCAST,
  SVR_LOGIN_BROADCAST_FAIL,
  SVR_LOGIN_BROADCAST_SUCCESS,
  SVR_LOGOUT_BROADCAST_SUCCESS,
  SVR_SYSTEM_BROADCAST,
} from '../../src/protocol';
import { startOperator } from '../testing/startOperator';

const DUPLICATED = { errorCode: 2 };

test('a wrong key listens to nothing, and its owner is asked to sign in again', () => {
  const { operator, signIn } = startOperator();
  const [player, thief] = [signIn('a'), signIn('b')];
  const line = thief.listen();
  line.send(CLI_LOGIN_BROADCAST, { uid: player.uid, loginKey: thief.loginKey, processKey: 1 });
  expect(line.records(SVR_LOGIN_BROADCAST_FAIL)).toHaveLength(1);
  expect(JSON.parse(line.records(SVR_SYSTEM_BROADCAST)[0]!.message)).toMatchObject({ type: 1 });
  operator.world.accounts.addChips(player.uid, 5);
  expect(line.pushes).toEqual([]);
});

test('a second start of the app takes over the account, a reconnect stays quiet', () => {
  const { operator, signIn } = startOperator();
  const player = signIn('a');
  const first = player.listen(1);
  const again = player.listen(1);
  expect(first.records(SVR_LOGOUT_BROADCAST_SUCCESS)).toEqual([]);
  const other = signIn('a');
  // it may be closed before it listens
  expect(again.records(SVR_LOGOUT_BROADCAST_SUCCESS)).toEqual([DUPLICATED]);
  const elsewhere = other.listen(2);
  expect(again.records(SVR_LOGOUT_BROADCAST_SUCCESS)).toEqual([DUPLICATED]);
  operator.world.accounts.addChips(player.uid, 5);
  expect([first.pushes, again.pushes]).toEqual([[], []]);
  expect(elsewhere.pushes).toMatchObject([{ type: 0, deltaChips: 5 }]);
});

test('who was offline while the account signed in elsewhere hears of it when he comes back', () => {
  const { signIn } = startOperator();
  const away = signIn('a');
  signIn('a');
  const line = away.listen();
  expect(line.records(SVR_LOGIN_BROADCAST_SUCCESS)).toEqual([]);
  expect(line.records(SVR_LOGOUT_BROADCAST_SUCCESS)).toEqual([DUPLICATED]);
});

test('a late close of the old link leaves the new one listening', () => {
  const { operator, signIn } = startOperator();
  const player = signIn('a');
  const old = player.listen();
  const line = player.listen();
  old.socket.drop();
  operator.world.accounts.addChips(player.uid, 1);
  expect(line.pushes).toHaveLength(1);
});

test('experience brings levels, and levels bring chips', () => {
  const { operator, signIn } = startOperator();
  const player = signIn('a');
  const line = player.listen();
  operator.world.accounts.addExp(player.uid, 4);
  expect(line.pushes).toEqual([{ type: 4, exp: 4 }]);
  operator.world.accounts.addExp(player.uid, 31);
  expect(line.pushes.slice(1)).toMatchObject([
    { type: 4, exp: 35 },
    { type: 3, lv: 3, gift: { chips: 60_000 } },
    { type: 0, deltaChips: 60_000 },
  ]);
});

test('a prize that came while the line was broken is told again, but not to who has signed in anew', () => {
  const { operator, signIn } = startOperator();
  const player = signIn('a');
  player.listen(1).socket.drop();
  operator.world.accounts.addExp(player.uid, 5);
  const again = player.listen(1);
  expect(again.pushes).toMatchObject([{ type: 3, lv: 2 }]);
  const [serial] = again.pushes.map((push) => (push as { serial?: number }).serial);
  expect(player.listen(1).pushes).toMatchObject([{ serial }]);
  expect(signIn('a').listen(1).pushes).toEqual([]);
});

test('what was paid while the game was closed, or slept for good, is told at the next sign-in, once', () => {
  const { operator, clock, signIn } = startOperator();
  const pay = (uid: number) => operator.world.pushes.toUser(uid, 9, {});
  const thanks = (player: ReturnType<typeof signIn>) => player.listen().pushes.filter(({ type }) => type === 9).length;

  const closed = signIn('a');
  closed.listen().socket.drop();
  pay(closed.uid);
  expect([thanks(signIn('a')), thanks(signIn('a'))]).toEqual([1, 0]);

  const asleep = signIn('b');
  asleep.listen();
  clock.advance(30_000);
  pay(asleep.uid);
  expect([thanks(signIn('b')), thanks(signIn('b'))]).toEqual([1, 0]);

  const awake = signIn('c');
  awake.listen();
  pay(awake.uid);
  expect(thanks(signIn('c'))).toBe(0);
});

test('a loudspeaker reaches everybody once it is paid for', () => {
  const { signIn } = startOperator();
  const [speaker, listener] = [signIn('a'), signIn('b')];
  const line = listener.listen();
  const calls = Array.from({ length: 4 }, () => speaker.post('prop_shop/useSpeaker', { msg: 'Halo!' }).ret);
  expect(calls).toEqual([0, 0, 0, 10008]);
  const said = line.records(SVR_SYSTEM_BROADCAST).map(({ message }) => JSON.parse(message));
  expect(said).toHaveLength(3);
  expect(said[0]).toMatchObject({ type: 5, uid: speaker.uid, msg: 'Halo!' });
});
