import { expect, test } from 'vitest';
import { ErrorCode } from '../../src/protocol/errorCode';
import { startOperator } from '../testing/startOperator';

const DAY = 24 * 3600 * 1000;
const TOP_UP = { itemId: 102, amount: 75_000 };

test('topping up brings turns once a day; each turn pays what it draws, and no more are given than there are', () => {
  const { operator, clock, signIn } = startOperator();
  const player = signIn('a');
  const account = operator.world.accounts.byUid(player.uid)!;
  const turns = () => (player.post('luck_roulette/info')['turnInfo'] as { turnTimes: number }).turnTimes;
  const topUp = () => {
    const { href } = player.post('pay_order/createCodapayOrder', TOP_UP);
    operator.request({ method: 'POST', path: new URL(String(href)).pathname, form: { answer: 'pay' } });
  };
  expect(turns()).toBe(1);
  topUp();
  topUp();
  expect(turns()).toBe(4);
  player.post('luck_roulette/spin');
  clock.advance(DAY);
  expect(turns()).toBe(4);
  for (let left = 3; left >= 0; left--) {
    const { chips, props } = structuredClone(account);
    const { reward, turnInfo } = player.post('luck_roulette/spin') as unknown as {
      reward: { chips?: number; magic?: number };
      turnInfo: { turnTimes: number };
    };
    expect(account.chips).toBe(chips + (reward.chips ?? 0));
    expect(account.props['magic']).toBe(props['magic']! + (reward.magic ?? 0));
    expect(turnInfo.turnTimes).toBe(left);
  }
  const { chips } = account;
  expect(player.post('luck_roulette/spin').ret).toBe(ErrorCode.ERR_NOT_ENOUGH);
  expect(account.chips).toBe(chips);
  clock.advance(3 * DAY);
  expect(turns()).toBe(1);
});
