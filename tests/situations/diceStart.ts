/*
 * Goes from the login scene to a dice table and stops there, so the four pictures follow the
 * opening itself.
 */
import { director } from '../../src/engine';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

export const at = [0.5, 3.6, 4.2, 4.8];

/** From the door to the first bets. */
export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  await toTable(app, 'diceHundred', { player: { name: 'Budi', gender: 'm' }, chips: 128_500_000 });
}
