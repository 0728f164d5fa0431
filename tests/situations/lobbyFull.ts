import { g } from '../../src/core/context';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 2.2;

/** Everything is switched on at once, and the player has a long name and more chips than anybody. */
export async function show(app: World): Promise<void> {
  const switches = ['newYearPray', 'exchange', 'luckyOneSwitch', 'rebatePaySet', 'flashSaleSwitch', 'rechargLott'];
  const funcSta = Object.fromEntries(
    [...switches, 'lasserBairamSwitch', 'snowball', 'krhundredEnable'].map((name) => [name, 1]),
  );
  const novicePack = [{ status: 2 }, { status: 0 }, { status: 0 }];
  const name = 'Maharani Kusumawardhani Putri';
  await openLobby(app, { name, funcSta, novicePack, limitPaySetLeftTime: 4000, more: 150 }, 987_654_321_000_000);
  // today's pack has been taken: it doesn't open by itself
  g.user.redDot.novicePack = 0;
}
