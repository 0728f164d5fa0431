import { expect, test } from 'vitest';
import { ErrorCode } from '../../src/protocol/errorCode';
import { startOperator } from '../testing/startOperator';

test('the welcome letter pays once, then its red dot goes', () => {
  const { signIn } = startOperator();
  const player = signIn('a');
  expect(player.user).toMatchObject({ redDot: { mail: { system: 1, friend: 0 } } });
  const [letter] = player.post('mail/list', { type: 1 })['info'] as { id: number; get: number }[];
  expect(letter).toMatchObject({ get: 0 });
  const claim = () => player.post('mail/getGiftAll', { id: letter!.id, type: 1 });
  expect(claim()).toMatchObject({ ret: 0, gift: { chips: 500_000 } });
  expect(claim().ret).toBe(ErrorCode.ERR_NOT_EXIST);
  expect(player.post('users/chips')['chips']).toBe((player.user['chips'] as number) + 500_000);
  expect(player.post('users/updateUserRedDot')).toMatchObject({ redDot: { mail: { system: 0 } } });
  expect(player.post('mail/del', { id: `${letter!.id},99` })).toMatchObject({ delList: [letter!.id] });
  expect(player.post('mail/list', { type: 1 })).toMatchObject({ info: [] });
});

test('who throws away a letter keeps what was in it, once', () => {
  const { signIn } = startOperator();
  const player = signIn('a');
  const [letter] = player.post('mail/list', { type: 1 })['info'] as { id: number }[];
  for (let times = 0; times < 2; times++) player.post('mail/del', { id: `${letter!.id},${letter!.id}` });
  expect(player.post('mail/getGiftAll', { id: letter!.id, type: 1 }).ret).toBe(ErrorCode.ERR_NOT_EXIST);
  expect(player.post('users/chips')['chips']).toBe((player.user['chips'] as number) + 500_000);
});
