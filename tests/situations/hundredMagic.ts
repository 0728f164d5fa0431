import { director } from '../../src/engine';
import { toTable } from '../harness/toTable';
import type { World } from '../harness/World';

export const at = 0.6;

/** What can be thrown at the dealer, while bets are taken. */
export async function show(app: World): Promise<void> {
  director.loadScene('Login');
  await toTable(app, 'korrinHundred', { player: { name: 'Budi', gender: 'm' }, chips: 128_500_000 });
  await app.run(12);
  await app.tap('dealer_button');
}
