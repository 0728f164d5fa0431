import type { UserRecord } from '../../src/core/user/UserRecord';
import { director } from '../../src/engine';
import { toLobby } from '../harness/toLobby';
import type { World } from '../harness/World';

export const at = 2.2;

/** A player of some standing looks at the lobby of the edition that the address names. */
export function show(app: World): Promise<void> {
  return openLobby(app, { funcSta: { exchange: 1, flashSaleSwitch: 1, krhundredEnable: 1 }, more: 30 });
}

export async function openLobby(app: World, player: Partial<UserRecord>, chips = 126_520_000): Promise<void> {
  director.loadScene('Login');
  const usual = { name: 'Budi Santoso', gender: 'm', level: 12, first_pay_gift: 1 };
  await toLobby(app, { player: { ...usual, ...player }, chips });
}
