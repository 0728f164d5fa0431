import { g } from '../../src/core/context';
import { deposit } from '../../src/social/coffer/safeBox';
import type { World } from '../harness/World';
import { openLobby } from './lobby';

export const at = 0.5;

/** Chips in the safe and at hand, and an amount on the way. */
export async function show(app: World): Promise<void> {
  await openSafe(app);
  for (const digit of '250000') await app.tap(`keypad/${digit}`);
}

export async function openSafe(app: World): Promise<void> {
  await openLobby(app, {});
  await app.run(0.5);
  deposit.send({ chips: 84_000_000 }, { done() {} });
  await app.run(0.2);
  g.ui.showWindow('Coffer');
  await app.appears('keypad');
  await app.run(0.5);
}
