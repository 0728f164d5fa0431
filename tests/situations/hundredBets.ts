/*
 * Seats a player at the hundred-player Korrin table straight from the login scene, then lets 14
 * units of app time pass without a tap.
 */
import { director } from '../../src/engine';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

export const at = 0.5;

/** Bets are being laid. */
export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  await toTable(app, 'korrinHundred', { player: { name: 'Budi', gender: 'm' }, chips: 128_500_000 });
  await app.run(14);
}
